#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"
#include "framework/utility/NotCopied.h"
#include "town/kitchen/LiquidItem.h"

class Socket;
class SocketHandlerBase;

// A machine whose taps fill the cups that stand below them. Without a cup a tap runs for a while.
class LiquidPouringMachine : public Component {
 public:
  class JuiceTap {
   public:
    MAYBE Ref<Clickable> clickable;
    Ref<Socket> socket;
    Ref<ParticleSystemEntity> particleSystem;
    Color color;
    bool isOn = false;
    Ref<AudioClip> withoutCupPouringSound, withCupPouringSound;
    FrameworkEvent BeginPouring, EndPouring;
    MAYBE Ref<LiquidPouringMachine> owner;

    Event<JuiceTap*> OnBeginPouring, OnEndPouring;

    void TogglePouring() { owner->ToggleTap(*this); }

   private:
    friend LiquidPouringMachine;
    struct Running {
      RoutineHandle work, filling;
      LoopedSound sound;
      LentStream stream;
    };
    NotCopied<Running> _running;

   public:
    // Kept for files.
    KEPT_BEFORE(BeginPouring) MAYBE Ref<AudioController> soundAC;
  };

  std::vector<JuiceTap> juiceTaps;
  float fillingSpeed = 0;  // units per second
  float workDuration = 5;  // seconds

  void StartTap(JuiceTap& tap);
  void StopTap(JuiceTap& tap);
  void ToggleTap(JuiceTap& tap) { tap.isOn ? StopTap(tap) : StartTap(tap); }

  void StartTap(INDEX_OF(juiceTaps) int index);
  void StopTap(INDEX_OF(juiceTaps) int index);
  void StartAllTaps();
  void StopAllTaps();

  void SetJuiceTapColor(INDEX_OF(juiceTaps) int index, Color newColor);
  void SetEveryJuiceTapColor(Color newColor);  // of the streams alone: the juice stays as it is

 private:
  void OnStart() override;
  void OnDestroy() override;
  void TakeStreamsBack();
  void PlayOn();

  JuiceTap* Tap(int index);  // nullptr, with a word in the log, when there is none
  Routine Work(JuiceTap* tap);
  void RunInto(JuiceTap& tap);
  Routine FillCup(JuiceTap* tap, Ref<LiquidItem> cup);
  void Receive(JuiceTap& tap, const SocketHandlerBase* item);
  void Lose(JuiceTap& tap);
  void PlaySound(JuiceTap& tap);
};
