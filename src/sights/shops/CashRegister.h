#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/identity/GuidComponent.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Zone.h"
#include "town/components/SimpleSpawner.h"
#include "town/light/FlatLightReceiver.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
struct DraggableEventData;
struct ZoneEventData;

// Whatever a child moves over it is paid for: the till shows it with its price, springs open and prints a
// receipt.
class CashRegister : public Component {
 public:
  Ref<Transform> screens;  // its children: what shows while it waits, and what shows with a product
  Ref<Zone> zone;
  Ref<KeyTag> keyTag;                   // of all that the shop sells
  Ref<Transform> transformParent;       // where the product's picture goes
  float width = 0.45f, height = 0.37f;  // that the picture may have there
  GuidReference priceTextGUID;          // of a TextMesh
  Ref<SimpleSpawner> spawner;           // of receipts
  Ref<SceneObject> keyboardLightGo, drawerGo;
  MAYBE Ref<ActionAudioControl> beepSound, drawerSound;
  Ref<FlatLightReceiver> lightReceiver;  // of the screen
  MAYBE Ref<ParticleSystemEntity> psEntity;
  MAYBE Ref<SceneObject> newGo;  // the last product's picture

 private:
  void OnStart() override;
  void Scan(ZoneEventData*, DraggableEventData* event);
  void CanCheckAgain();
  void ReturnToNormal();

  void AddImageToScreen();
  void ScaleGoToFit(Transform* picture) const;
  void SetPrice();
  void ShowPrice(const std::string& price);
  void TakePayment();
  void ShowProduct(bool isShown);

  Ref<Draggable> draggable;     // that was moved over it last
  Ref<Draggable> oldDraggable;  // it does not count a second time before it has been away
};
