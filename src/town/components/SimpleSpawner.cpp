/*
 * Makes copies of a template at a place or in the finger, with a time limit between them.
 * SpawnItem asks MaySpawn, then SpawnItemInternal picks template and place, prepares the copy,
 * brings it to life and tells OnItemSpawned. LastSpawned is watched until its first drag, which
 * TellRemoved reports. ConstantSimpleSpawner uses that report and timers to supply the next copy,
 * and HoldingSimpleSpawner hands each copy to the holder at its place.
 */
#include "town/components/SimpleSpawner.h"

#include "engine/objects/Copy.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/IHoldSceneObject.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/reactions/ComponentLifecycleEvents.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/Randomizer.h"
#include "town/components/EventDelayer.h"
#include "town/particles/ParticleSystemEntity.h"

namespace {

// In a socket only items take room, not the light that shows what it would take; and a sound nowhere does.
bool IsEmptyPlace(const Transform* place) {
  // The place must not be null; both callers test that first.
  const bool isSocket = place->Get<Socket>();
  return std::ranges::none_of(place->Children(), [isSocket](const Transform* child) {
    return isSocket ? child->Get<SocketHandlerBase>() != nullptr : !child->Get<AudioController>();
  });
}

}  // namespace

void SimpleSpawner::OnStart() {
  if (spawnAudio) _audioController = SoundManager::Allocate(spawnAudio, true, true, transform);
  // A copy that is already there gets its handler again, and no second one joins it.
  if (LastSpawned && LastSpawned->Get<Draggable>()) {
    WatchLastSpawned();
  } else if (spawnAtStart) {
    SpawnItem();
  }
}

// --- whether, what and where ---

float SimpleSpawner::SecondsLeft() const { return float(lastSpawnedTime + spawnTimeLimit - Time::Now()); }

bool SimpleSpawner::MaySpawn() const {
  // lastSpawnedTime begins at minus infinity, so the first copy never waits.
  if (!IsEnabled() || IsWaiting()) return false;
  if (!item && items.empty()) {
    Debug::LogErrorCat(this, " missing required item(s) for spawn!");
  } else if (generateInPointer && spawnTransform) {
    Debug::LogErrorCat(this, " gives its copies to the finger, and so it needs no \"spawnTransform\"");
  } else if (!generateInPointer && !spawnTransform && spawnTransforms.empty()) {
    Debug::LogErrorCat(this, " has no place for its copies: give it a \"spawnTransform\"");
  } else {
    return true;
  }
  return false;
}

void SimpleSpawner::SpawnItem() {
  if (MaySpawn()) SpawnItemInternal();
}

void SimpleSpawner::SpawnItem(int index) {
  if (!MaySpawn()) return;
  if (!At(items, index)) {
    return Debug::LogWarningCat(Class().name, " Index ", index,
                                " out of range. Max available items to spawn: ", items.size());
  }
  // Stands as it is only with Custom; the other orders choose their own index in PickTemplate.
  lastSpawnedIndex = index;
  SpawnItemInternal();
}

SceneObject* SimpleSpawner::PickTemplate() {
  if (items.empty()) return item;
  const int count = Count(items);
  switch (itemOrderSpawnOptions) {
    case IndexSpawnOptions::Random:
      lastSpawnedIndex = Random::Range(0, count);
      break;
    case IndexSpawnOptions::InOrderAscending:
      ++lastSpawnedIndex;
      break;
    case IndexSpawnOptions::InOrderDescending:
      --lastSpawnedIndex;
      break;
    case IndexSpawnOptions::Custom:
      break;
  }
  // Ascending and descending stay at the ends. It also catches a list that has become shorter:
  // with Custom, index 5 and 3 items give 2.
  lastSpawnedIndex = std::clamp(lastSpawnedIndex, 0, count - 1);
  return items[lastSpawnedIndex];
}

Transform* SimpleSpawner::GetSpawnTransform() const {
  if (spawnTransforms.empty()) {
    const bool isFree = spawnTransform && (!onlySpawnInEmptyTransforms || IsEmptyPlace(spawnTransform));
    return isFree ? spawnTransform.Get() : nullptr;
  }
  const int count = Count(spawnTransforms);
  // A linked place is used even when it is taken. Templates beyond the number of places fall
  // through to the choice below.
  if (linkedRandom && lastSpawnedIndex < count) return spawnTransforms[lastSpawnedIndex];
  return onlySpawnInEmptyTransforms ? GetEmptyRandomTransform()
                                    : spawnTransforms[Random::Range(0, count)].Get();
}

Transform* SimpleSpawner::GetEmptyRandomTransform() const {
  Randomizer places(0, Count(spawnTransforms) - 1);
  // Relies on each draw using up a number, so it ends once all places were tried.
  while (places.NumbersLeft() > 0) {
    Transform* place = spawnTransforms[places.GetRandom()];
    if (place && IsEmptyPlace(place)) return place;
  }
  return nullptr;
}

std::vector<Ref<Transform>> SimpleSpawner::Places() const {
  return spawnTransforms.empty() ? std::vector{spawnTransform} : spawnTransforms;
}

// --- the copy ---

void SimpleSpawner::SpawnItemInternal() {
  const SceneObject* original = PickTemplate();
  // Comes after PickTemplate, because a linked place is found by the index chosen there.
  Transform* place = GetSpawnTransform();
  const bool isForPointer = generateInPointer && !spawnTransform;
  // Leaves lastSpawnedTime alone, so after a failure for want of a free place the next call need
  // not wait.
  if (!original || (!isForPointer && (!place || generateInPointer))) return;

  SceneObject* copy = CopyAsTemplate(original);
  if (!isForPointer) copy->transform->SetLocalPosition(offset);
  // The copy is in no socket yet, whatever its template says. This and the settings around it are
  // made before BringToLife, so the copy begins with them.
  if (auto* handler = copy->Get<SocketHandlerBase>()) handler->CurrentSocket = nullptr;
  auto* draggable = copy->Get<Draggable>();
  if (draggable) draggable->destroyForever = destroyForever;
  BringToLife(copy, isForPointer ? nullptr : place);

  // Must be set before SetupSpawnedDraggable, which watches LastSpawned, and before OnItemSpawned,
  // whose listeners below read LastSpawned and LastPlace.
  LastSpawned = copy;
  _lastPlace = place;
  lastSpawnedTime = Time::Now();
  // A negative time leaves the copy there for good, as doNotDestroy does.
  if (!doNotDestroy && destroyAfterSeconds >= 0) AddEventDelayerComponent(copy);
  if (draggable) {
    SetupSpawnedDraggable(draggable);
  } else {
    copy->GetOrAdd<ComponentLifecycleEvents>();
  }
  if (isForPointer && draggable)
    PutIntoHand(this, draggable, transform->Position());  // caught while it falls

  PlaySound();
  if (spawnParticle) spawnParticle->Play();
  Tell(OnItemSpawned, ItemSpawned, copy);
}

void SimpleSpawner::AddEventDelayerComponent(SceneObject* copy) const {
  auto* delayer = copy->Add<EventDelayer>();
  delayer->modules.emplace_back(copy->transform).minimumDelay = destroyAfterSeconds;
  delayer->StartDelay(0);
}

void SimpleSpawner::SetupSpawnedDraggable(Draggable* copy) {
  WatchLastSpawned();
  if (beginFallAfter) return copy->BeginFall();
  copy->Rest();
}

void SimpleSpawner::PlaySound() {
  // Copies in quick succession share the sound that is already playing.
  if (_audioController && !_audioController->IsPlaying()) _audioController->Play();
}

// --- when it is taken ---

void SimpleSpawner::WatchLastSpawned() {
  auto* copy = LastSpawned->Get<Draggable>();
  // Taking the handler off first keeps it from being there twice when the same copy is watched
  // again.
  copy->onPointerDrag -= {this, &SimpleSpawner::TellRemoved};
  copy->onPointerDrag += {this, &SimpleSpawner::TellRemoved};
}

void SimpleSpawner::TellRemoved(DragInputData inputData) {
  auto* copy = dynamic_cast<Draggable*>(inputData.target.Get());
  if (!copy) {
    return Debug::LogWarningFormat("{0} no draggable found on spawned item!", Class().name);
  }
  // Only the first drag counts as taking the copy; later ones are no longer reported.
  copy->onPointerDrag -= {this, &SimpleSpawner::TellRemoved};
  LastSpawnedRemoved.Invoke(copy->transform);
  OnLastSpawnedRemoved(object);
}

// --- always one ready ---

void ConstantSimpleSpawner::OnStart() {
  // After a load the copy still lies where it came from.
  for (const Transform* place : Places()) {
    if (LastSpawned || !place) continue;
    if (auto* copy = place->object->GetBelow<Draggable>()) LastSpawned = copy->object;
  }
  // Comes after the search, so that a copy found there is watched rather than doubled.
  SimpleSpawner::OnStart();
  if (spawnOptions == SpawnOptions::AutoSpawn) {
    return Invoke(&ConstantSimpleSpawner::SpawnInTurn, spawnTimeLimit, spawnTimeLimit);
  }
  OnItemSpawned += {this, &ConstantSimpleSpawner::LookAgain};
  // The copy that the base class may have made in its OnStart came before this handler was added,
  // so it is looked at here.
  LookAgain();
  SpawnNext();
}

// A copy that nobody takes goes after its time.
void ConstantSimpleSpawner::LookAgain() {
  constexpr float kAfterwards = 0.1f;  // seconds
  // With the default of 180 seconds it checks at 180.1, when the copy has had its time. If
  // LastSpawned is set then, SpawnNext makes nothing.
  if (LastSpawned && !doNotDestroy)
    Invoke(&ConstantSimpleSpawner::SpawnNext, destroyAfterSeconds + kAfterwards);
}

void ConstantSimpleSpawner::SpawnInTurn() {
  // The repeating timer already keeps the interval; a tick that came slightly early would
  // otherwise be refused by IsWaiting.
  lastSpawnedTime = -std::numeric_limits<double>::infinity();
  SpawnItem();
}

void ConstantSimpleSpawner::TellRemoved(DragInputData inputData) {
  SimpleSpawner::TellRemoved(inputData);
  // SpawnNext makes a copy only while this is empty.
  LastSpawned = nullptr;
  if (spawnOptions == SpawnOptions::InstantSpawn) SpawnNext();
}

void ConstantSimpleSpawner::SpawnNext() {
  // With a limit of 10 seconds and a copy taken after 4, it comes back in 6 to look again.
  if (IsWaiting()) return Invoke(&ConstantSimpleSpawner::SpawnNext, SecondsLeft());
  if (!LastSpawned) SpawnItem();
}

// --- into a holder ---

void HoldingSimpleSpawner::OnStart() {
  // Added before the base class starts, since spawnAtStart may make the first copy right there.
  OnItemSpawned += {this, &HoldingSimpleSpawner::Hold};
  SimpleSpawner::OnStart();
}

// The copy may have left the place already, for the floor below it.
void HoldingSimpleSpawner::Hold(SceneObject* copy) {
  auto* holder = LastPlace() ? LastPlace()->object->Get<IHoldSceneObject>() : nullptr;
  if (!holder) return;
  // A copy that the holder refuses stays where it appeared, with only a warning.
  if (holder->CanHold(copy)) return holder->HoldMe(copy, ReceivingSetting::DisableTweens());
  Debug::LogWarningCat(Class().name, " Can not add spawned item to ", dynamic_cast<const Object*>(holder));
}
