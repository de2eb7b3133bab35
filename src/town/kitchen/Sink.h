#pragma once

#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"
#include "town/kitchen/LiquidItem.h"

class Socket;
class SocketHandlerBase;

// A basin with a tap. The water fills what stands below the tap, then the basin, which is a LiquidItem on the
// same object and runs empty otherwise.
class Sink : public Component {
 public:
  static constexpr int kBeforeDish = -99;  // the stream is drawn right before what stands below the tap

  MAYBE Ref<Clickable> tapClickable;
  MAYBE Ref<Socket> dishSocket;
  int psDefaultSortingOrder = kBeforeDish;  // of the stream, when it runs into the basin
  MAYBE Ref<ParticleSystemEntity> psEntity;
  Color color;
  bool isOn = false;
  float sinkFillingSpeed = 0;  // units per second
  float dishFillingSpeed = 0;
  MAYBE Ref<LiquidItem> dishLiquidItem;
  Ref<AudioClip> withoutCupPouringSound, withCupPouringSound;
  FrameworkEvent BeginPouring, EndPouring;
  float startToEmptyDelay = 0;       // seconds
  float sinkEmptyingMultiplier = 1;  // how much faster it empties than it fills

  Event<> OnBeginPouring, OnEndPouring;

  void StartSink();
  void StopSink();

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override { _stream.End(); }
  void Rest();

  void TurnOnOrOff() { isOn ? StopSink() : StartSink(); }
  void Receive(const SocketHandlerBase* item);
  void Lose();
  void LendStream();
  void Run();
  Routine FillDish();
  void ChangeBasin(bool fills);
  Routine RunBasin(bool fills);

  Ref<LiquidItem> _selfLiquidItem;  // the basin
  LoopedSound _running;
  RoutineHandle _dish, _basin;
  LentStream _stream;
};
