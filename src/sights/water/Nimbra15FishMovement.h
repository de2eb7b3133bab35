#pragma once

#include "engine/objects/Routine.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/tween/Tween.h"
#include "framework/input/IInput.h"
#include "framework/interaction/SocketHandlerBase.h"

class Nimbra15FishHandler;
class Socket;

// A pond in which fish swim by themselves, each for ever from place to place. What is put into its socket
// joins them if the keeper says so, and what is taken out is a thing like any other.
class Nimbra15FishMovement : public Component {
 public:
  struct IndividualFishes {
    Ref<Transform> transform;
    bool isMoving = false;
    MAYBE Ref<Collider2D> fishCollider;
    bool initialized = false;

    RUNTIME bool isCalled = false;         // on its way to a hook
    RUNTIME bool toggleDirection = false;  // to the right or the top, where it swims to and fro
    TweenHandle tween;
  };

  std::vector<IndividualFishes> individualFishes;
  Ref<Transform> fishesParent;  // what holds them, mostly a socket
  MAYBE Ref<BoxCollider2D> waterCollider;
  Vector2 speedInterval{1, 2};  // units a second
  bool disableDraggableOnReceive = true;
  bool scaleDown = false;
  Vector2 scaleValue = Vector2::kOne;
  bool moveOnX = true;
  bool moveOnY = false;
  bool moveOnStart = true;
  bool flipOnTap = false;

  void FishGoTo(Transform* fishTransform, Vector2 position);
  bool IsCalled(const Transform* fishTransform) const;
  // The nearest place at which all of a fish is in the water, whichever way it looks.
  Vector2 Inside(Vector2 place, const Collider2D* fish) const;

  void ToggleMovementForAll(bool start);
  void ToggleMovementIndividual(Transform* fishTransform, bool start);
  void ToggleAllDraggables(bool enable, bool toggleOnlyDraggableComponent);

 private:
  using Fish = IndividualFishes;

  void OnStart() override;
  void OnDestroy() override;
  Fish* Find(const Transform* fishTransform);

  void InitFish(Fish& fish);
  void ListenToTaps(const Fish& fish, bool listen);
  void SocketOnReceiveFish(SocketHandlerBase* handler);
  Routine PrepareNewFish(Ref<Transform> fishTransform);
  void SocketOnRemovedFish(SocketHandlerBase* handler) { LetGo(handler->transform); }
  void LetGoOfTaken(Socket* other);
  void LetGo(Transform* fishTransform);

  void StartAll() { ToggleMovementForAll(true); }
  void Toggle(Fish& fish, bool start);
  void SwimOn(Fish& fish);
  void SwimTo(Fish& fish, Vector2 place);
  Vector2 NextPlace(Fish& fish) const;
  void ScareFish(UpInputData inputData);

  Ref<Nimbra15FishHandler> _keeper;
  Ref<Socket> _socket;
};
