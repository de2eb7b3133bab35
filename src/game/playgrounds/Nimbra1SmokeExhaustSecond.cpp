/*
 * Turns the finger's place between the two ends into a share that drives gauge, volume and smoke
 * together while it is held.
 */
#include "game/playgrounds/Nimbra1SmokeExhaustSecond.h"

namespace {

constexpr float kLeastMove = 0.001f;     // units
constexpr float kShortestSmoke = 0.55f;  // seconds

}  // namespace

void Nimbra1SmokeExhaustSecond::OnStart() {
  audioControl->Execute();
  // The sound runs from the start at volume 0, so Hold has only to change the volume.
  audioControl->SetVolume(0, 0);
  click->onPointerHold += {this, &Nimbra1SmokeExhaustSecond::Hold};
  click->onPointerTap += {this, &Nimbra1SmokeExhaustSecond::Tap};
}

void Nimbra1SmokeExhaustSecond::MoveLever(float x) {
  dragTrans->SetPosition({Clamp(x, minWorldValue, maxWorldValue), dragTrans->Position().y, 0});
}

void Nimbra1SmokeExhaustSecond::Hold(HoldInputData finger) {
  const Vector2 way = finger.worldPosition - std::exchange(_lastPosition, finger.worldPosition);
  if (maxWorldValue <= minWorldValue || way.Length() <= kLeastMove) return;
  MoveLever(finger.worldPosition.x);
  // With ends at 2 and 6, a finger at 5 gives 0.75: the gauge shrinks to 0.25, the volume is 0.75
  // and smoke lasts 1.3 seconds.
  const float part = InverseLerp(minWorldValue, maxWorldValue, finger.worldPosition.x);
  line->SetLocalScale({1 - part, line->LocalScale().y, 0});
  audioControl->SetVolume(part, 0);
  Smoke(part);
}

void Nimbra1SmokeExhaustSecond::Smoke(float part) {
  if (part <= 0) return psControl->Revert();
  if (!psControl->IsOn()) psControl->Execute();
  if (auto* smoke = psControl->control.GetParticleSystem()) smoke->lifetime = part + kShortestSmoke;
}
