#pragma once

#include <unordered_map>
#include <vector>

#include "framework/shell/ManagerBase.h"

class AudioClip;
class AudioController;
class ManagerRunner;
class SoundManagerData;
class Transform;

// How a sound is played.
struct PlaySettings {
  float volume = 1;
  float delay = 0;  // seconds
  bool loop = false;
  bool is3D = true;             // with a target: quieter far away, and from its side
  Transform* target = nullptr;  // what the sound comes from and goes along with
  bool fadeIn = false;          // within a second; both or none is no fade
  bool fadeOut = false;
  float distance = 1;  // units at which it is still as loud as it gets
};

// Plays every sound of the game:
//
//   SoundManager::Play(sound);
//   SoundManager::Play(sound, {.volume = 0.5f, .target = transform});
//
// It keeps the players of each clip for the next time. Without a sound manager in the game nothing plays, and
// whoever asks for a player gets nullptr.
class SoundManager : public ManagerBase {
 public:
  // What things sound like when they land, are eaten or sleep. Files store the numbers.
  enum class DefaultDropSounds {
    Default = 0,
    Glass = 10,
    Heavy = 15,
    Wood = 20,
    Clothes = 25,
    Paper = 30,
    Food = 35,
    Plastic = 40,
    Metal = 45,
    LightMetal = 50,
    Ball = 55,
    Custom = 99,
    None = 100,
  };
  enum class DefaultConsumeSounds { Default = 0, Bite = 10, Drink = 15, Custom = 99, None = 100 };
  enum class SnoringSoundType {
    AdultMale = 0,
    AdultFemale = 1,
    TeenMale = 2,
    TeenFemale = 3,
    ChildMale = 4,
    ChildFemale = 5,
    Babies = 6,
  };

  struct DropData {
    DefaultDropSounds type = DefaultDropSounds::Default;
    Ref<AudioClip> clip;
    float volume = 1;
  };
  struct ConsumeData {
    DefaultConsumeSounds type = DefaultConsumeSounds::Default;
    std::vector<Ref<AudioClip>> clips;
    float volume = 1;

    AudioClip* GetClip() const;  // any of them
  };
  struct SnoreSoundData {
    SnoringSoundType type = SnoringSoundType::AdultMale;
    Ref<AudioClip> clip;
  };
  struct FartingSoundData {
    Ref<AudioClip> audioClip;
  };

  NOT_STORED Ref<SoundManagerData> soundManagerData;

  static SoundManager* GetSoundManager();  // nullptr until it is awake

  static AudioController* Play(AudioClip* clip, const PlaySettings& settings = {});
  // The shared sound for a kind of thing. A volume below 0 stands for the sound's own, any other is
  // multiplied with it.
  static AudioController* Play(DefaultConsumeSounds type, const PlaySettings& settings = {});
  static AudioController* Play(DefaultDropSounds type, const PlaySettings& settings = {});

  // For designers: a player that is ready, for whoever wants to start it. The delay is up to them.
  static AudioController* Get(AudioClip* clip, float volume, float delay, bool loop, bool is3D,
                              Transform* target, float distance);
  // A player for whoever wants to start it. Unless it is locked, it serves others too whenever it is silent.
  static AudioController* Allocate(AudioClip* clip, bool lockController, bool is3D = false,
                                   Transform* target = nullptr);
  void PlayButton();  // for those that have no sound of their own
  // Leaves all players of a clip to those who have them.
  void LockAudio(AudioClip* clip);

  std::vector<SnoreSoundData> GetSnoreSoundData(SnoringSoundType type) const;
  const FartingSoundData& GetFartingSoundData() const;

  int Order() const override { return ManagerOrder::SOUND_MANAGER; }
  void HandleStart(ManagerRunner* runner) override;
  void HandleReloadGame() override;

 private:
  AudioController* CreateController(AudioClip* clip);
  AudioController* GetControllerFromDictionary(AudioClip* clip);
  static AudioController* Prepare(AudioClip* clip, const PlaySettings& settings);
  void Place(AudioController* controller, bool is3D, Transform* target, float distance);

  std::unordered_map<Ref<AudioClip>, std::vector<Ref<AudioController>>> _controllers;
};
