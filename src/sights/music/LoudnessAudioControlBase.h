#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/shell/sound/AudioController.h"

// Plays a tune, and tells ten times a second how loud it is just then: its whole range is divided into
// intervals, and each has events of its own.
class LoudnessAudioControlBase : public Component {
 public:
  struct LoudnessInterval {
    FrameworkEvent LoudnessReachedInterval;
    Vector2 intervalLimit;  // follows from the tune
  };

  static constexpr int CONST_sampleDataLength = 1024;  // values in each measurement

  float coolDown = 0.1f;  // seconds between two measurements
  std::vector<LoudnessInterval> loudnessIntervals;
  STORED_LAST Ref<AudioClip> audioClip;
  STORED_LAST bool loop = false;
  STORED_LAST bool is3D = false;
  STORED_LAST MAYBE Ref<Transform> sourceParent;  // where it is heard from: here unless set
  FrameworkEvent Started, Stopped, SilentSound;
  STORED_LAST bool isOn = false;
  STORED_LAST float minLoudness = 0, maxLoudness = 0;  // of the tune

  Event<> OnSoundStop;
  Event<int> OnLoudnessReachedInterval;

  virtual void StartSound();
  virtual void StopSound();
  void SetAudioClip(AudioClip* clip);
  float GetLoudness(int timeSample);
  float GetLoudness();  // now

 protected:
  void OnStart() override;
  virtual void LoudnessSorted(int index);
  virtual void LoudnessIsZero();

 private:
  void SetMinMaxLoudness();
  void CalculateIntervals();
  void SortLoudnessToInterval(float loudness);
  Routine Measure();
  void EndRun();

  Ref<AudioController> _player;
  std::vector<float> _samples;

 public:
  // Kept for files.
  KEPT_BEFORE(loop) STORED_LAST float volume = 1;
};
