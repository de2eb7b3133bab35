#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/RawConditions.h"

// Lets things call each other by a word: one sends it, and whoever has a receiver for it at or below the
// target reacts. The sender then hears of each.
class ActionReaction : public ActionBase {
 public:
  struct Module {
    bool enabled = true;
    std::string key;                  // a receiver's only has to contain what was sent
    float delay = 0;                  // seconds, of a receiver
    RawConditions::Block conditions;  // of a receiver and who sends
    FrameworkEventTransform events;   // a sender's with who reacts, a receiver's with its own target
  };

  std::vector<Module> senders, receivers;

  // The parent is 1; 0 is the target itself. A strict check wants the receiver's key to the letter.
  virtual void SendReaction(SceneObject* to, std::string key, bool strictKeyCheck, int nthParent);
  virtual void SendReaction(Transform* to, std::string key, bool strictKeyCheck, int nthParent);
  // Whether it reacts.
  virtual bool ReceiveReaction(Transform* sender, std::string key, bool strictKeyCheck);

 private:
  Routine React(std::size_t receiver, float delay);
};
