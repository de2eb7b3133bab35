/*
 * Replaces the Cloud by one that writes down the events sent to it, then plays with the menu and
 * the daily gift and looks for the expected lines.
 */
#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "engine/device/Cloud.h"
#include "tests/TestGame.h"
#include "town/gifts/DailyGiftManager.h"

using testing::IsSupersetOf;

namespace {

class Diary : public Cloud {
 public:
  explicit Diary(std::vector<std::string>& told) : _told(told) {}
  void SendEvent(const std::string& name, const std::vector<Parameter>& parameters) override {
    std::string line = name;
    // An event with a parameter becomes one line, such as DailyGift|gift_index=0.
    for (const auto& parameter : parameters) line += '|' + parameter.name + '=' + parameter.value;
    _told.push_back(line);
  }

 private:
  std::vector<std::string>& _told;
};

TEST(Analytics, TellWhatAChildDoesInMenus) {
  // Declared before the game, so that the list outlives the Diary that keeps a reference to it.
  std::vector<std::string> told;
  TestGame game({.content = "content"});
  Cloud::Use(std::make_unique<Diary>(told));
  OpenRoom("Playroom");
  ASSERT_TRUE(game.WaitUntil(PlayedRoom));
  game.Tap("unfold");
  game.Wait(1);
  game.Tap("dayNightButton");
  Find<DailyGiftManager>()->Collect();
  // Other events may come in between, and their order is not checked.
  EXPECT_THAT(told, IsSupersetOf({"screen_view|room_name=Playroom", "Menu_Open", "Menu_dayNightButton",
                                  "DailyGift|gift_index=0"}));
}

}  // namespace
