/*
 * Runs a shooting game for two seats, each with its own half of the screen. A guest in either seat
 * starts it, and a repeating call then sends out a free UFO every two seconds. Sit points the
 * Watch of that side at the guest's hand, and the Watch calls Shoot, which fires if the hand holds
 * the right gun. Missed points add up until the limit stops the game and reports it as lost.
 */
#include "sights/arcade/ArcadeUFOGame.h"

#include "framework/actions/DataHolders.h"
#include "sights/arcade/ArcadeEvents.h"
#include "sights/arcade/Pool.h"
#include "sights/arcade/UFOBot.h"
#include "town/characters/CharacterController.h"

namespace {

constexpr float kBetweenUfos = 2;  // seconds

}  // namespace

void ArcadeUFOGame::OnStart() {
  for (const bool isLeft : {true, false}) {
    Seat(isLeft)->onReceivedHandlerBase +=
        {this, [=, this](const SocketHandlerBase* guest) { Sit(guest, isLeft); }};
  }
  GoOn();
}

// A game that ran when the child left goes on if somebody still plays.
void ArcadeUFOGame::GoOn() {
  // Has to be read before StopGame, which clears isOn.
  const bool wasOn = isOn;
  StopGame();
  if (!wasOn) return;
  for (const bool isLeft : {true, false}) {
    // The first guest found starts the game again through Sit, with no missed points. With both
    // seats empty it stays off.
    for (const SocketHandlerBase* guest : GuestsOf(*Seat(isLeft))) Sit(guest, isLeft);
  }
}

// --- players ---

void ArcadeUFOGame::Sit(const SocketHandlerBase* guest, bool isLeft) {
  // Whoever sits down second joins the running game, and the missed points stay as they are.
  if (!isOn) StartGame();
  auto* player = guest->object->GetBelow<CharacterController>();
  if (!player) return;
  const CharacterBase::SocketData& hands = player->socketData;
  (isLeft ? _leftHand : _rightHand).Over({isLeft ? hands.handLeft : hands.handRight});
  Shoot(isLeft);
}

// Once for each gun that comes into her hand, or that she brings along: nobody goes on shooting by herself.
void ArcadeUFOGame::Shoot(bool isLeft) {
  for (const Socket* hand : (isLeft ? _leftHand : _rightHand).Places()) {
    if (CharacterHasGunInHand(hand)) ShootUfos(isLeft);
  }
}

bool ArcadeUFOGame::CharacterHasGunInHand(const Socket* socketToSearch) const {
  if (!socketToSearch || socketToSearch->Count() == 0) return false;
  // The kind is looked up below the hand's socket, on what it holds. A thing without a
  // DataHolderKeyTag is no gun.
  auto* kind = socketToSearch->object->GetBelow<DataHolderKeyTag>();
  return kind && kind->ValueExists(gunUfoKeyTag);
}

void ArcadeUFOGame::ShootUfos(bool fromLeftPartofScreen) {
  for (UFOBot* ufo : ufoArray) {
    // One shot reaches every UFO that is under way in this half at that moment, and leaves the
    // parked ones alone.
    if (ufo->IsUsed && ufo->IsInLeftPart == fromLeftPartofScreen) ufo->ShootUfo();
  }
}

void ArcadeUFOGame::DiscardCharactersOnGameHide() {
  leftCharacterSocket->TryToRemoveAll(true, true);
  rightCharacterSocket->TryToRemoveAll(true, true);
}

// --- the game ---

void ArcadeUFOGame::StartGame() {
  isOn = true;
  // Keeps a repeated start from doubling the UFOs.
  StopRegerenatingUfos();
  Invoke(&ArcadeUFOGame::PlaceRandomUfosOnStartingPosition, 0, kBetweenUfos);
}

void ArcadeUFOGame::StopGame() {
  isOn = false;
  ResetGame();
}

void ArcadeUFOGame::ResetGame() {
  StopRegerenatingUfos();
  HildeAllUfos();
  ResetPoints();
}

void ArcadeUFOGame::HildeAllUfos() {
  for (UFOBot* ufo : ufoArray) ufo->Hide();
}

void ArcadeUFOGame::PlaceRandomUfosOnStartingPosition() {
  // When all are under way this turn passes without a new one.
  if (UFOBot* ufo = PickFree(ufoArray)) ufo->UfoStartMoving();
}

void ArcadeUFOGame::IncrementMissedPoints(int valueToIncrement) {
  _missedPoints += valueToIncrement;
  // The value may jump past the limit: with 10 allowed, 9 missed and 2 more make 11, which ends
  // the game too.
  if (_missedPoints < maxMissedPointsAllowed) return;
  StopGame();
  TellGameOver(this, 0);
}
