#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "engine/controls/Text.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "engine/time/Date.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/SaveManager.h"
#include "framework/services/GamesData.h"
#include "tests/TestGame.h"
#include "town/characters/BabyOutfit.h"
#include "town/characters/MermaidManager.h"

using testing::IsEmpty;

namespace {

// Plays in tests/lagoon, a game in which people are mermaids.
class Lagoon : public testing::Test {
 protected:
  Lagoon() { Open(); }
  void Open() {
    OpenRoom("Lagoon");
    ASSERT_TRUE(game.WaitUntil(PlayedRoom));
    game.Wait(0.5f);
  }
  std::string TailOf(const char* name) {
    const auto* tail = game.Find(name)->GetBelow<CharacterFishTail>(Inactive::Include);
    return tail && tail->Equiped() ? tail->object->name : "";
  }
  bool HasLegs(const char* name) {
    return game.Get<CharacterController>(name)->LegLeft()->object->IsActive();
  }

  TestGame game{{.content = "tests/lagoon"}};
};

TEST_F(Lagoon, EverybodyKeepsHerTail) {
  const std::string hers = TailOf("anna");
  EXPECT_NE(hers, "");
  EXPECT_EQ(TailOf("mimi"), "babyTail");
  EXPECT_FALSE(HasLegs("anna"));

  const char* other = hers == "tealTail" ? "lilacTail" : "tealTail";
  Find<MermaidManager>()->EquipTail(game.Get<CharacterController>("anna"), other);
  game.Restart();
  Open();
  EXPECT_EQ(TailOf("anna"), other);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Lagoon, RoomsKnowPeopleWithLegsOnly) {
  const float floats = game.Find("anna/body")->transform->LocalPosition().y;
  EXPECT_GT(floats, 0);
  game.Pause();
  EXPECT_TRUE(HasLegs("anna"));
  EXPECT_EQ(TailOf("anna"), "");
  EXPECT_EQ(game.Find("anna/body")->transform->LocalPosition().y, 0);
  game.Resume();
  game.Wait(0.5f);
  EXPECT_FALSE(HasLegs("anna"));
  EXPECT_NE(TailOf("anna"), "");
}

TEST_F(Lagoon, ABabyWhoIsDressedAnewShowsNoTrousersAboveHerTail) {
  Socket* clothes = game.Get<CharacterController>("mimi")->socketData.outfit;
  auto* romper = Copy(Resources::Load<BabyOutfit>("romper"));
  for (const char* part : {"vest", "trousers"}) {
    SceneObject::Create(part, romper->torso.front().renderer->transform);
  }
  const auto showsTrousers = [&] {
    return romper->character->outfitData.torso->Child(0)->Child(1)->object->IsActive();
  };
  game.Wait(0.5f);
  ASSERT_TRUE(clothes->TryToReceive(romper->object));
  game.Wait(0.5f);
  EXPECT_FALSE(showsTrousers());
  game.Pause();
  EXPECT_TRUE(showsTrousers()) << "on land";
  EXPECT_FALSE(romper->disableBabyPantsArea);
  game.Resume();
  game.Wait(0.5f);
  EXPECT_FALSE(showsTrousers());
  clothes->TryToRemove(romper->object, true, false);
  EXPECT_FALSE(romper->disableBabyPantsArea) << "others may wear it";
}

TEST_F(Lagoon, GrownUpsTypeTheirYearOfBirth) {
  const int now = Date::Local().ToParts().year;
  const auto type = [this](int year) {
    for (const char digit : std::to_string(year)) game.Tap(std::string("key") + digit);
  };
  const auto ask = [this] {
    const Task<bool> answer = GamesData::Instance()->AskGrownUp();
    game.Wait(0.2f);
    return answer;
  };
  for (const int age : {18, 100}) {
    const Task<bool> answer = ask();
    for (const int wrong : {17, 101, -1}) {
      type(now - wrong);
      game.Wait(0.6f);
      EXPECT_EQ(game.Get<Text>("slot1")->text, "_") << wrong;
    }
    type(now - age);
    game.Wait(1);
    ASSERT_TRUE(answer.IsOver()) << age;
    EXPECT_TRUE(answer.Result()) << age;
  }
  const Task<bool> closed = ask();
  type(now - 40);
  game.Tap("board/close");
  game.Wait(1);
  ASSERT_TRUE(closed.IsOver());
  EXPECT_FALSE(closed.Result()) << "who closes it does not want to leave";
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
