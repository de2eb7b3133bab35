#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/identity/KeyTag.h"
#include "town/particles/ParticleSystemEntity.h"

// On the socket of a board: a bun that lies there gets something on it and a top, and is a burger to eat. The
// bun's DataHolderTransform has a template for each kind of filling, whose pictures it takes over; its
// FoodItem is off until then.
class BurgerMaking : public Component {
 public:
  Ref<Draggable> burgerBottomDraggable;
  Ref<Socket> socketDraggable;  // on the bun
  Ref<ParticleSystemEntity> psEntity;
  Ref<ActionAudioControl> burgerReadyAudioControl;
  Ref<KeyTag> topBreadKeyTag;
  Ref<SocketTag> socketTagToDisable;  // the board's: a burger does not come back to it
  Ref<Draggable> burgerTopDraggable;
  bool ignoreEvent = false;                // the board gets back what it has just made
  std::vector<Ref<Draggable>> draggables;  // saves have it: what is on the bun goes home at once

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* bun);
  void Lose(SocketHandlerBase* bun);
  void SetupBurger(bool receive);

  void ReceiveFilling(SocketHandlerBase* item);
  SceneObject* FindBurger(const SocketHandlerBase* filling) const;
  void MakeBurger(SceneObject* burger, SocketHandlerBase* filling);
};
