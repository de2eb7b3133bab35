#pragma once

#include <optional>

#include "engine/maths/Rect.h"
#include "engine/tween/Tween.h"
#include "town/contextmenus/ContextMenuBase.h"

class Camera;

// A button's place in a ContextMenu.
class ContextMenuModule {
 public:
  enum class TintUsage { Default = 0, Custom = 1 };
  // When the places of a menu are mirrored.
  enum class FlipMode { Never = 0, IfOutsideScreen = 1, IfOnLeftSide = 2, IfOnRightSide = 3 };

  MAYBE Ref<ContextMenuBase> interactionBase;
  bool enabled = true;  // can be tapped
  bool active = true;   // is shown even if it cannot
  TintUsage disabledTintUsage = TintUsage::Default;
  Color disabledTint;
  Vector3 position;        // when the menu is open
  float originOffset = 0;  // how much of that way it keeps when the menu is closed
  bool flippedX = false;
  RUNTIME Ref<Camera> cam;  // the main camera unless set
  RUNTIME Vector3 shift;    // of the whole menu, to where it can be seen

  void Refresh(bool isUsable, const Color& defaultDisabledTint);
  Color GetColorForRefresh(bool isUsable, const Color& defaultDisabledTint) const;
  Vector3 GetHomePosition(float home) const;
  // Where the button will be. None for one that stays folded, or stands on the screen.
  std::optional<Bounds> OpenArea();
  bool ShouldBeFlipped(FlipMode flipMode);

  TweenHandle Show(float home, float duration, float delay);  // the way there
  void Hide(float home, float duration, float delay, float spin);

 private:
  Vector3 OpenPosition() const {
    return Vector3{flippedX ? -position.x : position.x, position.y, position.z} + shift;
  }
  Bounds UnfoldedBounds();
  bool IsOutsideScreen(const Camera& camera);
};
