#pragma once

#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/controls/Image.h"
#include "engine/controls/Pointer.h"
#include "engine/objects/Task.h"
#include "engine/particles/ParticleSystem.h"
#include "framework/shell/sound/AudioController.h"
#include "town/menus/BaseMenuItem.h"

// The arrow that turns round once while the button below it is held.
class MenuResetButton : public Component {
 public:
  float duration = 0;  // seconds

  void BeginPress();
  void EndPress();

 private:
  Transform* Arrow() const { return transform->Child(0); }
};

// Held for a while it begins the whole town anew, in all games of the family. The first press asks for a
// grown-up, and so does one that comes long after the answer. A ring fills meanwhile; whoever lets go before
// it is full changes nothing.
class MenuReset : public BaseMenuItem, public IPointerPress {
 public:
  Event<> OnResetBegin;
  Event<> OnResetInterrupted;  // it is at rest again, after a whole press too
  Event<> OnResetEnd;          // it was held long enough

  float holdLength = 3;      // seconds; these too if it is not above 0
  Ref<AudioClip> audioClip;  // while it is held
  float audioVolume = 1;
  MAYBE Ref<MenuResetButton> resetButton;

  void ResetAllRooms();
  Image* ProgressImage() const;  // the ring: the first picture below it, or nullptr

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent&) override { Release(); }

 private:
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override { Lock(); }
  void OnPause(bool) override { Lock(); }
  Task<> Ask();
  void Lock();
  void Release();

  Ref<Image> _resetProgressImage;
  Ref<AudioController> _audioController;
  float _currentResetProgress = 0;  // 0 to 1
  bool _isPressed = false;
  double _unlockedUntil = 0;  // in game time: as long as a grown-up is there
};
