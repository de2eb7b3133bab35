/*
 * Plays snoring for the first character in the socket, in rounds with silence between them. When
 * somebody comes or goes, ManageSounds cuts the round short and starts Snore afresh. Snore ends by
 * itself once Sleeper finds nobody.
 */
#include "sights/creatures/CharactersSnoring.h"

#include "engine/time/Random.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"

namespace {

constexpr float kSnoreSeconds = 5;  // and as long a silence after each

}  // namespace

void CharactersSnoring::OnStart() {
  _socket = Get<Socket>();
  if (!_socket) return;
  _socket->onReceivedHandlerBase += {this, &CharactersSnoring::ManageSounds};
  _socket->onRemovedHandlerBase += {this, &CharactersSnoring::ManageSounds};
  ManageSounds();  // somebody may have sat there when the room was left
}

void CharactersSnoring::ManageSounds() {
  _rounds.Stop();
  _sound.Stop();
  _rounds = Start(Snore());
}

Routine CharactersSnoring::Snore() {
  while (const auto* character = Sleeper()) {
    // A round with snoring lasts 10 seconds, one without only the 5 of silence.
    if (Random::Range(0, 2) == 1) {
      _sound.Play(ClipOf(character), this);
      co_await Seconds{kSnoreSeconds};
    }
    _sound.Stop();
    co_await Seconds{kSnoreSeconds};
  }
}

const CharacterController* CharactersSnoring::Sleeper() const {
  for (const SocketHandlerBase* guest : GuestsOf({_socket})) {
    if (const auto* character = guest->Get<CharacterController>()) return character;
  }
  return nullptr;
}

AudioClip* CharactersSnoring::ClipOf(const CharacterController* character) const {
  if (!character->characterData) return nullptr;
  // A baby girl gets babyClip, as this is asked before gender; femalesClip serves the other ages.
  if (character->Age() == CharacterAge::Baby) return babyClip;
  if (character->Gender() == CharacterGender::Female) return femalesClip;
  return character->Age() == CharacterAge::Adult ? adultMaleClip : malesClip;
}
