#pragma once

#include "engine/controls/Image.h"
#include "engine/controls/Pointer.h"
#include "game/progress/cards/CardElementData.h"

// A sticker that waits for its place. A finger carries it there; anywhere else it glides back.
class StickerDrag : public Component, public IPointerPress, public IPointerDrag {
 public:
  MAYBE Ref<CardElementData> cardElementData;
  Ref<Transform> parentForDragging;  // drawn in front of the albums

  void ToggleDrag(bool canDrag);

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;
  void OnBeginDrag(const PointerEvent& event) override;
  void OnDrag(const PointerEvent& event) override;
  void OnEndDrag(const PointerEvent&) override {}

 private:
  void OnCreate() override;
  void GlideBack();
  void ResetSticker();
  void GoToDefaultPosition();
  void ReactivateRaycast();

  static constexpr int kNoFinger = -1;
  int _finger = kNoFinger;
  bool _canDrag = false;
  Ref<Transform> _home;
  Vector3 _placeAtHome;
  Vector2 _fromFinger;  // where it is, in pixels
};
