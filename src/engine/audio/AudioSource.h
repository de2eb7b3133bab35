#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioMixerGroup.h"
#include "engine/audio/Speakers.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class AudioListener;

// Plays a sound where the object is, while the object is active. Settings may change while it plays.
class AudioSource : public Component {
 public:
  // How a sound gets quieter between the two distances. Files store the numbers.
  enum class Rolloff {
    Logarithmic = 0,  // half as loud at twice the distance, and never silent
    Linear = 1,       // down to nothing
    Custom = 2,
  };

  Ref<AudioClip> clip;  // another one ends the sound
  Ref<AudioMixerGroup> outputGroup;
  bool playOnStart = true;  // whenever it becomes active
  bool loop = false;
  bool mute = false;
  int priority = 128;  // from 0, the most important: when too many play, the others are not heard
  float volume = 1;    // 0 to 1
  float pitch = 1;     // 2 is twice as fast and an octave up
  float pan = 0;       // -1 is left, 1 is right

  float spatialBlend = 0;  // 0 is equally loud everywhere, 1 comes from the object
  float minDistance = 1;   // full volume up to here
  float maxDistance = 500;
  Rolloff rolloff = Rolloff::Logarithmic;
  NOT_STORED AnimationCurve customRolloff;  // volume from the listener, 0, to the maximum distance, 1
  float spread = 0;                         // degrees: 360 comes from all around
  float dopplerLevel = 1;

  // Rooms keep these; there are no such effects.
  float reverbZoneMix = 1;
  bool bypassEffects = false;
  bool bypassListenerEffects = false;
  bool bypassReverbZones = false;

  void Play();                    // from the start
  void PlayAfter(float seconds);  // of game time; it counts as playing at once
  void Stop();

  bool IsPlaying() const { return _playing && _playing == clip; }
  int SamplePosition() const;  // where in the clip it is

 private:
  friend class PlayingSources;

  void OnEnable() override;
  void OnPause(bool paused) override;
  void OnDisable() override { Stop(); }

  void Advance();
  void Listen(const AudioListener* listener);
  float VolumeAt(float distance) const;
  bool SoundsLike(const AudioSource& other) const;  // now
  void Sound();
  void Silence();

  Ref<AudioClip> _playing;
  double _position = 0;  // seconds in the clip; below 0 while it waits
  float _distance = -1;  // from the listener a frame ago
  SoundSettings _heard;
  int _voice = Speakers::kNoVoice;
};
