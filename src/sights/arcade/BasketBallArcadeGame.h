#pragma once

#include "engine/text/TextMesh.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/actions/ActionSpriteSwap.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;

// For a coin every ball that falls through the hoop is a point, until the time is up. What counts them is a
// BasketballCollision2.
class BasketBallArcadeGame : public Component {
 public:
  int playTime = 0;  // seconds
  Ref<TextMesh> timerText, scoreText;
  Ref<Socket> coinSocket;
  Ref<ActionSpriteSwap> onOffScreen;
  MAYBE Ref<ActionAudioControl> gameOverSound;
  MAYBE Ref<ParticleSystemEntity> gameOverParticle;

  void StartGame();
  void ResetGame();
  void GameOver();
  void IncrementScore();
  void Triggered();  // a point, while a game runs

 private:
  void OnStart() override;
  void DecrementTimer();

  int _timeLeft = 0;  // seconds
  int _score = 0;
  bool _isPlaying = false;
};
