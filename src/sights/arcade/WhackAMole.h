#pragma once

#include "engine/text/TextMesh.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "framework/actions/ActionTransform.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;

// For a coin moles pop up for a while, any of them at a time. Each tap on one is a point.
class WhackAMole : public Component {
 public:
  float timeBetweenMoles = 0.5f;  // seconds
  int playTime = 0;               // seconds
  Ref<ActionSpriteSwap> onOffScreen;
  std::vector<Ref<ActionTransform>> moleActionTransforms;  // executed, a mole pops up; it goes down by itself
  Ref<TextMesh> scoreText, timerText;
  Ref<Socket> coinSocket;
  MAYBE Ref<ActionAudioControl> endGameSound;
  MAYBE Ref<ParticleSystemEntity> endGameParticleTop, endGameParticleBot;

  void StartGame();
  void ResetGame(bool celebrates);
  void IncrementScore();
  void MoveRandomMoleUp();
  void DecrementTimer();

 private:
  void OnStart() override;
  void Rest() { ResetGame(false); }
  void StopClock();

  int _score = 0;
  int _timeLeft = 0;  // seconds
};
