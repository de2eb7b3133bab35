/*
 * Brings each socket into one of three states: hidden, switched off or growing. Its elements can
 * be used only after the growing is done.
 */
#include "game/wheels/gifts/GiftSockets.h"

#include "engine/tween/Tweens.h"
#include "framework/interaction/Socket.h"

namespace {

constexpr float kGiftGrowing = 0.5f;  // seconds, as the next one
constexpr float kBetweenGifts = 1;

}  // namespace

void ShowGifts(const std::vector<Ref<Socket>>& sockets, bool areEarned) {
  float delay = 0;
  for (Socket* socket : Existing(sockets)) {
    if (!areEarned) {
      socket->transform->SetLocalScale({});
    } else if (socket->Count() == 0) {
      socket->SetEnabled(false);
    } else {
      Tweens::Scale(socket->transform, 1, kGiftGrowing)->SetDelay(delay)->onComplete +=
          {socket, &Socket::EnableAllElements};
    }
    // Empty sockets take their turn too: if the second of three is empty, the others start after 0
    // and 2 seconds.
    delay += kBetweenGifts;
  }
}
