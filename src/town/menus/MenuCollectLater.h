#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/Pointer.h"
#include "engine/tween/TweenSequence.h"
#include "town/menus/BaseMenuItem.h"

// A present that waits: it hops now and then until a child taps it, which opens the window of the day again.
class MenuCollectLater : public BaseMenuItem, public IPointerPress {
 public:
  Ref<AudioClip> giftPointerUpSound;

  RUNTIME bool WasShown = false;  // there is a present, wherever the button is hidden meanwhile

  void Show() override;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;

 private:
  void OnStart() override;
  void EndWaiting();
  void HideBehindStrip();
  void ComeBack();
  void StartRepeatingJump();
  void Rest();

  TweenHandle _sequence;
  bool _hiddenByMenuCharacter = false;
};
