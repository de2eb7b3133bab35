/*
 * Runs the flights as a chain. A request sets flyghtStates; DoAnimation notes it in
 * lastFlyghtState and starts the tweens; the end of the move calls ExecuteNextanimation, which
 * compares the two and starts what comes next. They differ there if something else was asked for
 * during the flight. Park breaks the chain and puts the helicopter back where a takeoff begins.
 */
#include "sights/streets/SimpleHelicopterControl.h"

#include "engine/maths/Maths.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"

void SimpleHelicopterControl::OnStart() {
  Find<RoomManager>()->OnRoomLoaded += {this, &SimpleHelicopterControl::Park};
  BeforeSave({this, &SimpleHelicopterControl::Park});
}

// The sound routine has to stop along with the tweens, or it would go on setting the volume of a
// parked helicopter.
void SimpleHelicopterControl::Park() {
  onReset.Invoke();
  Tweens::Kill(helicopter);
  _volume.Stop();
  PutAtStart(takeOffAnimation);
  flyghtStates = FlyghtStates::NONE;
  isAnimationOn = false;
}

void SimpleHelicopterControl::TurnOnEngine() {
  if (helicopterAudioSource) helicopterAudioSource->Play();
  onEngineStart.Invoke();
}

void SimpleHelicopterControl::TurnOffEngine() {
  onEngineStop.Invoke();
  if (helicopterAudioSource) helicopterAudioSource->Stop();
}

void SimpleHelicopterControl::TakeOff() {
  flyghtStates = FlyghtStates::TAKEOFF;
  // During a flight the wish is only noted: that flight ends first, and the engine is not started
  // again.
  if (isAnimationOn) return;
  TurnOnEngine();
  ExecuteAnimation();
}

void SimpleHelicopterControl::Land() {
  flyghtStates = FlyghtStates::LAND;
  if (!isAnimationOn) ExecuteAnimation();
}

void SimpleHelicopterControl::ExecuteAnimation() {
  switch (flyghtStates) {
    case FlyghtStates::FLYGHTS:
      // If no flight is picked, isAnimationOn stays false, so a later Land starts at once.
      if (const MoveAnimation* flight = Random::Pick(flyAnimations)) DoAnimation(*flight);
      break;
    case FlyghtStates::LAND:
      DoAnimation(landAnimation);
      break;
    case FlyghtStates::TAKEOFF:
      onTakeOff.Invoke();
      DoAnimation(takeOffAnimation);
      break;
    case FlyghtStates::NONE:
      break;
  }
}

void SimpleHelicopterControl::DoAnimation(const MoveAnimation& move) {
  isAnimationOn = true;
  lastFlyghtState = flyghtStates;
  Tweens::Kill(helicopter);
  PutAtStart(move);
  // Only the end of the move carries the chain on. With a delay of 1 and a MovementTime of 4, the
  // next flight begins after 5 seconds, and its Kill cuts off a ScaleTime of 6.
  Tween* way = Tweens::MoveLocal(helicopter, move.EndPosition, move.MovementTime);
  way->SetEase(move.TransformEase)->SetDelay(move.StartMoveDelay);
  way->onComplete += {this, &SimpleHelicopterControl::ExecuteNextanimation};
  Tweens::Scale(helicopter, Vector3{move.EndScale.x, move.EndScale.y, 1}, move.ScaleTime)
      ->SetEase(move.ScaleEase);
  _volume.Stop();
  _volume = Start(UpdateVolumeOverTime(move.MovementTime, move.soundCurve, move.StartMoveDelay));
}

void SimpleHelicopterControl::PutAtStart(const MoveAnimation& move) const {
  if (auto* group = helicopter->Get<SortingGroup>()) {
    group->sortingOrder = move.sortingOrder;
    group->sortingLayer = SortingLayer(move.sortingLayer);
  }
  helicopter->SetLocalPosition(move.StartPosition);
  helicopter->SetLocalScale({move.StartScale.x, move.StartScale.y, 1});
}

void SimpleHelicopterControl::ExecuteNextanimation() {
  isAnimationOn = false;
  // Land during a takeoff leaves TAKEOFF and LAND, which differ, so the landing simply follows.
  // When it ends both are LAND, and NONE ends the chain. FLYGHTS stays as it is, so one flight
  // follows another.
  if (lastFlyghtState == flyghtStates) {
    if (flyghtStates == FlyghtStates::TAKEOFF) flyghtStates = FlyghtStates::FLYGHTS;
    if (flyghtStates == FlyghtStates::LAND) {
      onLand.Invoke();
      flyghtStates = FlyghtStates::NONE;
    }
  }
  ExecuteAnimation();
}

Routine SimpleHelicopterControl::UpdateVolumeOverTime(float time, AnimationCurve soundCurve,
                                                      float startDelay) {
  co_await Seconds{startDelay};
  for (float elapsed = 0; elapsed < time;) {
    // Added before the curve is read, and clamped there, so the last pass reads it at exactly 1
    // even if a frame overshoots.
    elapsed += Time::Frame();
    co_await EndOfFrame();
    if (helicopterAudioSource) helicopterAudioSource->volume = soundCurve.Evaluate(Clamp01(elapsed / time));
  }
}
