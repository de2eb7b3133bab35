#include "town/phone/AppIconLoader.h"

#include <gmock/gmock.h>

#include "engine/drawing/PictureFile.h"
#include "engine/scenes/Resources.h"
#include "framework/services/CDNRemoteConfig.h"
#include "framework/services/GamesData.h"
#include "tests/TestGame.h"
#include "tests/engine/device/HttpServer.h"

namespace {

TEST(AppIconLoader, TheLastRequestCounts) {
  TestGame game({.content = "content", .scene = "loading"});
  HttpServer server;
  const std::map<std::string, std::string> files = {
      {"android/Configs/nimbra_street_data.json",
       R"({"Groups": [{"GroupKey": "town", "Items": [{"GameInfoKey": "island"}, {"GameInfoKey": "plain"}]}]})"},
      {"island", R"({"BundleIdentifier": "island", "StringOptions": [{"Key": "id", "Value": "12"}],
                     "AssetOptions": [{"Key": "game_icon", "Value": "icon.png"}]})"},
      {"plain", R"({"BundleIdentifier": "plain", "StringOptions": [{"Key": "id", "Value": "13"}]})"},
      {"icon.png", PictureFile::Png(Bitmap(40, 20))}};
  std::string infos;
  for (const auto& [key, body] : files) {
    infos += (infos.empty() ? "" : ", ") + (R"({"Key": "AppStatus/)" + key + R"(", "Hash": "1"})");
    server.Set("/files/AppStatus/" + key, HttpServer::Success(body));
  }
  server.Set("/hosting", HttpServer::Success(R"({"BaseUrl": ")" + server.root + R"(/files", "FileInfos": [)" +
                                             infos + "]}"));
  Resources::Load<CDNRemoteConfig>("HostingAddress")
      ->FromJson(R"({"url": ")" + server.root + R"(/hosting"})");
  const auto waitFor = [&](const auto& isTrue) {  // the server takes its real time
    for (int i = 0; i < 500 && !isTrue(); ++i, usleep(10'000)) game.Step();
    return isTrue();
  };
  ASSERT_TRUE(waitFor([] { return GamesData::Start()->FindAppById(12); }));

  AppIconLoader loader;
  const auto first = loader.LoadIconAsync(12);
  const auto second = loader.LoadIconAsync(12, IconProperty{20, 10, {0.5f, 0.5f}, 2});
  ASSERT_TRUE(waitFor([&] { return first.IsOver() && second.IsOver(); }));
  EXPECT_FALSE(first.Result());
  ASSERT_TRUE(second.Result());
  EXPECT_EQ(second.Result()->name, "12");
  EXPECT_EQ(second.Result()->Bounds(), Rect(-5, -2.5f, 10, 5));
  for (const int gameId : {13, 14}) {
    const auto none = loader.LoadIconAsync(gameId);
    ASSERT_TRUE(waitFor([&] { return none.IsOver(); }));
    EXPECT_FALSE(none.Result()) << gameId;
  }
}

}  // namespace
