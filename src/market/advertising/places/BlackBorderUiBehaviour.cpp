/*
 * Gives each listed control its place and scale with or without the band, then switches the band
 * itself. The places are absolute, so a repeated Show changes nothing.
 */
#include "market/advertising/places/BlackBorderUiBehaviour.h"

namespace {

void Place(RectTransform* control, const MovableUIInfo& info, bool hasBand) {
  if (!control) return;
  const Vector3& place = hasBand ? info.prefferedPosition : info.defaultPosition;
  const Vector2 present = control->AnchoredPosition();
  // With the default info a control at x 300 keeps its 300, while y goes from -50 to -125.
  control->SetAnchoredPosition(
      {info.ignoreXPos ? present.x : place.x, info.ignoreYPos ? present.y : place.y});
  control->SetLocalScale(hasBand ? info.prefferedScale : info.defaultScale);
}

}  // namespace

void BlackBorderUiBehaviour::Show(bool isShown) {
  Place(mainMenuHolder, movableUIMainMenuInfo, isShown);
  for (const MovableUI& one : toMoveUIRectTransforms) Place(one.rectTransform, one.movableUIInfo, isShown);
  for (const MovableUIOtherScene& one : toMoveUIOtherSceneRectTransforms) {
    // A control whose scene is loaded later gets its place at the next Show.
    const SceneObject* object = one.sceneObjectRef.SceneObject();
    if (object) Place(As<RectTransform>(object->transform), one.movableUIInfo, isShown);
  }
  blackBorderHolder->SetActive(isShown);
}
