#pragma once

#include <climits>
#include <optional>

#include "engine/objects/Event.h"
#include "engine/objects/Routine.h"

class AudioClip;
class AudioSource;

// Plays one sound of the game, with fades, and tells when it begins and ends. The SoundManager hands them
// out.
class AudioController : public Component {
 public:
  enum class RolloffMode { Custom = 0, Logarithmic = 1, Linear = 2 };

  bool DestroyWhenFinished = false;  // with its object
  Ref<AudioSource> source;           // see Source
  bool canBeUsed = true;             // saves have it; nothing asks for it

  Event<AudioController*> OnSoundStart;
  Event<AudioController*> OnSoundEnd;  // after the length of the clip, also of one that goes on in a loop
  RUNTIME int PlayID = INT_MIN;        // another number at each play, of all sounds

  // None of these does anything without a clip.
  void Play() { Play(0.0f); }
  void Play(float delay);  // seconds
  void Play(AudioClip* clip, float delay);
  void Stop();
  // Up to full volume from the present one, and down from there to the end of the sound.
  void FadeIn(float duration);
  void FadeOut(float duration);
  bool IsPlaying() const;

  AudioSource* Source();  // on the same object
  float Volume() const;
  void SetVolume(float volume);  // limited to 0 to 1
  void SetLoop(bool loop);
  void SetPitch(float pitch);
  void Set3D(float value);  // 0 is heard everywhere, 1 comes from the object
  // Units, up to 500. Anything else stands for 1 and 500.
  void SetMinDistance(float distance);
  void SetMaxDistance(float distance);
  void SetSpread(float spread);  // 1 is all around, anything beyond is a point
  void SetRolloff(RolloffMode rolloff);
  void SetParent(Transform* parent);  // moves along with it from now on

 private:
  void OnCreate() override { Source(); }
  void OnDisable() override { EndFade(); }

  Routine Fade(float volume, float duration);
  void EndFade();
  void TellEnd() { OnSoundEnd(this); }
  void DestroyFinished();

  RoutineHandle _fade;
  std::optional<float> _volumeBefore;  // it faded out
};
