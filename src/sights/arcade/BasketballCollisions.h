#pragma once

#include <unordered_map>

#include "framework/actions/ActionAudioControl.h"
#include "sights/arcade/BasketBallArcadeGame.h"

class Draggable;

// What a basketball is: a thing whose DataHolderString says so.
bool IsBasketball(const SceneObject* object);

// Sounds when something bounces off it.
class BasketballCollision : public Component {
 public:
  MAYBE Ref<ActionAudioControl> actionAudioControl;
  bool detectTriggerCollision = false;  // also of what only passes

 private:
  void OnContactBegin(const ContactReport&) override { Sound(); }
  void OnTriggerEnter(const ContactReport&) override {
    if (detectTriggerCollision) Sound();
  }
  void Sound() const { Switch(actionAudioControl, true); }
};

// Below a hoop: each throw that passes is a point.
class BasketballCollision2 : public Component {
 public:
  float cooldownForBall = 0;  // seconds in which the same ball does not count again
  Ref<BasketBallArcadeGame> basketballArcadeGameScript;

 private:
  void OnTriggerEnter(const ContactReport& contact) override;

  std::unordered_map<Ref<Draggable>, double> _lastPasses;  // game time, also outside of games
};

// Where basketballs come to rest at once.
class ColliderSetBallVelocityZero : public Component {
 private:
  void OnContactBegin(const ContactReport& contact) override;
};
