/*
 * Plays a timed opening once RoomManager reports a loaded room, unless `inited` says that it has
 * run. OnCreate already shows or hides the title by that flag, so it is there before the view
 * moves. Animate then runs as one routine whose waits, not the ends of its tweens, set the pace.
 */
#include "game/playgrounds/Nimbra1FirstTimeCameraAnimation.h"

#include "engine/tween/Tweens.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"

namespace {

constexpr float kSky = 22.62f;       // units above the view that the room opens with
constexpr float kBeat = 0.5f;        // seconds of each step
constexpr float kAboveView = 9.78f;  // units from the middle of the view
constexpr float kBesideView = 2000;  // layout units
constexpr float kWayDown = 1.5f;     // seconds

}  // namespace

void Nimbra1FirstTimeCameraAnimation::OnCreate() {
  ShowTitle(!inited);
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &Nimbra1FirstTimeCameraAnimation::StartOnce};
  }
}

void Nimbra1FirstTimeCameraAnimation::StartOnce() {
  if (!inited) StartAnimating();
}

void Nimbra1FirstTimeCameraAnimation::StartAnimating() {
  // Set before the routine starts, so that another loaded room cannot start a second one through
  // StartOnce.
  inited = true;
  Start(Animate());
}

void Nimbra1FirstTimeCameraAnimation::ShowTitle(bool isShown) {
  for (const Transform* part : std::initializer_list<Transform*>{button, icon, gameName}) {
    part->object->SetActive(isShown);
  }
}

Routine Nimbra1FirstTimeCameraAnimation::Animate() {
  RefCounter::Handle peace;  // no present comes while the child sees the sky
  if (auto* runner = ManagerRunner::FindManagerRunner()) peace = runner->DoNotInterrupt.GetHandle();
  ShowTitle(true);
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  // Read before the camera is moved, since this is the place to which it returns at the end.
  const Vector2 room = camera.WorldPosition(), sky = room + Vector2{0, kSky};
  camera.FreeMoveCamera(sky);

  Tweens::Scale(button, Vector3{1.1f, 1.1f, 1}, kBeat);
  co_await Seconds(2 * kBeat);
  Tweens::Scale(button, 0, kBeat);
  Tweens::Jump(icon, {4, 5, 0}, 0.2f, 2, kBeat)->SetEase(Ease::Linear);
  co_await Seconds(2 * kBeat);
  // This takes 1 second but the next wait is 0.5, so the icon is still rising when the camera sets
  // off at 2.5 seconds. The title is hidden at 4.
  Tweens::MoveY(icon, sky.y + kAboveView, 2 * kBeat);
  Tweens::MoveLocalX(gameName, kBesideView, kBeat)->SetEase(Ease::InBack);
  co_await Seconds(kBeat);
  camera.FreeTweenCamera(room, kWayDown);
  co_await Seconds(kWayDown);
  ShowTitle(false);
}
