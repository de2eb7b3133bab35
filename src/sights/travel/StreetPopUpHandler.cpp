/*
 * Turns a tap on a sign into a pop-up: the game is looked up above the tapped object, and
 * OpenStreetPopUp copies the window into the canvas, places it, fills it and starts its animation.
 * Places are reckoned in the world and only then converted to the screen.
 */
#include "sights/travel/StreetPopUpHandler.h"

#include "engine/drawing/Camera.h"
#include "engine/maths/Maths.h"
#include "engine/objects/Copy.h"
#include "sights/travel/StreetPopUp.h"
#include "town/phone/AppNavigator.h"

namespace {

constexpr float kAbove = 1;  // world units, from the finger to the middle of the window

Vector2 PutInView(Vector2 place, Vector2 margin) {
  const Camera* camera = Camera::Main();
  const Vector2 middle = camera->transform->Position().XY();
  const float high = camera->orthographicSize, wide = high * camera->Aspect();
  // Keeps the place inside the view by the margin: with a half height of 5, an aspect of 2 and a
  // margin of 2.5 by 1.25, x stays within 7.5 of the middle and y within 3.75.
  return {Clamp(place.x, middle.x - wide + margin.x, middle.x + wide - margin.x),
          Clamp(place.y, middle.y - high + margin.y, middle.y + high - margin.y)};
}

}  // namespace

StreetPopUp* OpenStreetPopUp(const SceneObject* window, const Canvas* canvas, Vector2 place,
                             AppStatusController* game,
                             const StreetPopUpHandler::PopupAnimationProperties& animation) {
  // The canvas itself tells whether a window is open, so no flag has to be reset when one closes.
  if (!game || !canvas || canvas->object->GetBelow<StreetPopUp>()) return nullptr;
  if (!canvas->object->IsActiveInHierarchy()) return nullptr;
  auto* popUp = Copy(window, canvas->transform)->Get<StreetPopUp>();
  const Vector2 seen = PutInView(place + Vector2::kUp * kAbove, animation.offsetFromCameraBounds);
  popUp->transform->SetPosition(Camera::Main()->WorldToScreen(seen));
  popUp->Setup(game);
  popUp->Animate(animation);
  return popUp;
}

void StreetPopUpHandler::OnStart() {
  for (Clickable* sign : clickables) {
    sign->onPointerTap += {this, &StreetPopUpHandler::OpenWindowAt};
  }
}

void StreetPopUpHandler::OpenWindowAt(UpInputData tap) {
  const auto* sign = dynamic_cast<Component*>(tap.target.Get());
  if (sign) GenerateNewWindow(tap.worldPosition, sign->transform);
}

void StreetPopUpHandler::GenerateNewWindow(Vector2 position, const Transform* clickableTransform) {
  auto* game = clickableTransform->object->GetAbove<AppNavigationController>();
  // A refused window gives nullptr, and no sound.
  if (OpenStreetPopUp(popUpWindow, canvas, position, game, PopupAnimation)) Switch(sound, true);
}

void StreetPopUpHandler::DestroyEveryPopUp() {
  if (!canvas) return;
  for (StreetPopUp* popUp : canvas->object->AllBelow<StreetPopUp>()) popUp->DestroyMe();
}
