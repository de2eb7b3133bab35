#pragma once

#include "engine/audio/AudioClip.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/identity/GuidComponent.h"
#include "framework/identity/ShareableTag.h"
#include "town/phone/AppStatusController.h"

// What a child gets on one of the seven days. It stands in its room from the start, and active, so that it is
// found there.
class DailyGiftBase : public GuidComponent {
 public:
  MAYBE Ref<AppStatusController> appStatusController;  // whose gift it is; none: of whichever game plays
  FrameworkEventTransform GiftReceived;
  bool notReceivedYet = true;

  virtual void GiveGift();
  bool IsGiftFromCurrentGame() const;
};

// A toy.
class DailyGiftDraggable : public DailyGiftBase {};

// A toy, with a Draggable, that is nowhere to be seen before its day, and then grows out of nothing.
class DailyGiftScalableDraggbale : public DailyGiftDraggable {
 public:
  Ref<AudioClip> audioClip;

  void GiveGift() override;

 private:
  void OnStart() override;
  void Grow();
};

// A look, for all things of the room that it suits.
class DailyGiftSkin : public DailyGiftBase {
 public:
  MAYBE Ref<SkinTag> skinTag;

  void CheckContent() const;
};
