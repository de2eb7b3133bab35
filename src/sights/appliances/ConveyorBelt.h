#pragma once

#include "engine/drawing/SortingGroup.h"
#include "engine/tween/Tween.h"
#include "framework/events/FrameworkEvent.h"

class Draggable;
class Socket;
class SocketHandlerBase;

// Carries what lies in its socket from point to point, as long as it is on.
class ConveyorBelt : public Component {
 public:
  // What happens to a thing at a point: it goes on, waits for the next start, falls off, or goes to the exit.
  enum class ConveyorEndBehaviour { CONTINUE = 0, STOP = 1, DROP = 2, RECEIVE = 3 };

  class MovementPoint {
   public:
    Ref<Transform> transform;
    int sortingIndex = 0;              // of what comes there
    Ease movementEase = Ease::Linear;  // on the way there
    ConveyorEndBehaviour conveyorEndBehaviour = ConveyorEndBehaviour::CONTINUE;
    FrameworkEventTransform onDraggableReachPoint;
  };

  class ConveyorElement {
   public:
    bool isMoving = false;
    MAYBE Ref<Draggable> draggable;
    int nextIndex = -1, previousIndex = -1;  // the points at the ends of its leg
    Vector2 initialPosition;
    MAYBE Ref<SortingGroup> sortingGroup;
    RUNTIME TweenHandle way;
  };

  std::vector<MovementPoint> movementPoints;
  float speed = 0;  // world units per second
  MAYBE Ref<Socket> itemsSocket;
  MAYBE Ref<Socket> exitSocket;
  bool isReversed = false;
  bool isFirstStart = true;
  bool isOn = false;
  std::vector<ConveyorElement> conveyorElements, startConveyorElements;  // now, and when the room was new
  FrameworkEvent onConveyorOn, onConveyorOff;

  void ToggleConveyour();
  void ConveyorSwitchController();
  void StartConveyorMovement();
  void StopConveyorMovement();
  void ToggleDirection();
  void ConveyorMoveLeft();
  void ConveyorMoveRight();
  void ResetConveyourElements();

 private:
  void OnStart() override;
  void Halt();
  void GoOn();
  void Receive(SocketHandlerBase* item);
  void Join(Draggable* item);
  void Add(Draggable* item);
  void Remove(SocketHandlerBase* item);

  ConveyorElement* ElementOf(const Draggable* item);
  bool CanMove() const;
  void PutOnWay(ConveyorElement& element);
  void Move(ConveyorElement& element);
  void Arrive(const Ref<Draggable>& item);
  void TakeOff(Draggable* item, bool toExit);
  void UpdateOrder();

 public:
  // Kept for files.
  KEPT_BEFORE(isReversed) Vector3 offsetAfterReset;
};
