/*
 * Runs the services against a made-up cloud and device, whose answers the tests give and whose
 * calls they record. The fixtures build on one another: ServicesTest installs both doubles,
 * SettingsTest adds a list of remote settings, FamilyTest a local HTTP server with a catalogue of
 * games. Tests set the result of a TaskSource, step the game so that whoever awaits it can go on,
 * and then look. Time limits are tested by moving game time just short of them and just past them,
 * while downloads need real time and go through WaitUntil.
 */
#include <gmock/gmock.h>
#include <unistd.h>

#include "engine/device/Cloud.h"
#include "engine/scenes/Resources.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "framework/services/CrashReportingService.h"
#include "framework/services/GamesData.h"
#include "framework/services/ScriptableRemoteConfigWebFileClient.h"
#include "framework/services/ServicesManager.h"
#include "framework/services/SimpleVarReplacer.h"
#include "framework/services/StoreHandler.h"
#include "tests/TestGame.h"
#include "tests/engine/device/HttpServer.h"
#include "tests/framework/services/actors/Settings.h"

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

using State = ServicesManager::State;

// Keeps a list of what it is told, and answers when the test wants.
class TestCloud : public Cloud {
 public:
  // A source gets one outcome; a test that needs another assigns a new source before the next call
  // takes its task.
  TaskSource<std::string> check;
  TaskSource<FetchStatus> fetch;
  std::map<std::string, std::string> settings;
  std::vector<std::string> told;

  Task<std::string> CheckDependencies() override { return check.GetTask(); }
  Task<FetchStatus> FetchConfiguration() override { return fetch.GetTask(); }
  Task<> ActivateConfiguration() override {
    // Suspends first, so a caller that does not await the activation still reads the old texts.
    co_await Delay(0);
    _isActive = true;
  }
  std::string ConfigurationText(const std::string& key) const override {
    const auto text = settings.find(key);
    // Before activation every key gives the same stale text, so a value read too early shows up in
    // a test; afterwards an unknown key gives an empty text.
    return !_isActive ? "of the last start" : text == settings.end() ? "" : text->second;
  }
  void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) override {
    std::string line = name;
    for (const auto& parameter : parameters) line += '|' + parameter.name + '=' + parameter.value;
    told.push_back(line);
  }
  void Report(const std::exception& exception) override { told.push_back(exception.what()); }

 private:
  bool _isActive = false;
};

class TestDevice : public Device {
 public:
  explicit TestDevice(const std::filesystem::path& folder) { KeepFoldersIn(folder); }
  bool isReachable = true;
  std::vector<std::string> opened;

  bool IsInternetReachable() const override { return isReachable; }
  bool IsInstalled(std::string_view otherApp) const override { return otherApp == "harbour"; }
  // Like Open, this adds to opened, so one list shows apps and addresses in the order they were
  // opened. An app that is not installed leaves no entry.
  bool OpenApp(std::string_view otherApp) override {
    if (IsInstalled(otherApp)) opened.emplace_back(otherApp);
    return IsInstalled(otherApp);
  }

 protected:
  bool Open(const std::string& address) override { return opened.push_back(address), true; }
};

struct ServicesTest : testing::Test {
  // The doubles are put in place before a test adds anything that might ask for them; cloud and
  // device only point at what was handed over. The device needs the folder of game, which is built
  // first.
  ServicesTest() : game({.content = "content"}) {
    auto madeCloud = std::make_unique<TestCloud>();
    cloud = madeCloud.get();
    Cloud::Use(std::move(madeCloud));
    auto madeDevice = std::make_unique<TestDevice>(game.data);
    device = madeDevice.get();
    Device::Use(std::move(madeDevice));
  }

  static ServicesManager* AddManager() { return SceneObject::Create("services")->Add<ServicesManager>(); }
  void MakeReady() {
    AddManager();
    cloud->check.SetResult("");
    game.Step();
  }
  // Downloads take time of their own.
  bool WaitUntil(const std::function<bool()>& condition) {
    // At most 5'000 rounds with 200 microseconds of sleep each, so at least a second of real time
    // passes before it gives up.
    for (int i = 0; i < 5000 && !condition(); ++i) {
      game.Step();
      usleep(200);
    }
    return condition();
  }

  TestGame game;
  TestCloud* cloud;
  TestDevice* device;
};

// --- the check ---

TEST_F(ServicesTest, OneCheckDecidesForTheWholeGame) {
  ServicesManager* first = AddManager();
  EXPECT_EQ(first->CloudLoadState, State::Initializing);
  first->Initialize();
  // Unlike the first, it neither becomes Instance nor moves to the surviving scene.
  ServicesManager* second = AddManager();
  EXPECT_EQ(ServicesManager::Instance(), first);
  EXPECT_EQ(first->object->scene, Scenes::Survivors());
  EXPECT_NE(second->object->scene, Scenes::Survivors());
  // An empty answer means success; a text is the reason for a failure, as with "too old" further
  // down.
  cloud->check.SetResult("");
  game.Step();
  EXPECT_EQ(first->CloudLoadState, State::Initialized);
  EXPECT_THAT(game.TakeLog(), Contains("ServicesManager: all dependencies are available"));
}

TEST_F(ServicesTest, OneThatHasAParentGoesWithItsScene) {
  SceneObject* parent = SceneObject::Create("parent");
  Scenes::Move(parent, Scenes::Create("a visit"));
  // Under a parent it stays in that scene instead of moving to the survivors, so unloading the
  // scene takes the Instance with it.
  SceneObject::Create("services", parent->transform)->Add<ServicesManager>();
  EXPECT_NE(ServicesManager::Instance(), nullptr);
  Scenes::Unload(parent->scene);
  game.Step(3);
  EXPECT_EQ(ServicesManager::Instance(), nullptr);
  ServicesManager* next = AddManager();
  EXPECT_EQ(ServicesManager::Instance(), next);
}

TEST_F(ServicesTest, AFailedCheckIsToldAndASilentOneHoldsNobodyForLong) {
  ServicesManager* manager = AddManager();
  // 4.9 and then 5.1 seconds: the patience ends in between, yet the check itself goes on and its
  // failure still counts.
  game.Wait(4.9f);
  EXPECT_TRUE(ServicesManager::IsWorthWaiting());
  game.Wait(0.2f);
  EXPECT_FALSE(ServicesManager::IsWorthWaiting());
  EXPECT_EQ(manager->CloudLoadState, State::Initializing);
  cloud->check.SetFailure(std::make_exception_ptr(std::runtime_error("no service")));
  game.Step();
  EXPECT_EQ(manager->CloudLoadState, State::InitializationError);

  Destroy(manager->object);
  game.Step();
  // The old source already has its outcome, and AddManager must find a fresh one.
  cloud->check = {};
  manager = AddManager();
  cloud->check.SetResult("too old");
  game.Step();
  EXPECT_EQ(manager->CloudLoadState, State::InitializationError);
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("no service"), HasSubstr("too old")));
}

// --- reports ---

TEST_F(ServicesTest, EventsAreSentOnceTheCheckHasSucceeded) {
  AnalyticsEventPipe pipe;
  pipe.InvokeCustomEvent("nobody there");
  AddManager();
  // Both early events are dropped, not kept for later: neither is in the list below.
  pipe.InvokeCustomEvent("too early");
  cloud->check.SetResult("");
  game.Step();

  // Each blank becomes an underscore, while the tab stays. This goes for event names and for names
  // and values passed as plain strings; those in a list of parameters keep their blanks, as in a
  // day=3.
  pipe.InvokeCustomEvent(" two  blanks");
  pipe.InvokeCustomEvent("main menu", "play\tit now");
  pipe.InvokeCustomEvent("a room", "its name", "the kitchen");
  pipe.InvokeCustomEvent("a gift", {{"a day", 3}, {"is open", true}, {"what", "a hat"}});
  pipe.InvokeCustomEvent("state", {{"now", State::Initialized}});
  // A list without parameters drops the event, whereas a call without a list is sent.
  pipe.InvokeCustomEvent("empty", std::vector<AnalyticsParameter>());
  pipe.InvokeScreenChangeEvent("The Town");
  pipe.Dispose();
  pipe.InvokeCustomEvent("too late");
  EXPECT_THAT(cloud->told,
              ElementsAre("_two__blanks", "main_menu_play\tit_now", "a_room|its_name=the_kitchen",
                          "a_gift|a day=3|is open=True|what=a hat", "state|now=Initialized",
                          "screen_view|room_name=The_Town"));
}

TEST_F(ServicesTest, ReportsTellWhyAndWhere) {
  // No manager is added here: exceptions reach the cloud without waiting for the check.
  CrashReportingService::LogException(std::runtime_error("no disk"));
  try {
    try {
      throw std::runtime_error("no disk");
    } catch (...) {
      // Attaches the exception being handled, so it has to be called inside the catch.
      std::throw_with_nested(std::runtime_error("the hat"));
    }
  } catch (const std::exception& exception) {
    CrashReportingService::LogException(exception);
  }
  // A plain exception goes to the cloud as it is; a nested one becomes a chain from the outside
  // in, while the log names only the outermost.
  EXPECT_THAT(cloud->told, ElementsAre("no disk", "$$$ the hat : no disk"));
  EXPECT_THAT(game.Errors(), ElementsAre("$$$ no disk", "$$$ the hat"));
}

// --- settings from afar ---

struct SettingsTest : ServicesTest {
  SettingsTest() {
    first = Setting("first");
    broken = Setting("broken");
    last = Setting("last");
    list = MakeAsset<RemoteConfigParameters>();
    // Neither the null entry nor the broken one may keep last from being fed.
    list->configParams = {first, nullptr, broken, last};
    cloud->settings = {{"first", "1"}, {"broken", "broken"}, {"other", "2"}};
  }
  static TextSetting* Setting(const std::string& key) {
    auto* setting = MakeAsset<TextSetting>();
    setting->key = key;
    return setting;
  }
  RemoteConfigHandler* AddHandler() {
    auto* handler = SceneObject::Create("settings")->Add<RemoteConfigHandler>();
    handler->SetRemoteConfigParameters(list);
    game.Step();
    return handler;
  }

  TextSetting *first, *broken, *last;
  RemoteConfigParameters* list;
};

TEST_F(SettingsTest, AreFedInOrderOnceTheyCount) {
  TextSetting* other = Setting("other");
  // The setting in this second list gets its value only from UpdateLocalValues, not from the fetch
  // itself.
  first->next = MakeAsset<RemoteConfigParameters>();
  first->next->configParams = {other};
  RemoteConfigHandler* handler = AddHandler();
  std::vector<bool> wasValid;
  handler->OnDataSet += {handler, [&] { wasValid.push_back(handler->HasValidRemoteData); }};
  game.Wait(1);
  EXPECT_EQ(first->text, "designer's") << "nobody has asked";

  handler->FetchData();
  cloud->fetch.SetResult(Cloud::FetchStatus::Success);
  game.Step(3);
  EXPECT_EQ(first->text, "1");
  EXPECT_EQ(broken->text, "designer's");
  EXPECT_EQ(last->text, "") << "the net knows no such key";
  EXPECT_EQ(other->text, "designer's");
  EXPECT_TRUE(handler->HasValidRemoteData);
  handler->UpdateLocalValues();
  EXPECT_EQ(other->text, "2");
  // On the first feeding the event comes before HasValidRemoteData turns true; on the second it is
  // true already.
  EXPECT_THAT(wasValid, ElementsAre(false, true));
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("cannot read broken")));
}

TEST_F(SettingsTest, KeepTheDesignersValuesWhenNothingArrives) {
  RemoteConfigHandler* handler = AddHandler();
  RemoteConfigHandler* visitor = AddHandler();
  // Here the newest is Instance and gives the place back when destroyed, whereas the first
  // ServicesManager keeps it.
  EXPECT_EQ(RemoteConfigHandler::Instance(), visitor);
  DestroyNow(visitor->object);
  EXPECT_EQ(RemoteConfigHandler::Instance(), handler);

  handler->FetchData();
  cloud->fetch.SetResult(Cloud::FetchStatus::Pending);
  game.Step(3);
  EXPECT_FALSE(handler->HasValidRemoteData);
  EXPECT_EQ(first->text, "designer's");
  EXPECT_THAT(game.Errors(), ElementsAre("FetchComplete was unsuccessful\nLastFetchStatus: Pending"));
}

TEST_F(SettingsTest, TheAddressOfHostedFilesIsAwaitedForAWhile) {
  HttpServer server;
  auto* client = Resources::Load<ScriptableRemoteConfigWebFileClient>("HostedFiles");
  auto* address = Resources::Load<CDNRemoteConfig>("HostingAddress");
  client->OverrideConfigFileUrl(server.root + "/designers");
  const Task<> waiting = client->CheckCreatedClient();
  // The wait for an address ends between 4.9 and 5.1 seconds, and the client is created all the
  // same.
  game.Wait(4.9f);
  EXPECT_FALSE(waiting.IsOver());
  game.Wait(0.2f);
  EXPECT_TRUE(waiting.IsOver());
  EXPECT_TRUE(client->IsClientCreated());
  EXPECT_TRUE(client->CheckCreatedClient().IsOver());
  EXPECT_THROW(address->FromJson("[]"), std::exception);
  EXPECT_FALSE(address->IsReady());

  // The copy has no client yet, but with the address ready it gets one without waiting.
  auto* next = CloneAsset(client);
  address->FromJson(R"({"url": ""})");  // the designer's stays
  EXPECT_TRUE(address->IsReady());
  EXPECT_TRUE(next->CheckCreatedClient().IsOver());
  EXPECT_TRUE(next->IsClientCreated());
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// --- the family ---

struct FamilyTest : ServicesTest {
  // One game of the catalogue on the net. Without a number it has no document.
  static std::string Document(const std::string& app, const std::string& id) {
    // The value of {PAGE} holds a variable itself, which shows later whether inserted text is gone
    // through again.
    return R"({"BundleIdentifier": ")" + app + R"(", "StringOptions": [{"Key": "id", "Value": ")" + id +
           R"("}, {"Key": "{PAGE}", "Value": "{SENDER}42"}], "BooleanOptions": [{"Key": "is_published", "Value": true}]})";
  }

  // For the key words, the index lists AppStatus/words and the server answers at
  // /files/AppStatus/words, since BaseUrl ends in /files. The address is announced last, when
  // everything it leads to is in place.
  void Host(const std::map<std::string, std::string>& files) {
    std::string infos;
    for (const auto& [key, text] : files) {
      infos += std::string(infos.empty() ? "" : ", ") + R"({"Key": "AppStatus/)" + key + R"(", "Hash": "1"})";
      server.Set("/files/AppStatus/" + key, HttpServer::Success(text));
    }
    server.Set("/hosting", HttpServer::Success(R"({"BaseUrl": ")" + server.root +
                                               R"(/files", "FileInfos": [)" + infos + "]}"));
    Resources::Load<CDNRemoteConfig>("HostingAddress")
        ->FromJson(R"({"url": ")" + server.root + R"(/hosting"})");
  }

  HttpServer server;
  const std::string kCatalogue = "android/Configs/nimbra_street_data.json";
};

TEST(SimpleVarReplacer, FillsInEachPlaceOnce) {
  SimpleVarReplacer replacer;
  replacer.AddEntry("A", "{B}{B}");
  replacer.AddEntry("B", "{A}{A}");
  replacer.AddEntry("GAME", "harbour");
  // Inserted text is not searched again, otherwise A and B would fill each other in forever.
  // Unknown names and a lone brace stay as they are.
  EXPECT_EQ(replacer.Replace("{A}/{GAME}?{GAME}={C}{"), "{B}{B}/harbour?harbour={C}{");
}

TEST_F(FamilyTest, TheShippedListServesWithoutTheNet) {
  // Empties the log, so that the check at the end sees only what comes after.
  game.TakeLog();
  GamesData* games = GamesData::Start();
  EXPECT_EQ(GamesData::Start(), games);
  EXPECT_EQ(games->GameInfos().size(), 3u);
  EXPECT_EQ(games->FindAppById(2), games->FindAppByIdentifier("harbour"));
  EXPECT_EQ(games->FindAppById(7), nullptr);
  EXPECT_EQ(games->GetIdentifierFromGameId(3), "lighthouse");
  // An empty text, and 0 the other way round, stand for no such game; identifiers are
  // case-sensitive.
  EXPECT_EQ(games->GetIdentifierFromGameId(7), "");
  EXPECT_EQ(games->GetGameIdFromIdentifier("town"), 1);
  EXPECT_EQ(games->GetGameIdFromIdentifier("Town"), 0);
  EXPECT_TRUE(games->IsAppPublished(2));
  EXPECT_FALSE(games->IsAppPublished(3));
  EXPECT_FALSE(games->IsAppPublished(7));
  EXPECT_TRUE(games->IsActiveGame(1));
  EXPECT_FALSE(games->IsActiveGame("harbour"));
  EXPECT_TRUE(games->IsAppInstalled(2));
  EXPECT_FALSE(games->OpenApp(3));
  EXPECT_TRUE(games->OpenApp(2));
  EXPECT_THAT(device->opened, ElementsAre("harbour"));

  Resources::Load<CDNRemoteConfig>("HostingAddress")->FromJson("");
  game.Wait(10);
  EXPECT_THAT(game.TakeLog(), IsEmpty()) << "without an address nobody is asked";
}

TEST_F(FamilyTest, ANewerCatalogueTakesThePlace) {
  // Of the four, words has an id that is no number, gone has no document, and late repeats
  // island's 12, where the earlier one wins.
  Host({{kCatalogue, R"({"Groups": [{"GroupKey": "farm"}, {"GroupKey": "town", "Items": [
           {"GameInfoKey": "words"}, {"GameInfoKey": "gone"}, {"GameInfoKey": "island"}, {"GameInfoKey": "late"}]}]})"},
        {"words", Document("words", "12 monkeys")},
        {"island", Document("island", "12")},
        {"late", Document("late", "12")}});
  GamesData* games = GamesData::Start();
  ASSERT_TRUE(WaitUntil([&] { return games->FindAppById(12); }));
  // These are words, island and late. The shipped list had three as well, so the count alone
  // proves nothing; number 1 has to be gone too.
  EXPECT_EQ(games->GameInfos().size(), 3u);
  EXPECT_EQ(games->GetIdentifierFromGameId(12), "island");
  EXPECT_EQ(games->GetGameIdFromIdentifier("words"), 0);
  EXPECT_EQ(games->FindAppById(1), nullptr);
  EXPECT_THAT(game.TakeLog(), Contains("Could not get game info! gone").Times(1));
}

TEST_F(FamilyTest, ACatalogueWithoutAnyDocumentLeavesTheOldOne) {
  device->isReachable = false;
  Host({{kCatalogue, R"({"Groups": [{"GroupKey": "town", "Items": [{"GameInfoKey": "gone"}]}]})"}});
  GamesData* games = GamesData::Start();
  game.Wait(3);
  EXPECT_THAT(server.TakeRequests(), IsEmpty());
  EXPECT_THAT(game.TakeLog(), Contains("GamesData GamesData Result was null").Times(2));
  device->isReachable = true;
  ASSERT_TRUE(WaitUntil([&] { return games->GamesGroup(); }));
  // Time to look for the document of gone; as there is none, the three shipped games must remain.
  game.Wait(1);
  EXPECT_EQ(games->GameInfos().size(), 3u);
}

TEST_F(FamilyTest, WhoeverAsksForAGroupThatIsThereIsTold) {
  Host({{kCatalogue, R"({"Groups": [{"GroupKey": "town"}]})"}});
  GamesData* games = GamesData::Start();
  auto tracker = std::make_shared<AppConfigTracker>(games->FileClient());
  std::vector<std::string> told;
  const auto early = AppConfigTracker::GroupCallback(games, [&](const AppConfigTracker::GroupPointer& group) {
    told.push_back("early " + group->GroupKey);
  });
  const auto late = AppConfigTracker::GroupCallback(
      games, [&](const AppConfigTracker::GroupPointer& group) { told.push_back("late " + group->GroupKey); });
  tracker->SubscribeGroupChange(early, "town");
  const auto update = tracker->UpdateConfigAsync(kCatalogue, {});
  ASSERT_TRUE(WaitUntil([&] { return update.IsOver(); }));
  tracker->SubscribeGroupChange(late, "town");
  tracker->SubscribeGroupChange(late, "farm");
  tracker->UnsubscribeGroupChange(early, "town");
  const auto next = tracker->UpdateConfigAsync(kCatalogue, {});
  ASSERT_TRUE(WaitUntil([&] { return next.IsOver(); }));
  // The first update tells early. late is told at once on subscribing, as the group is there, and
  // again by the second update, when early has left. farm is in no catalogue here, so it adds
  // nothing.
  EXPECT_THAT(told, ElementsAre("early town", "late town", "late town"));
}

// --- the ways out ---

TEST_F(FamilyTest, NobodyLeavesWithoutAGrownUp) {
  Host({{kCatalogue,
         R"({"StringOptions": [{"Key": "click_url", "Value":
              "https://games/{TARGET_IDENTIFIER_URL_SAFE}/{PAGE}?{TARGET_IDENTIFIER}&{APPLICATION_IDENTIFIER}{X}"}],
            "Groups": [{"GroupKey": "town", "Items": [{"GameInfoKey": "island"}]}]})"},
        {"island", Document("the.island", "12")}});
  GamesData* games = GamesData::Start();
  auto* store = SceneObject::Create("store")->Add<StoreHandler>();
  ASSERT_TRUE(WaitUntil([&] { return games->FindAppById(12); }));
  games->ShowParentalControl(12);
  store->OpenStore("the.island");
  game.Step(3);
  EXPECT_THAT(device->opened, IsEmpty()) << "nobody can ask";

  TaskSource<bool> answer;
  // Takes the task from whatever source answer holds at that moment, so each new question needs a
  // fresh source first.
  games->ParentalGate += {games, [&] { return answer.GetTask(); }};
  games->ShowParentalControl(12);
  store->OpenStore("the.island");  // while the question shows
  games->ShowParentalControl("unknown");
  answer.SetResult(true);
  game.Step(3);
  // The URL-safe identifier loses its dot, {PAGE} brings the document's text, whose {SENDER} is
  // not replaced again, {APPLICATION_IDENTIFIER} is town, and the unknown {X} stays. There is one
  // entry only: neither the store's request during the question nor the unknown game opened
  // anything.
  EXPECT_THAT(device->opened, ElementsAre("https://games/theisland/{SENDER}42?the.island&town{X}"));

  answer = {};
  answer.SetResult(false);
  games->ShowParentalControl("the.island");
  game.Step(3);
  answer = {};
  answer.SetResult(true);
  store->OpenStore("the.island");
  game.Step(3);
  EXPECT_THAT(device->opened, ElementsAre(HasSubstr("https"), "market://details?id=the.island"));
}

TEST_F(FamilyTest, WithoutAPageToGoToNothingOpens) {
  GamesData* games = GamesData::Start();
  // This task is never finished, so the errors below come without waiting for an answer.
  games->ParentalGate += {games, [] { return TaskSource<bool>().GetTask(); }};
  AppRedirectHandler("click_url").Redirect(nullptr, nullptr, *games->FindAppById(2), {});
  const GamesGroup group{{{}, {}, {}}, "farm", {}};
  const CrossPromoConfiguration configuration{{}, "the family", {}};
  AppRedirectHandler("click_url").Redirect(&configuration, &group, *games->FindAppById(2), {});
  // With null pointers the names are left out, hence the doubled blanks.
  EXPECT_THAT(game.Errors(),
              ElementsAre("Group  and app config  is missing property: click_url",
                          "Group farm and app config the family is missing property: click_url"));
  EXPECT_THAT(device->opened, IsEmpty());
}

}  // namespace
