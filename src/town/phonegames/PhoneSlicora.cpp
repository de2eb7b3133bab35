/*
 * Throws items up at random and scores those that the blade meets. BeginRun sets up the repeated
 * call of Spawn, PlayingGame tidies up in each frame and sounds the warnings, and the blade
 * reports its hits to the two Calculate methods. An item worth 0 clears the field at once, and the
 * run stops shortly after.
 */
#include "town/phonegames/PhoneSlicora.h"

#include "engine/audio/AudioSource.h"
#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "town/phonegames/PhoneSlicoraItem.h"
#include "town/phonegames/Slicing.h"

namespace {

constexpr float kFallenOut = 1;     // units below where it came from
constexpr float kStopDelay = 0.5f;  // seconds, to see what was hit

}  // namespace

void PhoneSlicora::OnStart() { OnPlayingGame += {this, &PhoneSlicora::PlayingGame}; }

void PhoneSlicora::BeginRun() {
  const float interval = Random::Range(randomInstantiateFrequency);
  // Spawn comes round at this interval but throws only three times in ten: at 0.25 seconds, that
  // is about one item in 0.83 seconds.
  Invoke(&PhoneSlicora::Spawn, kFirstThrow, interval);
}

void PhoneSlicora::Spawn() {
  if (itemsToInstantiate.empty()) return Debug::LogWarning("There are no items to instantiate");
  if (!IsTimeToThrow()) return;
  SceneObject* item = Copy(Random::Pick(itemsToInstantiate), gameTransform);
  const float x = Random::Range(itemssXOffsetLimits);
  item->transform->SetLocalPosition({x, itemsYLocalPosition, 0});
  // The items to copy are inactive, so the copy is put in its place before it wakes.
  item->SetActive(true);
  instantiatedItems.push_back(item);

  const auto* values = item->Get<PhoneSlicoraItem>();
  ThrowUp(item->Get<Rigidbody2D>(), x <= 0, Random::Range(values->minYForce, values->maxYForce));
}

void PhoneSlicora::PlayingGame() {
  std::erase_if(instantiatedItems, [this](SceneObject* item) {
    // Items start at itemsYLocalPosition itself, so the margin keeps them from being removed as
    // they set out. From 0, they go once they are below -1.
    const bool hasFallen = item && item->transform->LocalPosition().y < itemsYLocalPosition - kFallenOut;
    if (hasFallen) Destroy(item);
    // Items that were sliced are gone already, and their empty entries are dropped here.
    return !item || hasFallen;
  });
  // GameLost cancels Spawn, so no warning starts again in the half second before the run stops.
  if (IsInvoking(&PhoneSlicora::Spawn)) Warn();
}

void PhoneSlicora::Warn() {
  // The shorter limit is asked first. With limits of 10 and 3, both hold at 2 seconds left, and
  // the sound for the last seconds has to win.
  AudioClip* due = TimeLeft() < lastSecondsTriggerTime      ? lastSecondsSound
                   : TimeLeft() < timeRunningOutTriggerTime ? timeRunningOutSound
                                                            : nullptr;
  _warning.Play(due, {.is3D = false});
}

// --- the blade has met something ---

void PhoneSlicora::CalculateItemScore(const PhoneSlicoraItem* item) {
  if (item->scoreValue) return SetScore(Score() + item->scoreValue);
  GameLost();
  // If the time runs out first, FinishRun cancels this call, so it cannot end the next run.
  Invoke(&PhoneSlicora::StopGame, kStopDelay);
}

void PhoneSlicora::CalculateComboBonusScore(const std::vector<int>& values) {
  const int count = Count(values);
  const bool isClean = std::ranges::all_of(values, [](int value) { return value > 0; });
  // Two items give 2 extra points and three give 6; a single one gives none, and one without a
  // positive value spoils the whole stroke.
  if (isClean && count > 1) SetScore(Score() + count * (count - 1));
}

void PhoneSlicora::GameLost() {
  CancelInvoke(&PhoneSlicora::Spawn);
  _warning.Stop();
  // EndRun comes here again after a lost game and then finds the list empty.
  for (SceneObject* item : std::exchange(instantiatedItems, {})) Destroy(item);
}
