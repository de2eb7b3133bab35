#pragma once

#include <optional>

#include "framework/services/AppConfigTracker.h"
#include "framework/services/AppRedirectHandler.h"
#include "framework/services/AppSettings.h"
#include "framework/services/BaseManager.h"

// Knows the other games of the family: which there are, which are on this device, and how to open them. The
// game ships with a list, `texts/data.json`; a newer one may come from the net.
class GamesData : public BaseManager<GamesData> {
 public:
  // A game in the shipped list.
  struct MinimalGameData {
    struct AppIdHolder {
      std::string appstore;
      std::string amazon;
    };
    int id = 0;
    std::string name;
    std::string identifier;
    bool is_published = false;
    std::string url_scheme;
    AppIdHolder app_ids;
  };
  struct STORED ShippedList {
    std::vector<MinimalGameData> array;
  };

  static void AfterFirstScene() { Start(); }
  static GamesData* Start();  // unless somebody did before

  void Initialize() override;

  const std::vector<GameInfo>& GameInfos() const { return _gameInfos; }
  // Of this game, on the net. nullptr until it arrives.
  const ::GamesGroup* GamesGroup() const { return _gamesGroup.get(); }
  const std::shared_ptr<IFileClient>& FileClient() const { return _fileClient; }  // or none

  const GameInfo* FindAppById(int gameId) const;  // nullptr when there is none
  const GameInfo* FindAppByIdentifier(const std::string& identifier) const;
  std::string GetIdentifierFromGameId(int gameId) const;
  int GetGameIdFromIdentifier(const std::string& identifier) const;  // 0 when it is unknown

  bool IsAppInstalled(int gameId) const;
  bool IsAppPublished(int gameId) const;
  bool IsActiveGame(int gameId) const;  // the one that is running
  bool IsActiveGame(const std::string& identifier) const;

  bool OpenApp(int gameId) const;
  // Leads to the game's page, if a grown-up agrees.
  void ShowParentalControl(int id);
  void ShowParentalControl(const std::string& identifier);

  // Every way out of the game asks this first. Without anybody who can show a question for grown-ups, or
  // while one is on the screen, the answer is no. A group of games whose option `parental_gate` is off may be
  // left for without a question.
  Task<bool> AskGrownUp(const ::GamesGroup* group = nullptr);
  // What a lucky tap must not lose asks a harder question, where there is one.
  Task<bool> AskBeforeReset();
  Question<Task<bool>()> ParentalGate, ResetGate;

 private:
  void OnCreate() override;
  void TakeFilesFrom(ScriptableFileClient* client);
  void LoadShippedList();
  Task<> UpdateConfig();
  Task<> Updated(AppConfigTracker::GroupPointer group);
  Task<> AskAndRedirect(GameInfo game);
  Task<bool> Ask(const Question<Task<bool>()>& gate);

  Ref<AppSettings> _settings;
  std::shared_ptr<IFileClient> _fileClient;
  std::shared_ptr<AppConfigTracker> _appConfigTracker;
  AppConfigTracker::GroupPointer _gamesGroup;
  std::vector<GameInfo> _gameInfos;
  std::optional<Task<bool>> _shownGate;
};
