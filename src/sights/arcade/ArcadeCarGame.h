#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/events/FrameworkEvent.h"

class CarBot;
class Socket;

// Cars come down the lanes of a screen as long as somebody sits before it, and the player's CarController
// gets out of their way. The last crash that is allowed ends the game, until somebody sits down anew.
class ArcadeCarGame : public Component {
 public:
  std::vector<Ref<CarBot>> automatedCarArray;
  std::vector<float> automatedCarXStartingPositions;  // of the lanes, as the cars' parent sees them
  float automatedCarYStartingPosition = 0;
  MAYBE Ref<Socket> characterSocket;
  Ref<SceneObject> screen;  // hidden while nobody plays
  int maxNumberOfCrashes = 3;
  bool isOn = false;
  FrameworkEvent onGameStart, onGameStop;

  void StartGame();
  void StopGame();
  void ResetGame();
  void ToggleGame() { isOn ? StopGame() : StartGame(); }
  void Crash();
  void ResetCrashedNumber() { _crashes = 0; }
  void StopGeneratingNewCars() { CancelInvoke(&ArcadeCarGame::GenerateRandomCars); }
  void ResetAutomatedCars();
  void DiscardCharactersOnGameHide();

 private:
  void OnStart() override;
  void GoOn();
  void GenerateRandomCars();

  int _crashes = 0;
};
