#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/interaction/Clickable.h"
#include "town/gifts/DailyGift.h"

class Socket;

// A toy that comes out of a chest: the lid opens, a bubble carries it up and pops, and it falls. It lies in
// the socket of its bubble, and the bubble in the chest.
class DailyGiftDraggableMermaid : public DailyGiftDraggable {
 public:
  Ref<AudioClip> bubbleBurst;

  void GiveGift() override;

 private:
  void OnStart() override;
  void Init();
  void OpenChest();
  void ReleaseBubble();
  void CloseChest();
  void SafeRelease();

  Ref<Socket> _socket;
  Ref<Transform> _bubble;
  Ref<Clickable> _chest;
  Ref<ActionBaseAnimator> _lid;
};
