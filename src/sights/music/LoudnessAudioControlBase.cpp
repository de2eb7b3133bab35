/*
 * Plays a clip through an allocated player and sorts its loudness into intervals as it goes. The
 * clip is measured block by block beforehand, and its quietest and loudest blocks set the limits.
 * StartSound starts the Measure routine, which loops until EndRun stops it. A subclass reacts by
 * overriding LoudnessSorted and LoudnessIsZero. Both kinds of measurement share the _samples
 * buffer.
 */
#include "sights/music/LoudnessAudioControlBase.h"

#include "engine/audio/AudioSource.h"
#include "engine/maths/Lists.h"
#include "framework/shell/sound/SoundManager.h"
#include "sights/music/Loudness.h"

namespace {

constexpr float kSilence = 0.001f;

}  // namespace

void LoudnessAudioControlBase::OnStart() {
  if (audioClip) SetMinMaxLoudness();
  if (!sourceParent) sourceParent = transform;
  _player = SoundManager::Allocate(audioClip, true, is3D, sourceParent);
  if (!_player) return;
  _player->SetLoop(loop);
  if (isOn) StartSound();
}

// --- playing ---

void LoudnessAudioControlBase::StartSound() {
  if (!_player || !_player->Source()->clip) return;
  // A restart must drop the old Measure routine and the pending StopSound, which would otherwise
  // cut the new run short.
  EndRun();
  _player->Play();
  Started.Invoke();
  Start(Measure());
  if (!loop) Invoke(&LoudnessAudioControlBase::StopSound, _player->Source()->clip->Length());
  isOn = true;
}

void LoudnessAudioControlBase::StopSound() {
  if (_player) _player->Stop();
  EndRun();
  isOn = false;
  Stopped.Invoke();
  OnSoundStop();
}

void LoudnessAudioControlBase::EndRun() {
  CancelInvokes();
  StopRoutines();
}

void LoudnessAudioControlBase::SetAudioClip(AudioClip* clip) {
  audioClip = clip;
  if (_player) _player->Source()->clip = clip;
  SetMinMaxLoudness();
}

// --- measuring ---

float LoudnessAudioControlBase::GetLoudness(int timeSample) {
  _samples.resize(CONST_sampleDataLength);
  return LoudnessOf(audioClip, timeSample, _samples);
}

float LoudnessAudioControlBase::GetLoudness() {
  return _player ? GetLoudness(_player->Source()->SamplePosition()) : 0;
}

// Whole blocks only: 5000 samples make 4 blocks, and the last 904 are not measured. Without a
// block the limits stay at 100 and -100, so each interval ends below its start and no loudness
// fits.
void LoudnessAudioControlBase::SetMinMaxLoudness() {
  minLoudness = 100;
  maxLoudness = -100;
  const int blocks = audioClip ? audioClip->samples / CONST_sampleDataLength : 0;
  for (int i = 0; i < blocks; ++i) {
    const float loudness = GetLoudness(i * CONST_sampleDataLength);
    minLoudness = std::min(minLoudness, loudness);
    maxLoudness = std::max(maxLoudness, loudness);
  }
  CalculateIntervals();
}

// A range of 0.1 to 0.5 in four intervals gives a height of 0.1 and the limits 0.1 to 0.2, 0.2 to
// 0.3 and so on.
void LoudnessAudioControlBase::CalculateIntervals() {
  const float height = (maxLoudness - minLoudness) / float(loudnessIntervals.size());
  float lower = minLoudness;
  for (LoudnessInterval& interval : loudnessIntervals) {
    interval.intervalLimit = {lower, lower + height};
    lower += height;
  }
}

Routine LoudnessAudioControlBase::Measure() {
  while (true) {
    co_await Seconds{coolDown};
    SortLoudnessToInterval(GetLoudness());
  }
}

void LoudnessAudioControlBase::SortLoudnessToInterval(float loudness) {
  if (loudness < kSilence) return LoudnessIsZero();
  for (int i = 0; i < Count(loudnessIntervals); ++i) {
    const Vector2 limit = loudnessIntervals[i].intervalLimit;
    // Both limits are excluded, so a value right on one of them, or outside the measured range,
    // reaches no interval.
    if (loudness <= limit.x || loudness >= limit.y) continue;
    OnLoudnessReachedInterval(i);
    LoudnessSorted(i);
  }
}

void LoudnessAudioControlBase::LoudnessSorted(int index) {
  loudnessIntervals[index].LoudnessReachedInterval.Invoke();
}

void LoudnessAudioControlBase::LoudnessIsZero() { SilentSound.Invoke(); }
