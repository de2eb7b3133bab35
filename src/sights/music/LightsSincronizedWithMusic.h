#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Routine.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/interaction/Clickable.h"

// A music box with lamps that change their colours as it gets louder. Three taps play three tunes, and the
// fourth one ends it.
class LightsSincronizedWithMusic : public Component {
 public:
  int sampleDataLength = 1024;  // values in each measurement
  float waitTime = 0;           // seconds between two
  float speedMultiplyer = 0;    // of the loudness: lamps change above 4
  Ref<Clickable> musicClickable;
  std::vector<Ref<AudioClip>> musics;
  MAYBE Ref<AudioSource> source;
  std::vector<Ref<SpriteRenderer>> lights;
  std::vector<Color> colors;
  std::vector<Ref<ParticleSystem>> particles;

  void ModifySpeedMultiplyer(int speedMultiplyerNew) { speedMultiplyer = float(speedMultiplyerNew); }
  int ReturnMusicIndex();  // that of the next tune, which is now the present one
  void Execute();

 private:
  void OnStart() override;
  void ChooseSong();
  void SwitchOff();
  void Rest() { SetOn(false); }  // the tune goes on meanwhile
  void GoOn() { SetOn(_clickCounter > 0); }
  void SetOn(bool isOn);
  Routine FollowMusic();
  void ChangeColor(int color);

  int _musicIndex = 0;
  int _clickCounter = 0;  // taps since it was off
  std::vector<float> _samples;
  RoutineHandle _following;

 public:
  // Kept for files.
  KEPT_BEFORE(musicClickable) float lifetimeMultiplyer = 0;
};
