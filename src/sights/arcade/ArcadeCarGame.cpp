/*
 * Runs a car game for whoever sits in characterSocket: an arrival starts it, a removal stops it.
 * While it is on, a repeating call takes a free car, puts it at the start of a random lane and
 * lets it drive. Crash counts up to the limit, then stops the game and reports it as lost.
 * Stopping goes through ResetGame, which hides the screen, clears the crashes and parks the cars.
 */
#include "sights/arcade/ArcadeCarGame.h"

#include "framework/interaction/SocketGuests.h"
#include "sights/arcade/ArcadeEvents.h"
#include "sights/arcade/CarBot.h"
#include "sights/arcade/Pool.h"

namespace {

constexpr float kBetweenCars = 2;  // seconds

}  // namespace

void ArcadeCarGame::OnStart() {
  if (characterSocket) {
    characterSocket->onReceivedHandlerBase += {this, &ArcadeCarGame::StartGame};
    characterSocket->onRemovedHandlerBase += {this, &ArcadeCarGame::StopGame};
  }
  GoOn();
}

// Whoever played when the child left begins anew.
void ArcadeCarGame::GoOn() {
  // A game that was on but has no guest any more is stopped in full, onGameStop included.
  if (!isOn || GuestsOf({characterSocket}).empty()) return StopGame();
  ResetGame();
  StartGame();
}

void ArcadeCarGame::StartGame() {
  isOn = true;
  screen->SetActive(true);
  // Without this a second start in a running game would leave two series of cars.
  StopGeneratingNewCars();
  Invoke(&ArcadeCarGame::GenerateRandomCars, 0, kBetweenCars);
  onGameStart.Invoke();
}

void ArcadeCarGame::StopGame() {
  isOn = false;
  ResetGame();
  onGameStop.Invoke();
}

void ArcadeCarGame::ResetGame() {
  screen->SetActive(false);
  StopGeneratingNewCars();
  ResetCrashedNumber();
  ResetAutomatedCars();
}

void ArcadeCarGame::ResetAutomatedCars() {
  for (CarBot* car : automatedCarArray) {
    // Resetting comes first, because it kills the tween that would move the car away from its new
    // place.
    car->ResetCar();
    const Vector3 place = car->transform->LocalPosition();
    car->transform->SetLocalPosition({place.x, automatedCarYStartingPosition, place.z});
  }
}

void ArcadeCarGame::GenerateRandomCars() {
  CarBot* car = PickFree(automatedCarArray);
  const float* lane = Random::Pick(automatedCarXStartingPositions);
  // With no free car or no lane this turn is skipped; the next one comes two seconds later.
  if (!car || !lane) return;
  car->transform->SetLocalPosition({*lane, automatedCarYStartingPosition, 0});
  car->StartCar();
}

void ArcadeCarGame::Crash() {
  // With a limit of 3, the first two crashes only count and the third goes on to end the game.
  if (++_crashes != maxNumberOfCrashes) return;
  StopGame();
  // Told last, so listeners find the game already off and reset.
  TellGameOver(this, 0);
}

void ArcadeCarGame::DiscardCharactersOnGameHide() {
  if (characterSocket) characterSocket->TryToRemoveAll(true, true);
}
