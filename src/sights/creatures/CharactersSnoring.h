#pragma once

#include "framework/shell/sound/LoopedSound.h"
#include "town/characters/CharacterController.h"

class Socket;

// Who sits in this socket dozes off now and then.
class CharactersSnoring : public Component {
 public:
  Ref<AudioClip> adultMaleClip, malesClip, femalesClip, babyClip;

 private:
  void OnStart() override;
  void ManageSounds();  // one round after the other, as long as somebody is there
  Routine Snore();
  const CharacterController* Sleeper() const;  // the first who is there
  AudioClip* ClipOf(const CharacterController* character) const;

  Ref<Socket> _socket;
  RoutineHandle _rounds;
  LoopedSound _sound;
};
