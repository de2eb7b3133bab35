#include "framework/reactions/ActionReaction.h"

#include "framework/utility/TextExtensions.h"

void ActionReaction::SendReaction(SceneObject* to, std::string key, bool strictKeyCheck, int nthParent) {
  if (to) SendReaction(to->transform, std::move(key), strictKeyCheck, nthParent);
}

void ActionReaction::SendReaction(Transform* to, std::string key, bool strictKeyCheck, int nthParent) {
  if (!IsActiveAndEnabled() || !to) return;
  if (nthParent > 0) to = to->Above(nthParent);
  if (!to) return;
  std::vector<ActionReaction*> all;
  to->object->GetAllBelow(all);
  std::erase_if(
      all, [&](ActionReaction* asked) { return !asked->ReceiveReaction(transform, key, strictKeyCheck); });
  const std::vector<Ref<ActionReaction>> reacting(all.begin(), all.end());
  for (std::size_t i = 0; i < senders.size(); ++i) {
    for (const ActionReaction* one : reacting) {
      const bool isMeant = i < senders.size() && senders[i].enabled && senders[i].key == key;
      if (one && isMeant) senders[i].events.Invoke(one->transform);
    }
  }
}

bool ActionReaction::ReceiveReaction(Transform* sender, std::string key, bool strictKeyCheck) {
  if (!IsActiveAndEnabled() || !sender) return false;
  bool reacts = false;
  for (std::size_t i = 0; i < receivers.size(); ++i) {
    const Module& receiver = receivers[i];
    const bool isMeant = strictKeyCheck ? receiver.key == key : HasText(receiver.key, key);
    if (!receiver.enabled || !isMeant || !receiver.conditions.Check(object, sender->object)) continue;
    Start(React(i, receiver.delay));
    reacts = true;
  }
  return reacts;
}

Routine ActionReaction::React(std::size_t receiver, float delay) {
  co_await Seconds{delay};
  if (receiver < receivers.size()) receivers[receiver].events.Invoke(target);
}
