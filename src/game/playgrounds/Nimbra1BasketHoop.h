#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/Collider2D.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// A ball that comes down onto it sinks through the net, and falls out below.
class Nimbra1BasketHoop : public Component {
 public:
  Ref<Socket> socket;     // a child, in the middle of the hoop
  float speed = 5;        // with 1 a ball sinks for a second
  std::string tagname;    // a part of what the DataHolderString of a ball says
  float offsetY = 0.15f;  // units that the foot of a ball may be below the hoop
  float offsetX = 0.3f;   // units that its middle may be beside that of the hoop

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  bool IsOverHoop(const Collider2D* ball) const;
  void Catch(SocketHandlerBase* ball);
  Routine Sink(Ref<SocketHandlerBase> ball);

  RoutineHandle _sinking;
};

// The rim beside it: a ball that hits it bounces off.
class Nimbra1BasketHoopBounce : public Component {
 public:
  enum class BasketHoopBounceTypes { ONLYLEFT = 0, ONLYRIGHT = 1, BOTH = 2 };

  Vector2 leftReflect, rightReflect;                             // units a second
  BasketHoopBounceTypes type = BasketHoopBounceTypes::ONLYLEFT;  // BOTH: to the side from which it came
  std::string tagname;                                           // all that a ball's DataHolderString says
  float offsetY = 0.15f, offsetX = 0.3f;                         // units by which a ball counts as larger

 private:
  void OnTriggerEnter(const ContactReport& contact) override;
  bool IsHitBy(const Draggable* ball) const;
};
