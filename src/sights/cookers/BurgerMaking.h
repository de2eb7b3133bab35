#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/identity/KeyTag.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
class Socket;
class SocketHandlerBase;
class SocketTag;

// On the socket of a board: a bun that lies there gets something on it and a top, and is a burger to eat. The
// bun's DataHolderTransform has a template for each kind of filling, whose pictures it takes over; its
// FoodItem is off until then.
class BurgerMaking : public Component {
 public:
  MAYBE Ref<Draggable> burgerBottomDraggable;
  MAYBE Ref<Socket> socketDraggable;  // on the bun
  MAYBE Ref<ParticleSystemEntity> psEntity;
  MAYBE Ref<ActionAudioControl> burgerReadyAudioControl;
  Ref<KeyTag> topBreadKeyTag;
  Ref<SocketTag> socketTagToDisable;  // the board's: it takes no burger back
  MAYBE Ref<Draggable> burgerTopDraggable;
  bool ignoreEvent = false;                // the burger just made comes back to the board, and is no new bun
  std::vector<Ref<Draggable>> draggables;  // kept for files

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* bun);
  void Lose(SocketHandlerBase* bun);
  void SetupBurger(bool receive);

  void ReceiveFilling(SocketHandlerBase* item);
  SceneObject* FindBurger(const SocketHandlerBase* filling) const;
  void MakeBurger(SceneObject* burger, SocketHandlerBase* filling);
};
