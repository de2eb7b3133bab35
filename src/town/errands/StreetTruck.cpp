#include "town/errands/StreetTruck.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/errands/Parking.h"

namespace {

constexpr float kSpeed = 5;              // world units a second
constexpr float kShake = 0.05f;          // world units
constexpr float kDeepestWindow = 0.66f;  // world units
constexpr float kBeforeTruck = 4;        // world units: the view shows the way that it comes
constexpr float kCameraTime = 1;         // seconds
constexpr float kBrakeTime = 1;          // seconds before it stands
constexpr float kPause = 1;              // seconds, before and after the boxes fall
constexpr float kOutOfView = 4;          // world units from the edge of the view to the middle of a truck
constexpr float kBeyond = 20;            // world units behind the end of the street

}  // namespace

void StreetTruck::OnStart() {
  BeforeSave({this, &StreetTruck::Vanish});
  LoadBoxes();
  if (_boxes.empty()) return Vanish();
  const Room* room = CurrentRoom();
  SetXPosition(this, room->LeftLimit - kBeyond);
  Start(Deliver());
}

Routine StreetTruck::Deliver() {
  co_await Seconds(delay);
  const float stop = Parking::Find(this, targetXPosition);
  const Ref<RoomManager> rooms = Find<RoomManager>();
  MainCameraController& camera = rooms->GameCameraController();
  camera.TweenCamera({stop - kBeforeTruck, camera.WorldPosition().y}, true, kCameraTime, false);
  co_await Seconds(kCameraTime);

  // However long the street is, nobody waits for it.
  SetXPosition(this, camera.WorldPosition().x - camera.CameraSize() / 2 - kOutOfView);
  if (tWindow) tWindow->SetLocalPosition({0, -Random::Range(0.0f, kDeepestWindow), 0});
  const float seconds = Drive(stop, truckHorn1);
  SoundManager::Play(truckBreak, {.delay = seconds - kBrakeTime, .target = transform});
  co_await Seconds(seconds);
  _driving.End();
  co_await Seconds(kPause);
  for (StreetTruckBox* box : Existing(_boxes)) box->DropBoxFromTruck();
  co_await Seconds(kPause);
  co_await Seconds(Drive(rooms->CurrentRoom()->RightLimit + kBeyond, truckHorn2));
  Vanish();
}

// Answers how long that takes.
float StreetTruck::Drive(float gotoX, AudioClip* horn) {
  const float seconds = std::abs(gotoX - transform->Position().x) / kSpeed;
  Tweens::MoveX(transform, gotoX, seconds)->SetEase(Ease::Linear);
  _driving.Shake(tBody, kShake);
  _driving.Turn(tWheelFront);
  _driving.Turn(tWheelBack);
  _driving.Hum(truckEngine, transform);
  SoundManager::Play(horn, {.target = transform});
  return seconds;
}

void StreetTruck::Vanish() { Destroy(object); }
