/*
 * Moves, tints and measures one button of a menu. Show and Hide are counterparts: each first kills
 * the button's running tweens, then turns, scales and moves it between its open place and its
 * home. Before that the menu may ask for mirroring or for the area the button will cover; the
 * answers come back as flippedX and shift, which OpenPosition applies to every later flight.
 * Without a button these methods do nothing or return an empty result.
 */
#include "town/contextmenus/ContextMenuModule.h"

#include "engine/controls/Image.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/Maths.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

constexpr float kGrowing = 3;  // times as long as it flies

}  // namespace

void ContextMenuModule::Refresh(bool isUsable, const Color& defaultDisabledTint) {
  if (!interactionBase) return;
  interactionBase->SetActive(isUsable);
  const Color color = GetColorForRefresh(isUsable, defaultDisabledTint);
  interactionBase->object->VisitBelow<SpriteRenderer>(
      [&color](SpriteRenderer* picture) { return SetSpriteColor(picture, color), false; }, Inactive::Include);
  interactionBase->object->VisitBelow<Image>(
      [&color](Image* picture) { return picture->color = color, false; }, Inactive::Include);
}

Color ContextMenuModule::GetColorForRefresh(bool isUsable, const Color& defaultDisabledTint) const {
  // White leaves the picture's own colours as they are.
  if (isUsable) return Color::kWhite;
  return disabledTintUsage == TintUsage::Custom ? disabledTint : defaultDisabledTint;
}

// With an open place at x = 2, an originOffset of 0.25 and a home of 1, the factor is 0.75 and the
// button rests at x = 0.5.
Vector3 ContextMenuModule::GetHomePosition(float home) const {
  return Lerp(OpenPosition(), Vector3::kZero, (1 - originOffset) * home);
}

// --- mirroring ---

bool ContextMenuModule::ShouldBeFlipped(FlipMode flipMode) {
  if (flipMode == FlipMode::Never || !interactionBase) return false;
  if (!cam) cam = Camera::Main();
  if (!cam) return false;
  const float x = interactionBase->transform->Position().x, middle = cam->transform->Position().x;
  if (flipMode == FlipMode::IfOnRightSide) return x > middle;
  if (flipMode == FlipMode::IfOnLeftSide) return x < middle;
  return IsOutsideScreen(*cam);
}

// The button's size is known only while it is unfolded.
Bounds ContextMenuModule::UnfoldedBounds() {
  // A folded button has a scale of 0 and is turned, so it is put upright at full size, measured,
  // and put back before anything else runs. Callers must have checked interactionBase.
  Transform* button = interactionBase->transform;
  const Vector3 place = button->LocalPosition(), scale = button->LocalScale();
  const Quaternion rotation = button->LocalRotation();
  button->SetLocalPosition(Vector3::kZero);
  button->SetLocalRotation(Quaternion::kIdentity);
  button->SetLocalScale({1, 1, 1});
  const Bounds bounds = interactionBase->GetBounds();
  button->SetLocalPosition(place);
  button->SetLocalRotation(rotation);
  button->SetLocalScale(scale);
  return bounds;
}

bool ContextMenuModule::IsOutsideScreen(const Camera& camera) {
  const Bounds bounds = UnfoldedBounds();
  // Uses the plain position, not OpenPosition: with flippedX from the last opening in it, a
  // mirrored menu would seem to fit and turn back the next time.
  const Vector3 middle = bounds.center + position;
  return camera.WorldToScreen((middle - bounds.extents).XY()).x <= 0 ||
         camera.WorldToScreen((middle + bounds.extents).XY()).x >= float(Screen::Width());
}

std::optional<Bounds> ContextMenuModule::OpenArea() {
  if (!interactionBase || !(enabled || active)) return {};
  Bounds bounds = UnfoldedBounds();
  // Buttons that give no bounds of their own must not draw the menu's area towards them.
  if (bounds.extents.x == 0) return {};
  bounds.center += OpenPosition();
  return bounds;
}

// --- flying out and back ---

TweenHandle ContextMenuModule::Show(float home, float duration, float delay) {
  if (!interactionBase) return {};
  Transform* button = interactionBase->transform;
  Tweens::Kill(button);
  // A folded button was left at zero and has to start from its home. One caught in flight is still
  // active and goes on from where it is.
  if (!button->object->IsActive()) button->SetLocalPosition(GetHomePosition(home));
  button->object->SetActive(enabled || active);
  Tweens::RotateLocal(button, Vector3::kZero, duration)->SetDelay(delay);
  Tweens::Scale(button, 1, duration * kGrowing)->SetDelay(delay)->SetEase(Ease::OutElastic, 0);
  // Completion of this tween means arrival. The growth goes on for three times the duration, so
  // 0.9 seconds for a flight of 0.3.
  return Tweens::MoveLocal(button, OpenPosition(), duration)->SetDelay(delay);
}

void ContextMenuModule::Hide(float home, float duration, float delay, float spin) {
  if (!interactionBase) return;
  Transform* button = interactionBase->transform;
  Tweens::Kill(button);
  // Comes before the flight, so that a button on its way back takes no taps.
  interactionBase->SetActive(false);
  const auto fold = [button] {
    button->object->SetActive(false);
    button->SetLocalPosition(Vector3::kZero);
  };
  // Without a flight the folded pose is set directly, and the delay does not count. Show relies on
  // the scale of 0 to grow from.
  if (Approximately(duration, 0)) {
    button->SetLocalAngle(spin);
    button->SetLocalScale(Vector3::kZero);
    return fold();
  }
  Tweens::RotateLocal(button, {0, 0, spin}, duration)->SetDelay(delay);
  Tweens::Scale(button, 0, duration)->SetDelay(delay);
  Tweens::MoveLocal(button, GetHomePosition(home), duration)->SetDelay(delay)->onComplete += {button, fold};
}
