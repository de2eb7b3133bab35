/*
 * Copies a card for each prize into a holder and keeps the copies until DestroyAll.
 */
#pragma once

#include "engine/objects/NamedCopy.h"
#include "game/progress/rewards/NotificationPopup.h"

// The cards on a reward screen, one for each prize.
class RUNTIME PrizeCards {
 public:
  NotificationPopup* Add(const NotificationPopup* original, Transform* holder, Sprite* icon) {
    _cards.push_back(NamedCopy(original, holder));
    _cards.back()->SetIcon(icon);
    return _cards.back();
  }
  void DestroyAll() {
    // Passes over cards that are already gone. The list is cleared afterwards, so All never hands
    // out the destroyed ones.
    for (const NotificationPopup* card : Existing(_cards)) Destroy(card->object);
    _cards.clear();
  }

  const std::vector<Ref<NotificationPopup>>& All() const { return _cards; }

 private:
  std::vector<Ref<NotificationPopup>> _cards;
};
