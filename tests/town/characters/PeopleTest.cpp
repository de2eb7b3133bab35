/*
 * Plays with people in a small room: they are carried to chairs, beds and each other's hands, and
 * tapped for their menu. A finger is pressed, moved and released in steps, with waits between them
 * for arms, legs and buttons to come to rest. The tests then read the state of the body, the
 * sprites, the angles of the arms and the parents in the hierarchy. Most start with Anna at rest,
 * since AddPerson waits a second after putting her there.
 */
#include "engine/maths/Maths.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "tests/town/characters/People.h"
#include "town/characters/CharacterHair.h"
#include "town/contextmenus/ContextMenu.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

TEST(CharacterData, SortsPeopleForTheMenu) {
  using CharacterDataExtension::GetMenuCategory;
  // For teens a man gives 2 and a woman 3. Babies share 6 whatever their gender, and an unknown
  // age lands there too, while an unknown gender gives -1.
  EXPECT_EQ(GetMenuCategory(CharacterGender::Male, CharacterAge::Teen), 2);
  EXPECT_EQ(GetMenuCategory(CharacterGender::Female, CharacterAge::Baby), 6);
  EXPECT_EQ(GetMenuCategory(CharacterGender::Male, CharacterAge(7)), 6);
  EXPECT_EQ(GetMenuCategory(CharacterGender(2), CharacterAge::Adult), -1);
  TestGame game;
  // The same categories, read from the name of a tag in any case. "FEMALE" also contains "male"
  // and must still count as a woman; "Child" wins over "Teen"; a name that says nothing gives 0.
  const std::pair<const char*, int> tags[] = {
      {"FEMALE teen", 3}, {"Male Child Teen", 4}, {"BabyFemale", 6}, {"Somebody", 0}};
  for (const auto& [name, category] : tags) {
    EXPECT_EQ(GetMenuCategory(MakeAsset<CharacterTag>(name)), category) << name;
  }
}

TEST_F(People, SitOnChairsAndStandOnTheirFeet) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  EXPECT_THAT(room.Errors(Log::Kind::Warning), IsEmpty());
  EXPECT_NEAR(anna->Get<Draggable>()->GetLowestPoint(), 1, 0.02f);
  const SceneObject* chair = room.Put("chair", {5, 3});
  const Sprite* standing = anna->LegRight()->sprite;

  room.Press(anna->object);
  // Held 0.4 beside the chair, whose x is 5. Her torso must be at 5 before the finger lets go.
  room.Move({4.6f, 4}, 0.3f);
  room.Wait(0.5f);
  EXPECT_NEAR(anna->Torso()->transform->Position().x, 5, 0.01f) << "she leans to it";
  room.Release();
  room.Wait(0.5f);
  EXPECT_EQ(anna->state, CharacterState::Sitting);
  EXPECT_EQ(anna->transform->Parent(), chair->transform);
  EXPECT_NE(anna->LegRight()->sprite, standing);
  EXPECT_FALSE(anna->handRightFull);

  room.Carry(anna->object, {-3, 4});
  EXPECT_EQ(anna->state, CharacterState::Standing);
  EXPECT_EQ(anna->LegRight()->sprite, standing);
}

TEST_F(People, TrailTheirArmsAndLegs) {
  const CharacterController* anna = AddPerson("anna", {-5, 3});
  // DeltaAngle gives the short way round, so 350 degrees read as -10 and the limits below work on
  // both sides of zero.
  const auto angle = [&] { return DeltaAngle(0, anna->ArmLeft()->transform->Parent()->Angle()); };
  room.Press(anna->object);
  // Ten units in half a second. The angle is read at once, as the arm swings back within the next
  // half second.
  room.Move({5, 5}, 0.5f);
  EXPECT_LT(angle(), -30);
  room.Wait(0.5f);
  EXPECT_NEAR(angle(), 0, 3);
}

TEST_F(People, ReachForWhatIsHeldNearAHand) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  const SceneObject* apple = room.Put("apple", {5, 1.5f});
  const SceneObject* other = room.Put("apple", {-5, 1.5f});
  // Kept from when the arm hung down; the hand itself moves as soon as she reaches.
  const Vector2 hand = anna->socketData.handLeft->transform->Position().XY();
  const auto angle = [](const SpriteRenderer* arm) {
    return DeltaAngle(0, arm->transform->Parent()->Angle());
  };

  room.Press(apple);
  // 1.2 units from the hand is out of reach, 0.8 further down is within it.
  room.Move(hand + Vector2{1.2f, 0}, 0.3f);
  room.Wait(0.5f);
  EXPECT_NEAR(angle(anna->ArmLeft()), 0, 1) << "too far away";
  room.Move(hand + Vector2{0.8f, 0}, 0.2f);
  room.Wait(0.7f);
  const Vector2 way = (apple->transform->Position() - anna->ArmLeft()->transform->Position()).XY();
  // An arm at angle 0 hangs down. Something straight below gives atan2 = -90 and so 0, something
  // level with the shoulder on the right gives 0 and so 90.
  EXPECT_NEAR(angle(anna->ArmLeft()), 90 + std::atan2(way.y, way.x) * kDegreesPerRadian, 3);
  EXPECT_NEAR(angle(anna->ArmRight()), 0, 1) << "the other side's";

  room.Move(hand, 0.2f);
  room.Release();
  room.Wait(0.5f);
  EXPECT_TRUE(anna->handLeftFull);
  EXPECT_FALSE(anna->handRightFull);
  EXPECT_NE(anna->ArmLeft()->sprite, anna->ArmRight()->sprite);
  // What she holds has to come along when she is carried herself.
  room.Carry(anna->object, {3, 4});
  EXPECT_EQ(apple->transform->Parent(), anna->socketData.handLeft->transform);

  room.Carry(other, anna->socketData.handRight->transform->Position().XY());
  EXPECT_TRUE(anna->handRightFull && anna->handLeftFull);
  anna->ChangeBodyState(CharacterState::Standing);
  EXPECT_TRUE(anna->handRightFull && anna->handLeftFull) << "arms follow the hands alone";
}

TEST_F(People, SleepInBedsWithOnlyTheirHeadsOut) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  const SceneObject* apple = room.Put("apple", {-5, 1.5f});
  const SceneObject* bed = room.Put("bed", {5, 4});
  // The hand is filled first, to see that sleep empties it.
  room.Carry(apple, anna->socketData.handLeft->transform->Position().XY());
  ASSERT_TRUE(anna->handLeftFull);
  std::vector<CharacterState> told;
  // Keeps each state she reports. The list at the end shows that dragging her in and out reports
  // no state twice and none in between.
  anna->onBodyStateChanged += {anna, [&](CharacterBase*, CharacterState state) { told.push_back(state); }};

  room.Carry(anna->object, {5, 4.3f});
  EXPECT_TRUE(anna->IsSleeping());
  EXPECT_NEAR(anna->Head()->transform->Position().y, bed->transform->Position().y, 0.01f);
  EXPECT_FALSE(Shows(anna, "Torso"));
  EXPECT_TRUE(Shows(anna, "eyes"));
  EXPECT_EQ(Eyes(anna), "eyes_lashes_closed");
  EXPECT_FALSE(anna->handLeftFull);
  EXPECT_FALSE(apple->transform->IsBelow(anna->transform));
  // She keeps her eyes closed, but the emotion is remembered: she laughs once she is out of bed.
  anna->Face()->ChangeEmotion(CharacterEmotionType::Laugh, true);
  EXPECT_EQ(Eyes(anna), "eyes_lashes_closed");

  room.Carry(anna->object, {-2, 4});
  EXPECT_TRUE(Shows(anna, "Torso"));
  EXPECT_EQ(Eyes(anna), "eyes_lashes_laughing");
  EXPECT_THAT(told, ElementsAre(CharacterState::Sleeping, CharacterState::Standing));
}

TEST_F(People, CarryBabies) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  CharacterController* mimi = AddPerson("mimi", {4, 3});
  const CharacterController* tom = AddPerson("tom", {-4, 3});
  const Socket* hand = anna->socketData.handLeft;
  // A hand takes Mimi, but not Tom.
  room.Carry(tom->object, anna->socketData.handRight->transform->Position().XY());
  EXPECT_FALSE(tom->IsInSocket());
  room.Carry(mimi->object, hand->transform->Position().XY());
  ASSERT_EQ(mimi->transform->Parent(), hand->transform);

  // The arm's angle against her own body, so that Anna's movement doesn't count. In a hand her
  // arms must not trail as they do when she is carried alone.
  const float angle = DeltaAngle(mimi->transform->Angle(), mimi->ArmLeft()->transform->Angle());
  // Pressed at a point on Anna, clear of Mimi in her hand.
  room.Press(Vector2{0, 3.5f});
  room.Move({-5, 5}, 0.4f);
  EXPECT_TRUE(mimi->transform->IsBelow(anna->transform)) << "a finger on Anna takes both";
  EXPECT_NEAR(DeltaAngle(mimi->transform->Angle(), mimi->ArmLeft()->transform->Angle()), angle, 0.1f)
      << "she lies still";
  room.Release();
  room.Wait(1);
  room.Carry(mimi->object, {5, 3});
  EXPECT_FALSE(mimi->IsInSocket()) << "one on Mimi takes Mimi";
  EXPECT_FALSE(anna->handLeftFull);
}

TEST_F(People, ShowWhatTheyFeel) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  int blinks = 0;
  anna->Face()->OnBlink += {anna, [&] { ++blinks; }};
  room.Wait(6.1f);
  EXPECT_GE(blinks, 1);

  room.Tap(anna->object);
  // The buttons need this time to unfold before one can be tapped.
  room.Wait(1.5f);
  room.Tap("cry");
  EXPECT_TRUE(Shows(anna, "tears"));
  room.Wait(2);
  // Find throws when there is nothing active of that name, so the exception is the proof that the
  // menu is closed.
  EXPECT_THROW(room.Find("laugh"), std::exception) << "the buttons are folded";
  room.Tap(anna->object);
  room.Wait(1.5f);
  room.Tap("laugh");
  EXPECT_FALSE(Shows(anna, "tears"));
  EXPECT_EQ(Eyes(anna), "eyes_lashes_laughing");

  room.Wait(2);
  room.Tap(anna->object);
  // Too short for the buttons to arrive: she is carried off while they are still on their way.
  room.Wait(0.1f);
  room.Carry(anna->object, {4, 4});
  room.Wait(1);
  EXPECT_THROW(room.Find("laugh"), std::exception) << "also while they fly";

  const SceneObject* chair = room.Put("chair", {-5, 3});
  room.Carry(anna->object, "chair");
  room.Tap(anna->object);
  room.Wait(0.1f);
  // Throws her off the chair with no finger on her; that has to close the menu as well.
  chair->Get<Socket>()->TryToRemoveAll(true, true);
  room.Wait(1);
  EXPECT_THROW(room.Find("laugh"), std::exception) << "somebody else gets her seat";
  room.Tap(anna->object);
  room.Wait(1.5f);
  // Makes sure that the menu is open, or its end with her would prove nothing.
  ASSERT_NO_THROW(room.Find("laugh"));
  DestroyNow(anna->object);
  room.Step();
  // Inactive objects are searched too: the buttons must be gone, not just hidden.
  EXPECT_THROW(room.Find("laugh", Inactive::Include), std::exception) << "the menu goes with her";
}

TEST_F(People, AreCarriedByTheirFeetToo) {
  float x = -6;
  for (const char* name : {"anna", "lotta", "tom", "hilda", "mimi"}) {
    // x grows before it is used, so the five stand at -4, -2, 0, 2 and 4.
    const CharacterController* who = AddPerson(name, {x += 2, 3});
    for (const SpriteRenderer* leg : {who->LegRight(), who->LegLeft()}) {
      const Bounds seen = leg->WorldBounds();
      // A point 0.1 above the lower edge of each leg must lead to the person's own Draggable.
      const IInput* met = room.input->FindInput({seen.center.x, seen.Min().y + 0.1f});
      EXPECT_EQ(met, who->Get<Draggable>()) << name;
    }
  }
}

TEST_F(People, HaveShinyHair) {
  const auto* hair = AddPerson("anna", {0, 3})->object->GetBelow<CharacterHair>();
  // Compares colours in the coarser steps of Color32, so that tiny differences between floats
  // don't count.
  const auto lit = [](const Color& color) { return Color32(color); };
  auto* dyed = const_cast<CharacterHair*>(hair);
  dyed->SetColor(Color::kBlack);
  room.Step();
  // Black hair keeps a grey shine, and white hair is darker at the back, so neither becomes a flat
  // area.
  EXPECT_EQ(lit(hair->shine->color), lit({0.16f, 0.16f, 0.16f}));
  dyed->SetColor(Color::kWhite);
  room.Step();
  EXPECT_EQ(lit(hair->back->color), lit({0.775f, 0.775f, 0.775f}));
  dyed->ResetColor();
  // Needs no frame before it: this is the hair's own colour, not that of its renderers.
  EXPECT_EQ(hair->color, hair->originalHairColor);
  EXPECT_NE(hair->color, Color::kWhite);
}

}  // namespace
