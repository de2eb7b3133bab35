#include "sights/music/DrumsController.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/SocketGuests.h"
#include "town/pets/Pet.h"

void DrumsController::OnStart() {
  auto* seat = Get<Socket>();
  if (!seat) return;
  seat->onReceivedHandlerBase += {this, &DrumsController::SocketReceive};
  seat->onRemovedHandlerBase += {this, &DrumsController::SocketRemove};
  GoOn();
}

// Somebody may have sat there when the child left.
void DrumsController::GoOn() {
  const std::vector<SocketHandlerBase*> guests = GuestsOf(*Get<Socket>());
  if (guests.empty()) return StopBehaviour();
  SocketReceive(guests.front());
}

void DrumsController::SocketReceive(SocketHandlerBase* item) {
  if (item->Get<Pet>()) return;
  characterController = object->GetBelow<CharacterController>();
  if (!characterController) return;
  handRight = characterController->socketData.handRight;
  handLeft = characterController->socketData.handLeft;
  _hands.Over({handRight, handLeft});
  CheckForDrumStick();
}

void DrumsController::SocketRemove(SocketHandlerBase* item) {
  if (item->Get<Pet>()) return;
  _hands.Over({});
  handRight = handLeft = nullptr;
  StopBehaviour();
}

// --- hands ---

bool DrumsController::IsInHand() const {
  return std::ranges::any_of(GuestsOf({handRight, handLeft}), [this](const SocketHandlerBase* item) {
    auto* kinds = item->Get<DataHolderKeyTag>();
    return kinds && kinds->ValueExists(keyTag);
  });
}

void DrumsController::HandEmptied() {
  if (!IsInHand()) StopBehaviour();
}

// --- music ---

void DrumsController::CheckForDrumStick() {
  auto* music = Get<ActionAudioControl>();
  if (!music || !IsInHand()) return;
  music->SetVolume(1, 0);
  TogglePs(true);
  OnMusicPlay.Invoke();
}

void DrumsController::StopBehaviour() {
  if (auto* music = Get<ActionAudioControl>()) music->SetVolume(0, 0);
  TogglePs(false);
  OnMusicStop.Invoke();
}

void DrumsController::TogglePs(bool play) {
  if (psEntity) psEntity->ChangeColorRecursive(play ? Color::kWhite : Color{0, 0, 0, 0});
}
