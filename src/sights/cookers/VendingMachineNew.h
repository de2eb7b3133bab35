#pragma once

#include "engine/tween/Ease.h"
#include "framework/interaction/Clickable.h"

class Socket;
class SocketHandlerBase;

// What a VendingMachineNew sells.
struct VendingItem {
  Ref<SceneObject> itemSample;  // stands in the machine; each sale drops a copy of it
  Ref<Clickable> clickable;
  int amount = 5;
  int cost = 10;
  Ref<AudioClip> dropSound;
  bool refill = false;  // it is sold out, and more will come
  FrameworkEvent onOutOfItems, onItemRefill;
  FrameworkEvent onCanBuyItem, onCantBuyItem;  // after each coin and each sale
};

// Counts the coins that it gets, and sells as long as they last. Now and then it spits one out again.
class VendingMachineNew : public Component {
 public:
  static constexpr int maxCredit = 200;
  static constexpr float respawnTime = 30;  // seconds until what is sold out comes back

  std::vector<VendingItem> items;
  float itemFallSpeed = 3;  // units per second
  Ease dropItemEase = Ease::InFlash;
  Ref<AudioClip> workingSound;
  int moneyValue = 10;  // of a coin
  Ref<Socket> moneySocket;
  Ref<Socket> itemSocket;
  float socketMoveDuration = 0.5f;  // seconds: the slot draws each coin in, to the origin of its parent
  float rotateSocketElement = 0;    // degrees, for each coin
  Ease socketTransformExecuteEase = Ease::Linear;
  Ease socketTransformRevertEase = Ease::InBounce;
  float returnCashChance = 10;  // percent
  int machineCredit = 0;

  std::string MachineCredit() const { return std::to_string(machineCredit); }
  void SetReturnChance(float percent) { returnCashChance = percent; }
  void AddCredit(int val);
  void RemoveCredit(int val) { machineCredit -= val; }
  void GiveItem(INDEX_OF(items) int index);

 private:
  void OnStart() override;
  void Rest();
  void EnableButtons(bool enable);
  void TellWhatCanBeBought();

  void TakeCoin(SocketHandlerBase* coin);
  void CheckCoin();

  void Release(const VendingItem& product);
  void HandOver();
  void Refill(int index);

  Vector3 _slotHome;
  Ref<SceneObject> _spawnedItem;  // on its way
  Ref<AudioClip> _landing;        // and how it will sound
};
