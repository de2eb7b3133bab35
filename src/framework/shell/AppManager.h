/*
 * Passes questions and requests about other games on to GamesData, and keeps nothing of its own
 * but the reference to it. HandleAwake has to run before anything else here is called, because the
 * forwarding methods use that reference without checking it. The answers, including empty ones for
 * unknown games, are handed back unchanged.
 */
#pragma once

#include "framework/services/GamesData.h"
#include "framework/shell/ManagerBase.h"

class ManagerRunner;

// The other games of the family, for managers, rooms and designers. See GamesData.
class AppManager : public ManagerBase {
 public:
  int Order() const override { return ManagerOrder::APP_MANAGER; }
  // Start also copes with a service that was started before, so it does not matter whether this or
  // AfterFirstScene comes first.
  void HandleAwake(ManagerRunner*) override { _gamesData = GamesData::Start(); }

  // This is a reference to the pointer that GamesData holds; copy it to keep the client for
  // longer.
  const std::shared_ptr<IFileClient>& FileClient() const { return _gamesData->FileClient(); }

  const GameInfo* FindAppById(int gameId) const { return _gamesData->FindAppById(gameId); }
  const GameInfo* FindAppByIdentifier(const std::string& identifier) const {
    return _gamesData->FindAppByIdentifier(identifier);
  }
  std::string GetIdentifierFromGameId(int gameId) const {
    return _gamesData->GetIdentifierFromGameId(gameId);
  }
  int GetGameIdFromIdentifier(const std::string& identifier) const {
    return _gamesData->GetGameIdFromIdentifier(identifier);
  }

  bool IsAppInstalled(int gameId) const { return _gamesData->IsAppInstalled(gameId); }
  bool IsAppPublished(int gameId) const { return _gamesData->IsAppPublished(gameId); }
  bool IsActiveGame(int gameId) const { return _gamesData->IsActiveGame(gameId); }
  bool IsActiveGame(const std::string& identifier) const { return _gamesData->IsActiveGame(identifier); }

  bool OpenApp(int gameId) { return _gamesData->OpenApp(gameId); }
  void ShowParentalControl(int id) { _gamesData->ShowParentalControl(id); }
  void ShowParentalControl(const std::string& identifier) { _gamesData->ShowParentalControl(identifier); }

 private:
  // Empty until HandleAwake.
  Ref<GamesData> _gamesData;
};
