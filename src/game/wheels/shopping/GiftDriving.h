#pragma once

#include "engine/controls/Pointer.h"
#include "engine/objects/EngineEvent.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/wheels/shopping/GiftDrivingMovements.h"

// The way to the gift store.
class GiftDrivingManager : public Component {
 public:
  void Close();  // back to where the child came from

 private:
  void OnStart() override;

  AnalyticsEventPipe _analytics;
};

// Speeds the drive up as long as it is held.
class GiftDrivingPedal : public Component, public IPointerPress {
 public:
  NOT_STORED Ref<GiftDrivingMovements> _movements;
  NOT_STORED float _pressedScale = 0.9f;
  NOT_STORED EngineEvent _onDown, _onUp;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;

 private:
  void ScaleTo(float size) const;
};

// Turns wheels with the speed of the drive beside it, and gives its room a gravity of its own.
class GiftDrivingEffects : public Component {
 public:
  NOT_STORED Vector2 _gravity{0, -9.81f};
  NOT_STORED int _positionIterations = 8;
  NOT_STORED std::vector<Ref<Transform>> _rotateTheseBySpeed;
  NOT_STORED float _rotateMultiplier = 1;  // degrees for each unit of the way

 private:
  void OnCreate() override;
  void OnUpdate() override;
  void OnDestroy() override;

  Ref<GiftDrivingMovements> _movements;
  Vector2 _oldGravity;
  int _oldPositionIterations = 0;
};
