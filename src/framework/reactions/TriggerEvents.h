#pragma once

#include "engine/objects/Event.h"
#include "engine/physics/ContactReport.h"
#include "engine/physics/Physics.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/RawConditions.h"

// Tells which things come into an area and leave it. What a child holds is nowhere: it comes in when it is
// put down.
//
// The area is the object's own triggers, or a circle or box that looks around itself a few times a second,
// which also finds what does not move.
class TriggerEvents : public Component {
 public:
  enum class TriggerType { Collider2D = 0, Raycast2D = 1 };
  enum class RaycastType { Circle = 0, Rectangle = 1 };
  class FrameworkEventGO : public FrameworkEventOf<SceneObject*> {};

  struct Module {
    bool enabled = true;
    RawConditions::Block conditions;  // of the thing, as the target
    FrameworkEventGO enterEvents, exitEvents;
    FrameworkEventTransform enterSendTarget, exitSendTarget;
    Event<SceneObject*> onEnter, onExit;

    void CheckContent() const { conditions.CheckWithoutSource(); }
  };

  TriggerType triggerType = TriggerType::Collider2D;
  RaycastType raycastType = RaycastType::Circle;
  LayerMask raycastMask;                // it looks around for things of these layers, whatever the type
  Vector2 raycastSize = Vector2::kOne;  // of the box; x is the radius of the circle
  float raycastCooldown = 0.1f;         // seconds
  Vector2 raycastOffset;                // from the object
  std::vector<Module> modules;

  void Clear() { _inside.clear(); }  // what is there comes in again
  void ActivateModule(INDEX_OF(modules) int index, bool active);
  void ToggleModule(INDEX_OF(modules) int index);

 private:
  struct Inside {
    Ref<SceneObject> object;
    std::vector<bool> modules;  // that have let it in
    bool isHere = true;
  };

  void OnTriggerEnter(const ContactReport& contact) override { TellContact(contact, true); }
  void OnTriggerExit(const ContactReport& contact) override { TellContact(contact, false); }
  void OnUpdate() override;

  void TellContact(const ContactReport& contact, bool enters);
  void LookAround();
  void Enter(SceneObject* thing);
  void Leave(const Inside& left);
  static void Tell(Module& module, SceneObject* thing, bool enters);

  double _nextLook = 0;
  std::vector<Inside> _inside;
};
