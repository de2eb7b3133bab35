/*
 * Plays the songs in turn and keeps the lamp lit from PlayNext until Stop.
 */
#include "SongBox.h"

#include "framework/utility/ListExtensions.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"

namespace {

constexpr float kHeardFrom = 5;  // world units
constexpr float kLaugh = 1.5f;   // seconds

}  // namespace

void SongBox::PlayNext() {
  const Ref<AudioClip>* song = At(songs, next);
  // With no song to play, the lamp stays as it is and nobody laughs.
  if (!song) return;
  // Three songs give 0, 1, 2, 0.
  next = Around(next + 1, songs.size());
  _song.Play(*song, this);
  lamp->SetActive(true);
  for (CharacterController* who : CharacterController::Near(transform->Position(), kHeardFrom)) {
    who->Face()->ShowEmotion(CharacterEmotionType::Laugh, kLaugh);
  }
}

void SongBox::Stop() {
  _song.Stop();
  lamp->SetActive(false);
}
