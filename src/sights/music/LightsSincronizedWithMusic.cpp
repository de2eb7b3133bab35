/*
 * Taps on a clickable step through the tunes, and while one plays, a routine measures its loudness
 * and recolours the lamps. ChooseSong counts the taps in _clickCounter, which also tells GoOn
 * whether to light up again after a save. Execute starts the source first and FollowMusic second,
 * because that routine ends as soon as it finds the source not playing.
 */
#include "sights/music/LightsSincronizedWithMusic.h"

#include "engine/maths/Lists.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/SpriteColor.h"
#include "sights/music/Loudness.h"

namespace {

constexpr int kTapsUntilOff = 4;
constexpr float kLoudEnough = 4;  // multiplied loudness above which lamps change

}  // namespace

void LightsSincronizedWithMusic::OnStart() {
  musicClickable->onPointerTap += {this, &LightsSincronizedWithMusic::ChooseSong};
  BeforeSave({this, &LightsSincronizedWithMusic::Rest}, {this, &LightsSincronizedWithMusic::GoOn});
  SwitchOff();  // it may have been saved while it played
}

void LightsSincronizedWithMusic::ChooseSong() {
  if (musics.empty()) return;
  if (_clickCounter++ == 0) SetOn(true);
  if (_clickCounter == kTapsUntilOff) return SwitchOff();
  ReturnMusicIndex();
  if (source) source->clip = musics[_musicIndex];
  Execute();
}

void LightsSincronizedWithMusic::SwitchOff() {
  _clickCounter = 0;
  SetOn(false);
  if (source) source->clip = nullptr;
}

void LightsSincronizedWithMusic::SetOn(bool isOn) {
  for (ParticleSystem* effect : particles) {
    isOn ? effect->Play() : effect->Stop();
  }
  for (SpriteRenderer* lamp : Existing(lights)) lamp->object->SetActive(isOn);
}

// The index moves before it is used, and SwitchOff leaves it alone: three tunes play as 1, 2, 0,
// and the next round goes on from there.
int LightsSincronizedWithMusic::ReturnMusicIndex() {
  if (++_musicIndex >= Count(musics)) _musicIndex = 0;
  return _musicIndex;
}

void LightsSincronizedWithMusic::Execute() {
  if (!source) return;
  _samples.resize(std::size_t(std::max(sampleDataLength, 0)));
  source->Play();
  // Without this a second tap would leave two routines colouring the same lamps.
  _following.Stop();
  _following = Start(FollowMusic());
}

Routine LightsSincronizedWithMusic::FollowMusic() {
  while (source->IsPlaying()) {
    co_await Seconds{waitTime};
    const float loudness = LoudnessOf(source->clip, source->SamplePosition(), _samples) * speedMultiplyer;
    const int step = int(loudness);
    // Loudness 6.7 with ten colours gives step 6 and colour 3; a step of ten or more falls back to
    // colour 0.
    if (loudness > kLoudEnough) ChangeColor(step < Count(colors) ? step - 3 : 0);
  }
}

// Lamps take this colour and the next one by turns.
void LightsSincronizedWithMusic::ChangeColor(int color) {
  const int count = Count(colors);
  if (count == 0) return;
  for (std::size_t i = 0; i < lights.size(); ++i) {
    const int offset = int(i % 2);
    // With a single colour the second lamp gets -1 + 1 = 0, and the lamp after it turns the
    // negative value back into 0.
    if (color < 0 || color + offset >= count) color = -offset;
    if (lights[i]) SetSpriteColor(lights[i], colors[color + offset]);
  }
}
