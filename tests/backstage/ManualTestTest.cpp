/*
 * Opens the manual test panel, sends draggables through its doors and reads the counts that it
 * writes. Open, OpenPage and TransferTo build on each other: the panel has to be open before a
 * page, and the page before a door. Lines then returns the texts below "lines" from top to bottom
 * of that list.
 */
#include "framework/interaction/Draggable.h"
#include "tests/backstage/BackstageGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class ManualTestTest : public BackstageGame {
 protected:
  void Open() {
    game.Tap("testButton");
    game.Tap("testButton");
  }
  void OpenPage(const char* button) {
    game.Tap(button);
    game.Wait(0.5f);  // a tap right behind it would not be meant for what the page shows
  }
  void TransferTo(const std::string& room) {
    OpenPage("transferPage");
    const auto label = [&](const Text* text) { return text->text == room; };
    const auto labels = game.Find("transferDoors")->AllBelow<Text>();
    // The label is only the text; its parent is what gets tapped. The room has to be among the
    // labels, as the search result is used directly.
    game.Tap((*std::ranges::find_if(labels, label))->transform->Parent()->object);
    Arrive(game, room);
  }
  std::vector<std::string> Lines() const {
    std::vector<std::string> lines;
    for (const Text* line : game.Find("lines")->AllBelow<Text>()) lines.push_back(line->text);
    return lines;
  }
};

TEST_F(ManualTestTest, OpensWithTwoQuickTapsAlone) {
  Begin("Kitchen");
  game.Tap("testButton");
  game.Wait(0.6f);
  // After 0.6 seconds this is the first tap of a new pair, so the next one opens the panel. Once
  // it is open, a single tap closes it.
  game.Tap("testButton");
  EXPECT_FALSE(game.FindIfAny("testPanel", Inactive::Skip));
  game.Tap("testButton");
  EXPECT_TRUE(game.Find("testPanel"));
  game.Tap("testButton");
  EXPECT_FALSE(game.FindIfAny("testPanel", Inactive::Skip));
}

// And the button that removes them means those that came last.
TEST_F(ManualTestTest, SendsThingsThroughDoorsAndSeesThemComeBack) {
  Begin("Laundry");
  Open();
  TransferTo("Kitchen");
  const std::string fromLaundry = Lines().front();
  EXPECT_THAT(Lines(), ElementsAre(testing::HasSubstr(" Draggables transferred"), "0 Came back to respawn"));
  EXPECT_NE(fromLaundry, "0 Draggables transferred");

  TransferTo("Town");  // only what belongs into the kitchen
  // Reads the number that the line starts with. The same number has to turn up as destroyed and,
  // back in the kitchen, as respawned.
  const int count = std::stoi(Lines().front());
  EXPECT_GT(count, 0);
  OpenPage("destroyPage");
  game.Tap("destroyTransferred");
  EXPECT_EQ(Lines().back(), std::to_string(count) + " Draggables destroyed");
  game.Wait(1);

  GoTo(game, "Kitchen");
  EXPECT_THAT(Lines(), ElementsAre(std::to_string(count) + " Came back to respawn"));
  game.Wait(1);
  EXPECT_TRUE(game.Find("shelf/cup"));
  GoTo(game, "Laundry");
  EXPECT_THAT(Lines(),
              ElementsAre("0 Came back to respawn"));  // they wait in the kitchen, nobody removed them
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
