#include "game/puzzles/frame/MiniGameManager.h"

#include "framework/rooms/RecordEntries.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"
#include "game/puzzles/frame/MenuMiniGames.h"

void MiniGameManager::HandleAwake(ManagerRunner*) {
  auto* rooms = Find<RoomManager>();
  if (!rooms) return;
  rooms->OnRoomLoaded += {this, &MiniGameManager::BeginInRoom};
}

// --- what the player has ---

const std::vector<MiniGameButtonData::Data>& MiniGameManager::Games() const {
  static const std::vector<MiniGameButtonData::Data> kNone;
  return miniGamesMenu ? miniGamesMenu->miniGameButtonData->MiniData : kNone;
}

MiniGameManager::ButtonStates MiniGameManager::State(int game) const {
  const auto* data = At(Games(), game);
  const auto& states = Find<SaveManager>()->freemiumFeatureJsonData.miniGameLockState;
  return ButtonStates(EntryAt(states, game, data ? data->activeState : 0));
}

void MiniGameManager::SetState(int game, ButtonStates state) {
  auto* saves = Find<SaveManager>();
  SetEntryAt(saves->freemiumFeatureJsonData.miniGameLockState, game, int(state),
             [this](int i) { return int(State(i)); });
  saves->SaveFreemiumFeatureJson();
}

bool MiniGameManager::HasGame(ButtonStates state) const {
  for (int i = 0; i < Count(Games()); ++i) {
    if (State(i) == state) return true;
  }
  return false;
}

void MiniGameManager::SetStates(const MiniGameDataBase* game, ButtonStates state) {
  const auto& games = Games();
  for (int i = 0; i < Count(games); ++i) {
    if (games[i].miniGameData == game) SetState(i, state);
  }
}

void MiniGameManager::UnlockMiniGame(const MiniGameDataBase* game) { SetStates(game, ButtonStates::CLAIMED); }

// --- the way there and back ---

const MiniGameData* MiniGameManager::CurrentGame() const {
  return static_cast<const MiniGameData*>(CurrentMiniGameData.Get());
}

void MiniGameManager::OpenMiniGame(int game) {
  MiniGameData* data = Games()[game].miniGameData;
  const bool isLeaving = Find<RoomManager>()->SaveUnloadAndGoToRoom(data->room, RoomManager::kOwnStart);
  if (isLeaving) CurrentMiniGameData = data;  // a child who has to stay may be playing another one
}

void MiniGameManager::GoBackToLastRoom() { Find<RoomManager>()->SaveUnloadAndGoBack(); }

void MiniGameManager::BeginInRoom(Room* room) {
  if (miniGamesMenu) miniGamesMenu->object->SetActive(room->IsInhabited());
  if (room->IsInhabited()) {
    CurrentMiniGameData = nullptr;
    if (HasGame(ButtonStates::CLAIMED)) miniGamesMenu->OpenMenu();
  } else if (CurrentGame() && room == CurrentGame()->room) {
    // Not in OpenMiniGame: the way to another room may still have failed.
    SetStates(CurrentGame(), ButtonStates::USED);
    _analytics.InvokeCustomEvent("minigame_started",
                                 {{"minigame_name", CurrentGame()->name}, {"opening_source", "menu"}});
  }
}

int MiniGameManager::GetCurrentMiniGameProgress() const {
  return Find<SaveManager>()->GetMiniGameProgress(CurrentGame()->miniGameTemplate->name);
}

void MiniGameManager::SaveCurrentMiniGameProgress(int progress) {
  Find<SaveManager>()->SaveMiniGameProgress(CurrentGame()->miniGameTemplate->name, progress);
}
