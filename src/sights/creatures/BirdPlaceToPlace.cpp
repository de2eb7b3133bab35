/*
 * Flies a bird from perch to perch and keeps track of which are taken. Fly picks a perch, claims
 * it and starts the flight; SitDown, at its end, makes the bird a child of the perch. lastIndex
 * changes at take-off, so in the air it already names the perch ahead, and SitDown relies on that.
 * FindPerch has to run before CountBirds and the first flight, as both go by lastIndex.
 */
#include "sights/creatures/BirdPlaceToPlace.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "framework/rooms/BeforeSave.h"
#include "sights/creatures/Flag.h"
#include "sights/creatures/Flight.h"

namespace {

constexpr float kSecondsPerUnit = 0.3f;

bool IsTaken(const Transform* place) { return IsTrue(place->Get<DataHolderBool>()); }

void SetTaken(const Transform* place, bool isTaken) {
  if (auto* flag = place->Get<DataHolderBool>()) flag->SetValue(isTaken, 0, true);
}

}  // namespace

void BirdPlaceToPlace::OnCreate() {
  if (!clickable) return;
  FindPerch();
  if (multipleBirds) CountBirds();
  if (startOnAwake && lastIndex < 0) Fly();  // a bird that was saved on a perch stays there
}

void BirdPlaceToPlace::OnStart() {
  if (!clickable) {
    clickable = Get<Clickable>();
    if (clickable) FindPerch();
  }
  if (clickable) clickable->onPointerDown += {this, &BirdPlaceToPlace::FlyToNewPlace};
  _flapping = object->GetBelow<ActionTransform>();
  BeforeSave({this, &BirdPlaceToPlace::Land});
}

// A saved bird is a child of its perch.
void BirdPlaceToPlace::FindPerch() {
  const int perch = IndexOf(places, clickable->transform->Parent());
  if (perch >= 0) lastIndex = perch;
}

// A perch that a save calls taken may have lost its bird.
void BirdPlaceToPlace::CountBirds() const {
  const std::vector<BirdPlaceToPlace*> birds = Scenes::All<BirdPlaceToPlace>();
  for (const Transform* place : places) {
    SetTaken(place, std::ranges::any_of(birds, [place](const BirdPlaceToPlace* bird) {
               if (bird->lastIndex >= 0) return bird->places[bird->lastIndex] == place;
               // Another bird may not have looked for its perch yet; then its parent tells where
               // it sits.
               return bird->clickable && bird->clickable->transform->Parent() == place;
             }));
  }
}

void BirdPlaceToPlace::FlyToNewPlace() {
  if (Fly()) _sound.Play(birdSound, this);
}

bool BirdPlaceToPlace::GenerateRandomIndex() {
  std::vector<int> free;
  for (int i = 0; i < Count(places); ++i) {
    const Transform* place = places[i];
    // With perches 0, 1 and 2, this bird on 0 and another on 1, only 2 is left; without
    // multipleBirds, 1 and 2 are.
    if (i != lastIndex && !(multipleBirds && IsTaken(place))) free.push_back(i);
  }
  if (free.empty()) return false;
  newIndex = *Random::Pick(free);
  return true;
}

bool BirdPlaceToPlace::Fly() {
  if (!clickable || !GenerateRandomIndex()) return false;
  if (_flapping) _flapping->Execute();
  Switch(clickable->clickableCollider, false);
  const Transform* place = places[newIndex];
  if (multipleBirds) {
    // Claimed before the bird sets off, so that no other bird picks the same perch meanwhile.
    SetTaken(place, true);
    if (lastIndex >= 0) SetTaken(places[lastIndex], false);
  }
  lastIndex = newIndex;

  Transform* bird = clickable->transform;
  // Only the way across sets the time: from x 5 to x 1 it is -4, which makes a flight of 1.2
  // seconds.
  const float distance = place->Position().x - bird->Position().x;
  LookAhead(bird, distance > 0);
  if (bird != transform) bird->SetParent(transform);
  FlyTo(bird, place->Position().XY(), std::abs(distance) * kSecondsPerUnit, curve)->onComplete +=
      {this, &BirdPlaceToPlace::SitDown};
  onFlyingStarted.Invoke();
  return true;
}

void BirdPlaceToPlace::SitDown() {
  _sound.Stop();
  if (_flapping) _flapping->m_transform.Halt(false);
  clickable->transform->SetParent(places[lastIndex]);
  Switch(clickable->clickableCollider, true);
  onFlyingEnd.Invoke();
}

// The longest flights take more time than a save waits for.
void BirdPlaceToPlace::Land() {
  // The true ends the flight as if it had arrived, so SitDown still runs and the save finds the
  // bird on its perch.
  if (clickable) Tweens::Kill(clickable->transform, true);
}
