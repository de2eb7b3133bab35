/*
 * Keeps the list of the family's games, answers questions about them and leads to their pages. The
 * list first comes from a shipped text; then UpdateConfig asks the net, the tracker passes this
 * game's group to Updated, and that replaces the list with the loaded documents. Lookups read
 * whichever list is there at the moment. The ways to another game's page first pass a gate for
 * grown-ups.
 */
#include "framework/services/GamesData.h"

#include <algorithm>

#include "engine/json/Json.h"
#include "engine/scenes/Resources.h"
#include "engine/scenes/TextAsset.h"
#include "framework/files/hosted/FileClientWrapper.h"
#include "framework/services/ResolvedGameInfo.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/TextExtensions.h"

namespace {

// Seconds before the net is asked again: twice as many each time.
constexpr float kFirstPause = 2, kLongestPause = 3600;

bool IsCalledLike(std::string_view part) { return Device::Get().app.find(part) != std::string::npos; }

std::string LocalDataPath() {
  if (IsCalledLike("nimbra")) return "StreetData";
  return IsCalledLike("fairvale") ? "BookData" : "";
}

std::optional<int> IdOf(const GameInfo& game) {
  const auto* option = game.TryGetProperty<StringDynamicProperty>("id");
  return option ? ToNumber<int>(option->Value) : std::nullopt;
}

}  // namespace

// --- start ---

GamesData* GamesData::Start() {
  if (!Instance()) SceneObject::Create("GamesData")->Add<GamesData>();
  return Instance();
}

// Initialize has to come before the shipped list, which needs the settings for its option keys.
// The shipped list comes before the net, so that lookups have answers while the net is still being
// asked.
void GamesData::OnCreate() {
  BaseManager::OnCreate();
  Initialize();
  if (!_settings) return;  // a game without a family
  LoadShippedList();
  if (_appConfigTracker) UpdateConfig();
}

void GamesData::Initialize() {
  BaseManager::Initialize();
  _settings = Resources::Load<AppSettings>(AppSettings::ScriptableFileName);
  if (_settings && _settings->FileClient()) TakeFilesFrom(_settings->FileClient());
}

// Called again when the local files take over. A new tracker knows no subscribers, so the
// subscription has to be made here each time.
void GamesData::TakeFilesFrom(ScriptableFileClient* client) {
  _fileClient = std::make_shared<FileClientWrapper>(client, _settings->LocalPathInProvider);
  _appConfigTracker = std::make_shared<AppConfigTracker>(_fileClient);
  _appConfigTracker->SubscribeGroupChange({this, &GamesData::Updated}, _settings->AppGroup);
}

void GamesData::LoadShippedList() {
  const std::string folder = LocalDataPath();
  const std::string name = IsCalledLike("fairvale") ? "data_free" : "data";
  const auto* text = Resources::Load<TextAsset>(folder.empty() ? name : folder + '/' + name);
  if (!text) return;
  ShippedList list;
  // The text is a bare array, but the reader fills a struct, so the array is wrapped as its one
  // field.
  Json::Read("{ \"array\": " + text->text + "}", list);
  for (const MinimalGameData& game : list.array) {
    GameInfo& info = _gameInfos.emplace_back();
    info.BundleIdentifier = game.identifier;
    info.PublicName = game.name;
    // Shipped games get the same kind of options as those from the net, so IdOf and IsOn work on
    // both.
    info.StringOptions = {{"id", std::to_string(game.id)},
                          {_settings->UrlSchemeKey, game.url_scheme},
                          {"{IOS_APP_ID}", game.app_ids.appstore},
                          {"{AMAZON_ID}", game.app_ids.amazon}};
    info.BooleanOptions = {{"is_published", game.is_published}};
    info.AssetOptions = {{"game_icon", ""}};
  }
}

// --- the configuration on the net ---

Task<> GamesData::UpdateConfig() {
  const Ref<ScriptableWebFileClient> client = _settings->FileClient();
  co_await client->CheckCreatedClient();
  if (!client->IsClientCreated()) {  // nobody hosts files for this game
    if (!_settings->LocalFileClient) co_return;
    TakeFilesFrom(_settings->LocalFileClient);
  }
  // The pauses run 2, 4, 8 and so on to 2048, then stay at 3600. A missing file and a missing
  // connection are tried again; another exception ends the attempts.
  for (float pause = kFirstPause;; pause = std::min(pause * 2, kLongestPause)) {
    // The handler for a missing connection only picks the text: C++ allows no co_await inside a
    // catch block, so the waiting is done after it.
    const char* problem = "GamesData Result was null";
    try {
      if (co_await _appConfigTracker->UpdateConfigAsync(_settings->AndroidConfigurationKey, {})) co_return;
    } catch (const InternetNotReachableException&) {
      problem = "Internet not reachable!";
    } catch (const std::exception& exception) {
      Debug::LogException(exception, this);
      co_return;
    }
    Debug::LogWarningFormat("{0} {1}", Class().name, problem);
    co_await Delay(pause);
  }
}

Task<> GamesData::Updated(AppConfigTracker::GroupPointer group) {
  // Noted before the wait, so that a call which resumes late can see below that a newer group has
  // taken over.
  _gamesGroup = group;
  const std::vector<ResolvedGameInfo> games = co_await LoadInfosAsync(_fileClient, group);
  // No games from a group that lists some means that loading failed, and the old list stays. A
  // group that lists none does empty it.
  const bool isLost = games.empty() && !group->Items.empty();
  if (group != _gamesGroup || isLost) co_return;
  // Pointers that the Find methods gave out earlier end here, so callers must not keep them across
  // a wait.
  _gameInfos.clear();
  for (const ResolvedGameInfo& game : games) _gameInfos.push_back(*game.Info);
}

// --- the games ---

const GameInfo* GamesData::FindAppById(int gameId) const {
  // The number is wrapped to match what IdOf returns: a game without an id yields none, which
  // equals no number, not even 0.
  return First(_gameInfos, IdOf, std::optional(gameId));
}

const GameInfo* GamesData::FindAppByIdentifier(const std::string& identifier) const {
  return First(_gameInfos, &GameInfo::BundleIdentifier, identifier);
}

std::string GamesData::GetIdentifierFromGameId(int gameId) const {
  const GameInfo* game = FindAppById(gameId);
  return game ? game->BundleIdentifier : "";
}

int GamesData::GetGameIdFromIdentifier(const std::string& identifier) const {
  const GameInfo* game = FindAppByIdentifier(identifier);
  // 0 stands both for an unknown game and for one without a usable id.
  return game ? IdOf(*game).value_or(0) : 0;
}

bool GamesData::IsAppInstalled(int gameId) const {
  const GameInfo* game = FindAppById(gameId);
  return game && Device::Get().IsInstalled(game->BundleIdentifier);
}

bool GamesData::IsAppPublished(int gameId) const {
  const GameInfo* game = FindAppById(gameId);
  return game && game->IsOn("is_published");
}

bool GamesData::IsActiveGame(int gameId) const {
  const GameInfo* game = FindAppById(gameId);
  return game && IsActiveGame(game->BundleIdentifier);
}

bool GamesData::IsActiveGame(const std::string& identifier) const { return identifier == Device::Get().app; }

bool GamesData::OpenApp(int gameId) const {
  const GameInfo* game = FindAppById(gameId);
  return game && Device::Get().OpenApp(game->BundleIdentifier);
}

// --- the ways out ---

void GamesData::ShowParentalControl(int id) {
  if (const GameInfo* game = FindAppById(id)) AskAndRedirect(*game);
}

void GamesData::ShowParentalControl(const std::string& identifier) {
  if (const GameInfo* game = FindAppByIdentifier(identifier)) AskAndRedirect(*game);
}

// Takes a copy of the game, because Updated may replace the list while the gate is open.
Task<> GamesData::AskAndRedirect(GameInfo game) {
  if (!co_await AskGrownUp()) co_return;
  // Read after the gate, so a configuration that arrived meanwhile counts. The local pointer keeps
  // it alive during the redirect.
  const auto configuration = _appConfigTracker ? _appConfigTracker->Configuration : nullptr;
  AppRedirectHandler(_settings->UrlPropertyKey).Redirect(configuration.get(), _gamesGroup.get(), game, {});
}

Task<bool> GamesData::AskGrownUp(const ::GamesGroup* group) {
  // Only a group that sets the option to false skips the gate. Without a group, or without the
  // option, the question is asked.
  if (group && !group->IsOn("parental_gate", true)) co_return true;
  co_return co_await Ask(ParentalGate);
}

Task<bool> GamesData::AskBeforeReset() { return Ask(ResetGate.Count() > 0 ? ResetGate : ParentalGate); }

Task<bool> GamesData::Ask(const Question<Task<bool>()>& gate) {
  // One gate at a time: a second request is refused at once while the first is still open, and
  // does not wait for its answer.
  if (_shownGate && !_shownGate->IsOver()) co_return false;
  _shownGate = gate();
  // When the question brings no task, nobody can agree, and that counts as a no.
  if (!_shownGate) co_return false;
  co_return co_await *_shownGate;
}
