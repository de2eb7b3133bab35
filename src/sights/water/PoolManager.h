#pragma once

#include "framework/interaction/DraggableBase.h"
#include "sights/water/PoolSocket.h"

// The water of a pool. Who falls into it gets a ring of her own, as long as there are any.
class PoolManager : public Component {
 public:
  int maxAcceptedItems = 3;                // rings
  float fallDetectionSenzitivity = -0.5f;  // units a second: who falls more slowly only wades
  bool discardIfFull = false;              // the last one makes room
  Ref<SceneObject> socketHolder;           // a ring to copy
  std::vector<Ref<PoolSocket>> charactersHolders;

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void TryToAddDraggableToSocket(DraggableSocketHandler* draggableSocketHandler);
  Vector3 InWater(const PoolSocket* ring, const Vector3& place) const;
  PoolSocket* GetSocket(const DraggableSocketHandler* draggableSocketHandler);
  PoolSocket* CreateNewPoolHolder(const DraggableSocketHandler* draggableSocketHandler);
  void Empty(const PoolSocket* holder);
  void ForgetWhoLies(DraggableBase* draggable);

  int currentSortingOrder = 0;
  std::vector<Ref<DraggableBase>> _sinking;  // they had to make room
};
