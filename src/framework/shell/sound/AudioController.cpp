/*
 * Drives the AudioSource on the same object through plays and fades. A play takes a number from a
 * count that the sounds of a game share, tells its start, and plans the news of its end from the
 * clip's length instead of watching the source. Fades are a routine that moves the volume frame by
 * frame. The volume from before a fade out is kept aside and put back when Stop or an inactive
 * object ends the fade.
 */
#include "framework/shell/sound/AudioController.h"

#include "engine/audio/AudioSource.h"
#include "engine/maths/Maths.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

constexpr float kDestroyDelay = 0.5f;  // seconds
constexpr float kMinDistance = 1;      // units
constexpr float kMaxDistance = 500;
constexpr float kSpreadDegrees = 360;

struct Plays {
  // The count is raised before it is read, so the first play gets INT_MIN + 2, and INT_MIN stays
  // with players that have not played yet.
  int count = INT_MIN + 1;
};
PerGame<Plays> plays;

bool IsDistance(float distance) { return distance > 0 && distance < kMaxDistance; }

}  // namespace

bool AudioController::IsPlaying() const { return source && source->IsPlaying(); }

float AudioController::Volume() const { return source ? source->volume : 0; }

AudioSource* AudioController::Source() {
  if (!source) {
    source = Get<AudioSource>();
    if (source) source->playOnStart = false;
  }
  return source;
}

// --- playing ---

void AudioController::Play(AudioClip* clip, float delay) {
  if (Source()) source->clip = clip;
  Play(delay);
}

void AudioController::Play(float delay) {
  if (!Source() || !source->clip) return;
  object->SetActive(true);
  PlayID = ++plays->count;
  source->PlayAfter(delay);
  OnSoundStart(this);
  const float length = source->clip->Length() + delay;
  // A clip of 2 seconds with a delay of 0.5 tells its end after 2.5 seconds and is looked at for
  // destruction after 3.
  Invoke(&AudioController::TellEnd, length);
  if (DestroyWhenFinished) Invoke(&AudioController::DestroyFinished, length + kDestroyDelay);
}

void AudioController::DestroyFinished() {
  if (!DestroyWhenFinished) return;
  if (!IsPlaying()) return Destroy(object);
  Invoke(&AudioController::DestroyFinished, kDestroyDelay);  // slow, or served again
}

void AudioController::Stop() {
  // Ahead of the test, so that a player already silent gets its volume back too.
  EndFade();
  if (!IsPlaying()) return;
  source->Stop();
  // A sound that is stopped raises no OnSoundEnd; whoever stops it has to tell that itself.
  CancelInvoke(&AudioController::TellEnd);
}

void AudioController::FadeIn(float duration) {
  if (!Source() || !source->clip) return;
  _fade.Stop();
  _volumeBefore.reset();
  if (!IsPlaying()) Play();
  _fade = Start(Fade(1, duration));
}

void AudioController::FadeOut(float duration) {
  if (!Source() || !source->clip) return;
  _fade.Stop();
  if (!IsPlaying()) Play();
  if (!IsPlaying()) return;  // it is put away
  // A second fade out, begun at 0.3 on the way down from 0.8, must still remember 0.8.
  if (!_volumeBefore) _volumeBefore = Volume();
  _fade = Start(Fade(0, duration));
}

Routine AudioController::Fade(float volume, float duration) {
  while (Volume() != volume) {
    // The duration is that of the whole range: from 0.5 to 0 with a duration of 2 takes 1 second.
    SetVolume(MoveTowards(Volume(), volume, Time::Frame() / duration));
    co_await NextFrame();
  }
  if (volume > 0) co_return;
  Stop();
  if (DestroyWhenFinished) Destroy(object);
}

void AudioController::EndFade() {
  _fade.Stop();
  if (_volumeBefore) SetVolume(*_volumeBefore);
  _volumeBefore.reset();
}

// --- settings ---

void AudioController::SetVolume(float volume) {
  if (Source()) source->volume = Clamp01(volume);
}

void AudioController::SetLoop(bool loop) {
  if (Source()) source->loop = loop;
}

void AudioController::SetPitch(float pitch) {
  if (Source()) source->pitch = pitch;
}

void AudioController::Set3D(float value) {
  if (Source()) source->spatialBlend = value;
}

void AudioController::SetMinDistance(float distance) {
  if (Source()) source->minDistance = IsDistance(distance) ? distance : kMinDistance;
}

void AudioController::SetMaxDistance(float distance) {
  if (Source()) source->maxDistance = IsDistance(distance) ? distance : kMaxDistance;
}

void AudioController::SetSpread(float spread) {
  // A spread of 0.25 gives 90 degrees; 0, less, or more than 1 gives 0.
  if (Source()) source->spread = spread > 0 && spread <= 1 ? spread * kSpreadDegrees : 0;
}

void AudioController::SetRolloff(RolloffMode rolloff) {
  if (!Source()) return;
  using enum AudioSource::Rolloff;
  source->rolloff = rolloff == RolloffMode::Linear        ? Linear
                    : rolloff == RolloffMode::Logarithmic ? Logarithmic
                                                          : Custom;
}

void AudioController::SetParent(Transform* parent) {
  if (!parent) return;
  transform->SetParent(parent, false);
  transform->SetLocalPosition({});
}
