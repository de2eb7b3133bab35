#include <gmock/gmock.h>

#include <fstream>

#include "engine/json/Json.h"
#include "framework/files/hosted/DirectoryFileClient.h"
#include "framework/files/hosted/ScriptableWebFileClient.h"
#include "framework/services/translation/TranslatedText.h"
#include "tests/TestGame.h"
#include "tests/engine/device/HttpServer.h"
#include "tests/support/Devices.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Translations : public testing::Test {
 protected:
  Translations() : game({.content = "tests/framework/services/translation/content"}) {
    device->language = "German";
    device->isReachable = true;
    auto* client = MakeAsset<DirectoryFileClient>();
    Json::Read("{ \"_basePath\": \"" + game.data.string() + "\" }", *client);
    TranslationSystem::Instance()->FileClient = client;
  }
  void Host(const std::string& file, const std::string& key, const std::string& text) {
    const std::filesystem::path path = game.data / "Translations" / file;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path) << R"({"Entries": [{"Key": ")" << key << R"(", "Translation": ")" << text << "\"}]}";
  }
  TranslatedText* Put(const std::string& key) {
    SceneObject* sign = SceneObject::CreateTemplate("sign");
    auto* text = sign->Add<TranslatedText>();
    text->_key = key;
    text->_text = sign->Add<Text>();
    text->OnTextSet += {text, [this](TranslatedText* one) { told.push_back(one->_text->text); }};
    BringToLife(sign);
    return text;
  }
  bool WaitUntilTold(std::size_t count) {
    return game.WaitUntil([&] { return told.size() >= count; });
  }

  TestGame game;
  OfflineDevice* device = OfflineDevice::Use();
  std::vector<std::string> told;
};

TEST_F(Translations, CoverThoseOfTheDefaultFile) {
  Host("Default.json", "more", "More games");
  Host("Default.json.old", "more", "Old games");
  Host("a/German.json", "title", "Stadt");
  Host("b/German.json", "title", "Die Stadt");
  Host("French.json", "title", "La ville");
  Put("title");
  Put("more");
  Put("nothing");
  Put("nothing")->_showMissingKey = false;
  Put("");
  ASSERT_TRUE(WaitUntilTold(3));
  game.Wait(0.5f);
  EXPECT_THAT(told, ElementsAre("Die Stadt", "More games", "MISSING_KEY:'nothing'"));
}

TEST_F(Translations, AreLookedForAgainWhenThereWereNone) {
  TranslatedText* text = Put("title");
  ASSERT_TRUE(WaitUntilTold(1));
  Host("German.json", "title", "Stadt");
  text->UpdateKey("title");
  ASSERT_TRUE(WaitUntilTold(2));
  EXPECT_THAT(told, ElementsAre("MISSING_KEY:'title'", "Stadt"));
}

TEST_F(Translations, AreLookedForAgainWhenTheNetWasAway) {
  device->isReachable = false;
  Host("Default.json", "title", "Town");
  TranslatedText* text = Put("title");
  ASSERT_TRUE(WaitUntilTold(1));
  device->isReachable = true;
  Host("German.json", "title", "Stadt");
  text->UpdateKey("title");
  ASSERT_TRUE(WaitUntilTold(2));
  EXPECT_THAT(told, ElementsAre("Town", "Stadt"));
}

// Yesterday's texts are still here, but only in English.
TEST_F(Translations, AreLookedForAgainWhenTheServerHasStumbled) {
  constexpr char kBroken[] = "HTTP/1.1 500 Broken\r\nContent-Length: 0\r\n\r\n";
  HttpServer server;
  const auto host = [&](const std::string& file, const std::string& text) {
    server.Set("/Translations/" + file,
               HttpServer::Success(R"({"Entries": [{"Key": "title", "Translation": ")" + text + "\"}]}"));
  };
  host("Default.json", "Town");
  host("German.json", "Stadt");
  const std::string hosting = HttpServer::Success(R"({"BaseUrl": ")" + server.root + R"(", "FileInfos": [
      {"Key": "Translations/Default.json", "Hash": "1"}, {"Key": "Translations/German.json", "Hash": "1"}]})");
  const auto begin = [&] {
    auto* client = MakeAsset<ScriptableWebFileClient>();
    client->OverrideConfigFileUrl(server.root + "/hosting");
    TranslationSystem::Instance()->FileClient = client;
    return client;
  };
  server.Set("/hosting", hosting);
  const auto yesterday = begin()->GetFileAsync(GetFileParameters("Translations/Default.json"), {});
  ASSERT_TRUE(game.WaitUntil([&] { return yesterday.IsOver(); }));

  begin();
  server.Set("/hosting", kBroken);
  TranslatedText* text = Put("title");
  ASSERT_TRUE(WaitUntilTold(1));
  server.Set("/hosting", hosting);
  server.Set("/Translations/German.json", kBroken);
  text->UpdateKey("title");
  ASSERT_TRUE(WaitUntilTold(2));
  host("German.json", "Stadt");
  text->UpdateKey("title");
  ASSERT_TRUE(WaitUntilTold(3));
  EXPECT_THAT(told, ElementsAre("Town", "Town", "Stadt"));
}

TEST_F(Translations, OnlyTheLastKeyCounts) {
  Host("German.json", "title", "Stadt");
  TranslatedText* text = Put("nothing");
  game.Step();
  text->UpdateKey("title");
  ASSERT_TRUE(WaitUntilTold(1));
  game.Wait(0.5f);
  EXPECT_THAT(told, ElementsAre("Stadt"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
