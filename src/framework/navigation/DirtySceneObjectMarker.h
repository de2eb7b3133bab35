#pragma once

#include "engine/objects/Component.h"
#include "engine/text/TextMesh.h"
#include "framework/interaction/Clickable.h"

// Shows testers the name of the object that it marks while they press on it. A tap removes it.
class DirtySceneObjectMarker : public Component {
 public:
  static constexpr std::string_view kSubstringFlag = "_dirtyMarker";  // the object's name ends before it

  Ref<Transform> originalParent;

  void SetNameToText();
  void ShowName();
  void HideName();
  void ChangeTextColorToBlack();

 private:
  void OnStart() override;
  void OnPointerDown();
  void OnPointerUp() { CancelInvoke(&DirtySceneObjectMarker::ShowName); }
  void OnTap() { Destroy(object); }

  Ref<Clickable> _clickable;
  Ref<TextMesh> _textMesh;
};
