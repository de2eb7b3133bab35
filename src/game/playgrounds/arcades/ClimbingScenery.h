#pragma once

#include "engine/tween/Tweens.h"
#include "framework/actions/DataHolders.h"

// What the climber passes comes down step by step. Each slot has a DataHolderInt that counts its steps: after
// the last one it is back at the top, and `renew` gets it.
template <class Renew>
void ComeDown(std::span<const Ref<DataHolderInt>> slots, int lastStep, float top, float step, float seconds,
              Renew&& renew) {
  for (DataHolderInt* slot : slots) {
    if (!slot || slot->values.empty()) continue;
    Tweens::Kill(slot->transform, true);  // ends the step before, which may still lack a frame
    int& steps = slot->values.front();
    if (steps > lastStep) {
      steps = 0;
      slot->transform->SetLocalPosition({slot->transform->LocalPosition().x, top, 0});
      renew(*slot);
    }
    ++steps;
    Tweens::MoveY(slot->transform, slot->transform->Position().y - step, seconds);
  }
}

// For slots that are listed by another component of theirs.
template <class Slots>
std::vector<Ref<DataHolderInt>> CountersOf(const Slots& slots) {
  std::vector<Ref<DataHolderInt>> counters;
  for (const auto& slot : slots) {
    counters.emplace_back(slot->template Get<DataHolderInt>());
  }
  return counters;
}
