#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Ref.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Transform.h"

struct DraggableEventData;
struct ReceiveData;
class Socket;
class SocketHandlerBase;
class SocketTag;
struct ZoneEventData;

// A bag to be carried about: a tap opens and closes it, and while it is open it takes what fits. It may go
// into the bin as long as all that is in it may.
class Bag : public Component {
 public:
  // Which things lie on their side in it. Files store the numbers.
  enum class ForceVerticalItem { Never = 0, Always = 1, Dynamic = 2 };  // those that are wider than high

  ForceVerticalItem forceVerticalItems = ForceVerticalItem::Never;
  float shrinkFactor = 0;                                 // anything but 0 lets all things fit
  MAYBE std::vector<Ref<SocketTag>> socketTagsToDiscard;  // a bag in such a bag makes room
  bool autoCloseWhenMoved = false;
  bool hideItemsWhenClosed = false;
  MAYBE Ref<SceneObject> lidOpen, lidClosed;  // without the second one it is always open
  Ref<AudioClip> fullAudio, openSound, closeSound;

  bool IsOpen() const { return !lidClosed || !lidClosed->IsActive(); }
  virtual void OpenBag() { SetOpen(true); }
  virtual void CloseBag() { SetOpen(false); }

  bool CheckForSize(Vector2 socketBounds, Vector2 handlerBounds) const;
  void DoLocalJumpAnimation();  // all that is in it

 private:
  using Handler = SocketHandlerBase;

  void OnStart() override;
  void SetOpen(bool isOpen);
  void OpenOrClose() { IsOpen() ? CloseBag() : OpenBag(); }
  void Moved();

  bool ShouldReceive(Handler* item, ZoneEventData* place) const;
  void Dropped(ZoneEventData*, DraggableEventData* item);
  void Receiving(Handler* item, ReceiveData* data);
  void Received(Handler* item);
  void UpdateTrashPermission();

  bool ShouldTurn(Vector2 size) const;
  void PlaySound(AudioClip* clip) const;

  Ref<Socket> _socket;

 public:
  // Kept for files.
  KEPT_BEFORE(autoCloseWhenMoved) bool openAndCloseOnTap = false;  // every tap does
};
