/*
 * Checks when collected presents lead to a review request in the store. Phone notes the steps it
 * is asked for and lets the one named in failing go wrong. For each case, collect sets the present
 * and the platform version, fires OnCollected, waits, and hands back the noted steps while
 * emptying the list for the next case.
 */
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "framework/shell/ManagerRunner.h"
#include "market/grownups/RatingPopupManager.h"
#include "tests/TestGame.h"
#include "tests/town/menus/actors/Gifts.h"

using testing::Contains;
using testing::ElementsAre;

namespace {

struct Phone : Device {
  explicit Phone(const std::filesystem::path& folder) { KeepFoldersIn(folder); }
  Task<std::string> RequestReview() override { return Tell("request"); }
  Task<std::string> LaunchReview() override { return Tell("launch"); }
  Task<std::string> Tell(std::string step) {
    // Noted before the answer is given, so a step that fails is in the list too.
    told.push_back(step);
    co_return step == failing ? "6" : "";
  }

  std::vector<std::string> told;
  std::string failing;
};

TEST(RatingPopupManager, LetsTheStoreAskAfterTheSecondPresent) {
  TestGame game({.content = "content"});
  auto made = std::make_unique<Phone>(game.data);
  // Taken before the pointer is moved away. The phone stays at the same address, so the test can
  // go on changing it.
  Phone& phone = *made;
  Device::Use(std::move(made));
  auto* gifts = MakeAsset<Gifts>();
  SceneObject* managers = SceneObject::CreateTemplate("managers");
  managers->Add<ManagerRunner>()->uniqueManagers = {gifts};
  BringToLife(managers);
  SceneObject::Create("rating", managers->transform)->Add<RatingPopupManager>();
  game.Step(2);
  const auto collect = [&](int present, int version, float seconds) {
    gifts->given = present;
    phone.platformVersion = version;
    gifts->OnCollected();
    game.Wait(seconds);
    return std::exchange(phone.told, {});
  };
  EXPECT_THAT(collect(0, 30, 6), ElementsAre());
  EXPECT_THAT(collect(1, 21, 6), ElementsAre()) << "its store cannot ask";
  // Version 22 is the first that asks, as 21 did nothing. The launch is missing after 4.9 seconds
  // and there after 5.1, so it follows the request by about five.
  EXPECT_THAT(collect(1, 22, 4.9f), ElementsAre("request"));
  game.Wait(0.2f);
  EXPECT_THAT(std::exchange(phone.told, {}), ElementsAre("launch"));
  phone.failing = "request";
  // A failed request ends the attempt: six seconds would have been enough for the launch.
  EXPECT_THAT(collect(2, 30, 6), ElementsAre("request"));
  phone.failing = "launch";
  EXPECT_THAT(collect(3, 30, 6), ElementsAre("request", "launch"));
  const auto log = game.TakeLog();
  EXPECT_THAT(log, Contains("[RatingPopup] Could not show rating window. (6)."));
  EXPECT_THAT(log, Contains("Could not show rating window. (6)"));
}

}  // namespace
