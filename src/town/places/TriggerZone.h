#pragma once

#include "framework/events/FrameworkEvent.h"
#include "framework/identity/KeyTag.h"

class Draggable;

// A wind, a geyser: it pushes the things that come into it, except those that something holds.
class TriggerZone : public Component {
 public:
  enum class TriggerType { Stay = 0, Enter = 1 };  // all the time, or once

  float forceX = 5;
  float forceY = 0;
  TriggerType triggerType = TriggerType::Stay;
  std::vector<Ref<KeyTag>> draggablesToIgnore;        // kinds of things that are too heavy
  FrameworkEventTransform triggerEnter, triggerStay;  // with whatever comes, pushed or not

  void SetXForce(float force) { forceX = force; }
  void SetYForce(float force) { forceY = force; }

 private:
  void OnTriggerEnter(const ContactReport& contact) override;
  void OnTriggerStay(const ContactReport& contact) override { Meet(contact, TriggerType::Stay); }
  void Meet(const ContactReport& contact, TriggerType type);
  bool ShouldIgnoreDraggable(const Draggable* item) const;
};
