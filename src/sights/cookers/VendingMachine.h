#pragma once

#include "engine/tween/Tween.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"

class Socket;
class SocketHandlerBase;

// Sells one thing for each coin: the child pays, picks a slot, and its front item falls into the tray. Later
// a new one stands in its place.
class VendingMachine : public Component {
 public:
  struct MachineItems {
    std::string itemName;  // a note for designers
    Ref<Clickable> buttonClickable;
    std::vector<Ref<Transform>> items;  // the next one first
    Ref<SceneObject> itemTemplate;      // of those that come later
    Ref<Socket> socket;                 // for all that stands in the slot
    Ref<AudioClip> dropSound;
  };

  static constexpr float waitForInstantiate = 10;  // seconds until the slot is filled again

  std::vector<MachineItems> machineItems;
  Ref<Socket> endSocket;  // the tray
  Ref<Socket> coinSocket;
  std::vector<Ref<SceneObject>> sceneObjectsToEnableWhenOn;
  Vector2 itemFallEndPosition;       // in the world: first sideways, then down
  float itemsAnimationDuration = 0;  // seconds, for each of the two ways
  Vector2 coinEndPosition;           // in the world
  float coinAnimationDuration = 0;   // seconds
  MAYBE Ref<ActionAudioControl> pushItemAudioControl, deniedAudioControl;
  bool canInsertCoin = true;  // nobody has paid
  int machineItemIndex = 0;   // the slot that sold last
  MAYBE Ref<Transform> boughtItem;
  Vector2 itemDefaultPosition;  // where it stood
  MAYBE Ref<Transform> coinTransform;
  bool isAnimating = false;  // something is on its way to the tray

 private:
  struct Restock {
    int machineIndex;
    Vector2 defaultPosition;
  };

  void OnStart() override;
  void GoOn();
  void HandOutStrays();
  void PutInOrder();
  void Rest();

  void TakeCoin(SocketHandlerBase* coin);
  void SwallowCoin();

  void Choose(int index);
  void Sell(MachineItems& slot);
  void DropItem();
  void HandOver();

  void Refill(Restock restock);

  TweenHandle _coinTween, _itemTween;
};
