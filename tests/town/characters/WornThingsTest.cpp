/*
 * Follows what a thing does to the person who has it: headgear flattens hair, effects act on the
 * other hand, a tail makes her float and a mirror takes her picture. Things get to her by finger
 * or straight through a socket, and each test also takes the cause away and expects the old state
 * back. Events are collected as words in a shared list, in the order in which they come. The last
 * tests ask conditions about people and sockets, and count the memory taken by a crowded frame.
 */
#include "engine/drawing/SortingGroup.h"
#include "framework/interaction/Socket.h"
#include "tests/support/Allocations.h"
#include "tests/town/characters/People.h"
#include "town/characters/CharacterContextualObject.h"
#include "town/characters/CharacterFishTail.h"
#include "town/characters/CharacterHair.h"
#include "town/characters/ConditionModule.h"
#include "town/characters/DraggableCharacterEffects.h"
#include "town/characters/EmotionsUI.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class WornThings : public People {
 protected:
  // Hair is flat while the front part shows the sprite kept for wearing something on top.
  static bool IsHairFlat(const CharacterController* who) {
    const auto* hair = who->object->GetBelow<CharacterHair>();
    return hair->front->sprite == hair->safeSprite;
  }
  // Hands over the words so far and empties the list, so that each check sees only what came after
  // the one before.
  std::vector<std::string> Take() { return std::exchange(told, {}); }

  std::vector<std::string> told;
};

TEST_F(WornThings, ANightcapShowsOnFlatHair) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  const SceneObject* cap = room.Put("nightcap", {5, 1.5f});
  const Vector2 head = anna->socketData.hat->transform->Position().XY();
  const auto onHead = [&] { return anna->socketData.hat->Count(); };
  room.Press(cap);
  room.Move(head + Vector2{0.2f, 0.1f}, 0.3f);
  room.Wait(0.5f);
  // The cap is still at the finger, yet the socket counts one: the preview is in it, and flattens
  // the hair already.
  EXPECT_EQ(onHead(), 1) << "a picture of it";
  EXPECT_TRUE(IsHairFlat(anna));
  room.Move({5, 5}, 0.3f);
  room.Wait(0.3f);
  EXPECT_EQ(onHead(), 0);
  EXPECT_FALSE(IsHairFlat(anna));

  room.Move(head, 0.3f);
  room.Wait(0.3f);
  room.Release();
  room.Wait(0.5f);
  EXPECT_TRUE(cap->transform->IsBelow(anna->transform));
  EXPECT_TRUE(IsHairFlat(anna));
  EXPECT_FALSE(cap->Get<SortingGroup>()->IsEnabled()) << "it is drawn between hair and hand";
  // Undoes both: the hair is full again, and the cap sorts its own sprites once more.
  room.Carry(cap, {5, 5});
  EXPECT_FALSE(IsHairFlat(anna));
  EXPECT_TRUE(cap->Get<SortingGroup>()->IsEnabled());
}

TEST_F(WornThings, HairStaysFlatBelowAHat) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  SceneObject* wig = room.Put("redWig", {5, 1.5f});
  SceneObject* hat = room.Put("strawHat", {7, 1.5f});
  room.Step();
  anna->socketData.wig->TryToReceive(wig);
  anna->socketData.hat->TryToReceive(hat);
  room.Wait(0.5f);
  // The hat still needs flat hair. Only when the last of both is gone may the hair rise.
  anna->socketData.wig->TryToRemove(wig, true, false);
  EXPECT_TRUE(IsHairFlat(anna));
  anna->socketData.hat->TryToRemove(hat, true, false);
  EXPECT_FALSE(IsHairFlat(anna));
}

TEST_F(WornThings, DoThingsToWhoHasThem) {
  using Effect = DraggableCharacterEffects::EffectType;
  CharacterController* anna = AddPerson("anna", {0, 3});
  SceneObject* cast = room.Put("apple", {5, 1.5f});
  const SceneObject* apple = room.Put("apple", {-5, 1.5f});
  auto* effects = cast->Add<DraggableCharacterEffects>();
  effects->triggerType = DraggableCharacterEffects::TriggerType::OnReceived;
  // With the tags of the left hand, the effects start when that hand receives the thing, and not
  // elsewhere.
  effects->triggeringTags = anna->socketData.handLeft->tags;
  for (const Effect effect : {Effect::DiscardRightHand, Effect::DisableRightHand, Effect::RaiseRightHand}) {
    effects->effectModules.push_back({effect, false});
  }
  // The right hand needs something in it, or there would be nothing to discard.
  room.Carry(apple, anna->socketData.handRight->transform->Position().XY());
  ASSERT_TRUE(anna->handRightFull);
  room.Carry(cast, anna->socketData.handLeft->transform->Position().XY());
  EXPECT_FALSE(apple->transform->IsBelow(anna->transform));
  EXPECT_FALSE(anna->socketData.handRight->IsEnabled());
  // The apple is gone and the socket is off, so only the raising can account for this.
  EXPECT_TRUE(anna->handRightFull) << "raised";
  room.Carry(cast, {5, 3});
  EXPECT_TRUE(anna->socketData.handRight->IsEnabled());
  EXPECT_FALSE(anna->handRightFull);
}

TEST_F(WornThings, TellWhatTheirWearerDoes) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  SceneObject* bear = room.Put("apple", {5, 1.5f});
  auto* tells = bear->Add<CharacterContextualObject>();
  const auto listen = [&](auto& event, const char* name) {
    // The name is captured by value, as the listeners are called long after listen has returned.
    event += {tells, [this, name] { told.emplace_back(name); }};
  };
  listen(tells->OnBodyStateStanding, "stands");
  listen(tells->OnBodyStateSitting, "sits");
  listen(tells->OnHandLeftRise, "left up");
  listen(tells->OnHandRightRise, "right up");
  listen(tells->OnHandAnyRise, "one up");
  listen(tells->OnHandAnyChange, "one changes");
  // One module asks for an age, one has a written condition, one asks for a gender. Anna meets
  // only the last, so of the three names just "a woman has it" may turn up.
  tells->modules.resize(3);
  tells->modules[0].useAge = tells->modules[2].useGender = true;
  tells->modules[0].age = CharacterAge::Child;
  tells->modules[1].conditions.Parse("target char_gender is 0");  // a man
  tells->modules[2].gender = CharacterGender::Female;
  const char* names[] = {"a child has it", "a man has it", "a woman has it"};
  for (int i = 0; i < 3; ++i) listen(tells->modules[i].OnReceived, names[i]);

  room.Carry(bear, anna->socketData.handLeft->transform->Position().XY());
  // On arrival her present state is told first, then the module that fits, then the hand that rose
  // to hold it.
  EXPECT_THAT(Take(), ElementsAre("stands", "a woman has it", "left up", "one up", "one changes"));
  anna->ChangeBodyState(CharacterState::LayingDown);
  anna->ChangeBodyState(CharacterState::Sitting);
  // Laying down has no listener here and leaves no word.
  EXPECT_THAT(Take(), ElementsAre("sits"));
  anna->ChangeRightHandState(true);
  EXPECT_THAT(Take(), ElementsAre("right up", "one up", "one changes"));
  // Both hands go down, and the words for it are thrown away, so that the next call starts from
  // two lowered hands.
  anna->ChangeLeftHandState(false);
  anna->ChangeRightHandState(false);
  Take();
  // Calls the event itself with both hands up. Each hand is told, but the events for any hand come
  // once, not twice.
  anna->onHandsStateChanged(anna, true, true);
  EXPECT_THAT(Take(), ElementsAre("left up", "one up", "one changes", "right up")) << "both at once";
  room.Carry(bear, {5, 3});
  Take();
  // The thing has left her, so it must not listen to her any more.
  anna->ChangeBodyState(CharacterState::Standing);
  EXPECT_THAT(told, IsEmpty());
}

TEST_F(WornThings, ATailFloats) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  Transform* body = anna->transform->Child(0);
  auto* rigid = anna->Get<Rigidbody2D>();
  // Remembered before the tail sets its own 0.3, to be compared once the tail is gone.
  const float gravity = rigid->gravityScale;
  SceneObject* object = SceneObject::Create("tail", body);
  auto* tail = object->Add<CharacterFishTail>();
  // Adding the component is enough to keep the tail's object out of what is saved.
  EXPECT_FALSE(object->IsSaved());
  tail->EquipAndSetup(anna, 0.3f);
  EXPECT_EQ(rigid->gravityScale, 0.3f);
  room.Wait(3);
  EXPECT_GT(body->LocalPosition().y, 0.5f);
  anna->ChangeBodyState(CharacterState::Sleeping);
  // Sleep hides the tail and puts the body back to its place at once; otherwise she would hover
  // above the bed.
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(body->LocalPosition(), Vector3());
  tail->UnequipAndDestroy();
  EXPECT_EQ(rigid->gravityScale, gravity);
}

TEST_F(WornThings, AMirrorShowsHerForAWhile) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  // A colour that nothing else is likely to give to the middle of the picture, which is checked
  // below.
  anna->SetSkinColor(Color::kGreen, true);
  SceneObject* object = room.Put("mirror", {5, 7});
  room.Wait(0.2f);
  auto* mirror = object->Get<EmotionsUI>();
  const auto* image = mirror->mainPanel->FindChild("image")->Get<SpriteRenderer>();
  EXPECT_FALSE(mirror->mainPanel->object->IsActive());
  mirror->OpenWindow(anna->Face());
  room.Wait(1);
  EXPECT_NEAR(mirror->mainPanel->LocalScale().x, 1, 0.01f);
  ASSERT_TRUE(image->sprite);
  Texture2D& picture = *image->sprite->texture;
  const Color32 cheek = picture.Pixel(picture.width / 2, picture.height / 2);
  EXPECT_GT(cheek.g, 2 * cheek.r) << "as green as she is";
  room.Wait(1.5f);
  // The mirror has been open for 2.5 seconds. Opening it again starts the time anew: after three
  // more, 5.5 since the first opening, it is still open, and two seconds later it is closed.
  mirror->OpenWindow(anna->Face());
  room.Wait(3);
  EXPECT_TRUE(mirror->open) << "once more three seconds";
  room.Wait(2);
  EXPECT_FALSE(mirror->mainPanel->object->IsActive());
  // The picture is given up with the window, not kept for next time.
  EXPECT_FALSE(image->sprite);
}

TEST_F(WornThings, AConditionAsksAboutPeopleAndPlaces) {
  const CharacterController* anna = AddPerson("anna", {0, 3});
  ConditionModule condition;
  // An empty condition accepts anybody, but not nobody.
  EXPECT_FALSE(condition.Check(nullptr));
  EXPECT_TRUE(condition.Check(anna));
  // The check of the state is on while its list is empty, so no state can match.
  condition.character.emplace().checkBodyState = true;
  EXPECT_FALSE(condition.Check(anna)) << "none of no states";
  condition.character->bodyState = {CharacterState::Sitting, CharacterState::Standing};
  EXPECT_TRUE(condition.Check(anna));
  condition.checkTags = true;
  condition.socketTags = anna->socketData.handLeft->tags;
  EXPECT_FALSE(condition.Check(anna));
  // The socket has the tags, which Anna herself lacks. The check of her state still applies, so
  // she must be found from her hand.
  EXPECT_TRUE(condition.Check(anna->socketData.handLeft));
}

TEST_F(WornThings, AFrameWithManyPeopleTakesNoMemory) {
  // Thirty people at x from -7 to 7, two in each place: number 17 gives 17 % 15 - 7 = -5.
  for (int i = 0; i < 30; ++i) room.Put("anna", {float(i % 15) - 7, 2.2f});
  const SceneObject* apple = room.Put("apple", {8, 1.5f});
  room.Wait(3);
  room.Press(apple);
  // The apple stays held in the middle of the crowd, so that the counted frames include people who
  // reach for it.
  room.Move({0, 3}, 0.5f);
  room.Wait(2);
  // Counts from here on. The waits before let whatever is allocated once, at the start or for the
  // reaching, happen outside the count.
  const Allocations allocations;
  room.Step(5);
  EXPECT_EQ(allocations.Count(), 0u);
}

}  // namespace
