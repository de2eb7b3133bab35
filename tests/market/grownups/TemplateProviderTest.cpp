/*
 * Checks how a template provider shares its loads, cancels them and reports what it cannot find.
 * ProviderOf makes a provider for a resource key, and the tests hold on to unfinished tasks and
 * step the game to see how they end.
 */
#include <gmock/gmock.h>

#include "engine/json/Json.h"
#include "market/grownups/ParentalGate.h"
#include "tests/TestGame.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

TemplateProvider* ProviderOf(const std::string& key) {
  auto* provider = MakeAsset<TemplateProvider>();
  // The key is pasted into the JSON as it is, so it must not contain quotes or backslashes.
  Json::Read(R"({ "_fallbackSetup": { "ResourcesKey": ")" + key + "\" } }", *provider);
  return provider;
}

TEST(TemplateProviderTest, SharesALoadUntilItIsUnloaded) {
  TestGame game({.content = "content"});
  TemplateProvider* provider = ProviderOf("templates/menus/parentalGate");
  const auto cancelled = provider->LoadTemplateAsync();
  // Unload cancels whoever is waiting. The two loads after it begin before any step and must not
  // be caught by that cancellation.
  provider->Unload();
  const auto first = provider->LoadTemplateAsync(), second = provider->LoadTemplateAsync();
  game.Step(3);
  EXPECT_EQ(cancelled.Status(), TaskResult::Status::Cancelled);
  ASSERT_TRUE(first.Result()) << "what was cancelled is there for others";
  EXPECT_EQ(first.Result(), second.Result());
  // Once loaded, the template is handed out at once. After another Unload it has to be loaded
  // again, which takes steps.
  EXPECT_TRUE(provider->LoadTemplateAsync().IsOver());
  provider->Unload();
  EXPECT_FALSE(provider->LoadTemplateAsync().IsOver());
}

TEST(TemplateProviderTest, TellsWhatIsMissing) {
  TestGame game({.content = "content"});
  const auto none = ProviderOf("templates/menus/nothing")->LoadTemplateAsync();
  // This template exists but lacks the wanted component. The caller gets a null pointer, and the
  // useless copy is gone one step later.
  const auto answer = ProviderOf("templates/menus/answer")->CopyAsync<IParentalGate>("IParentalGate", "gate");
  game.Step(3);
  EXPECT_FALSE(none.Result());
  EXPECT_EQ(answer.Result().first, nullptr);
  game.Step();
  EXPECT_EQ(Scenes::Get<Button>(), nullptr) << "it does not stay on the screen";
  EXPECT_THAT(game.Errors(), ElementsAre(HasSubstr("Could not load templates/menus/nothing from resources!"),
                                         HasSubstr("does not have a IParentalGate on it!")));
}

}  // namespace
