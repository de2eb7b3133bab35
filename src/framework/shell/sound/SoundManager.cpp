/*
 * Lends out players of sounds and uses them again. A clip has its list of AudioControllers in
 * _controllers; a request takes the first silent one or has another created, then moves it to
 * where it shall be heard and sets it up. The calls that hand out players look for the manager
 * themselves and answer nullptr without one, so callers must check. A player counts as free once
 * it is silent, so whoever keeps one may find it at work for somebody else, unless it was locked
 * out of the list.
 */
#include "framework/shell/sound/SoundManager.h"

#include <algorithm>

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/controls/Button.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/Random.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/shell/sound/SoundManagerData.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kDefaultMinDistance = 1;  // units
constexpr float kDefaultMaxDistance = 15;
constexpr auto kDefaultRolloffMode = AudioController::RolloffMode::Linear;
constexpr float kDefaultSpread = 1;  // all around
constexpr float kFadeDuration = 1;   // seconds

// The first entry of that type, or nullptr with a warning.
template <class Entry, class Type>
const Entry* FirstOf(const std::vector<Entry>& entries, Type type, const char* warning) {
  const auto found = std::ranges::find(entries, type, &Entry::type);
  if (found != entries.end()) return &*found;
  Debug::LogWarningCat(warning, valueType<Type>.enumeration->NameOf(std::int64_t(type)));
  return nullptr;
}

PlaySettings WithVolume(PlaySettings settings, float own) {
  // A negative volume stands for the entry's own. With an entry at 0.5, -1 gives 0.5 and 0.8 gives
  // 0.4.
  settings.volume = settings.volume < 0 ? own : settings.volume * own;
  return settings;
}

}  // namespace

AudioClip* SoundManager::ConsumeData::GetClip() const { return Random::Pick(clips); }

SoundManager* SoundManager::GetSoundManager() {
  SoundManager* sounds = Find<SoundManager>();
  // Players are created below the runner's object, so a manager without a runner is as good as
  // none.
  return sounds && sounds->GetManagerRunner() ? sounds : nullptr;
}

void SoundManager::HandleStart(ManagerRunner*) { *Button::onAnyTap += {this, &SoundManager::PlayButton}; }

void SoundManager::HandleReloadGame() { *Button::onAnyTap -= {this, &SoundManager::PlayButton}; }

// --- playing ---

AudioController* SoundManager::Prepare(AudioClip* clip, const PlaySettings& settings) {
  SoundManager* sounds = GetSoundManager();
  if (!sounds || !clip) return nullptr;
  AudioController* controller = sounds->GetControllerFromDictionary(clip);
  sounds->Place(controller, settings.is3D, settings.target, settings.distance);
  controller->SetLoop(settings.loop);
  controller->SetVolume(settings.volume);
  return controller;
}

// The player is set up but not started, and the unnamed number has no effect. Until the caller
// plays it, it counts as silent, and another request for the same clip gets the same one.
AudioController* SoundManager::Get(AudioClip* clip, float volume, float, bool loop, bool is3D,
                                   Transform* target, float distance) {
  return Prepare(clip,
                 {.volume = volume, .loop = loop, .is3D = is3D, .target = target, .distance = distance});
}

AudioController* SoundManager::Play(AudioClip* clip, const PlaySettings& settings) {
  AudioController* controller = Prepare(clip, settings);
  if (!controller) return nullptr;
  // Both flags together cancel out to a plain play. The delay counts in this branch alone; a fade
  // begins at once.
  if (settings.fadeIn == settings.fadeOut) {
    controller->Play(settings.delay);
  } else if (settings.fadeIn) {
    controller->FadeIn(kFadeDuration);
  } else {
    controller->FadeOut(kFadeDuration);
  }
  return controller;
}

AudioController* SoundManager::Play(DefaultConsumeSounds type, const PlaySettings& settings) {
  const SoundManager* sounds = GetSoundManager();
  if (!sounds || !sounds->soundManagerData) return nullptr;
  const auto* found = FirstOf(sounds->soundManagerData->consumingSounds, type, "ConsumeSound not found: ");
  return found ? Play(found->GetClip(), WithVolume(settings, found->volume)) : nullptr;
}

AudioController* SoundManager::Play(DefaultDropSounds type, const PlaySettings& settings) {
  const SoundManager* sounds = GetSoundManager();
  if (!sounds || !sounds->soundManagerData) return nullptr;
  const auto* found = FirstOf(sounds->soundManagerData->dropSounds, type, "Dropsound not found: ");
  return found ? Play(found->clip, WithVolume(settings, found->volume)) : nullptr;
}

void SoundManager::PlayButton() {
  if (soundManagerData) Play(soundManagerData->buttonSound, {.is3D = false});
}

// Forgets the clip's whole list, not one player. Those players live on with whoever holds them,
// and the next request creates a new one.
void SoundManager::LockAudio(AudioClip* clip) { _controllers.erase(clip); }

AudioController* SoundManager::Allocate(AudioClip* clip, bool lockController, bool is3D, Transform* target) {
  SoundManager* sounds = GetSoundManager();
  if (!sounds) return nullptr;
  AudioController* controller =
      clip ? sounds->GetControllerFromDictionary(clip) : sounds->CreateController(nullptr);
  // Taken off the list, it is not lent again when it falls silent. One without a clip was never on
  // a list.
  if (clip && lockController) std::erase(sounds->_controllers[clip], controller);
  sounds->Place(controller, is3D, target, kDefaultMinDistance);
  return controller;
}

// --- players ---

AudioController* SoundManager::GetControllerFromDictionary(AudioClip* clip) {
  std::vector<Ref<AudioController>>& controllers = _controllers[clip];
  std::erase(controllers, nullptr);  // gone with what they were heard from
  for (AudioController* controller : controllers) {
    // Three plays that overlap need three players; a fourth after they end takes the first of them
    // again.
    if (controller->IsPlaying()) continue;
    // Whatever the last one wished.
    controller->DestroyWhenFinished = false;
    controller->SetVolume(1);
    controller->SetPitch(1);
    controller->SetLoop(false);
    return controller;
  }
  return controllers.emplace_back(CreateController(clip));
}

AudioController* SoundManager::CreateController(AudioClip* clip) {
  SceneObject* object =
      SceneObject::Create(clip ? "sound_" + clip->name : "empty_sound", GetManagerRunner()->transform);
  object->hideFlags |= kNeverSaved;
  // The source comes before the controller, which looks for it on the same object and turns off
  // its playing at start.
  auto* source = object->Add<AudioSource>();
  source->clip = clip;
  source->dopplerLevel = 0;
  return object->Add<AudioController>();
}

// Where one of them is or will be inactive, the sound is heard all the same, from everywhere.
void SoundManager::Place(AudioController* controller, bool is3D, Transform* target, float distance) {
  const SceneObject* home = GetManagerRunner()->object;
  const bool isPlaced = target && home->IsActiveInHierarchy() && target->object->IsActiveInHierarchy();
  controller->SetParent(isPlaced ? target : home->transform);
  controller->Set3D(isPlaced && is3D);
  // A sound heard from everywhere ignores distances, so those of an earlier use may stay.
  if (!isPlaced) return;
  controller->SetMinDistance(distance);
  controller->SetMaxDistance(kDefaultMaxDistance);
  controller->SetRolloff(kDefaultRolloffMode);
  controller->SetSpread(kDefaultSpread);
}

// --- what the characters need ---

std::vector<SoundManager::SnoreSoundData> SoundManager::GetSnoreSoundData(SnoringSoundType type) const {
  // The data must be set by now. A type without entries gives an empty list, and the entries are
  // copies.
  std::vector<SnoreSoundData> found;
  std::ranges::copy_if(soundManagerData->snoringSounds, std::back_inserter(found),
                       [type](const SnoreSoundData& sound) { return sound.type == type; });
  return found;
}

// The reference leads into the data asset, so it must not be kept longer than that.
const SoundManager::FartingSoundData& SoundManager::GetFartingSoundData() const {
  return soundManagerData->fartingSound;
}
