/*
 * Dresses people and mannequins by carrying clothes to their outfit socket with a finger, as a
 * player would. A worn piece is drawn by copies of its sprites on the parts of the body, so the
 * tests look at the sprite names of these copies, at the clothes' place in the hierarchy and at
 * their colliders. They follow a piece from the preview through changes of pose and colour until
 * it is taken off, when body, light and collider must be as before. Who may wear what, and pairs,
 * are checked too.
 */
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "town/characters/Outfit.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/RawConditions.h"
#include "framework/shell/InputManager.h"
#include "tests/town/characters/People.h"
#include "town/characters/CharacterMannequin.h"
#include "town/characters/PregnantOutfit.h"
#include "town/light/FlatLightReceiver.h"

namespace {

class Outfits : public People {
 protected:
  // Clothes have to be dropped at the outfit socket, which isn't where the person's own transform
  // is.
  static Vector2 Middle(const CharacterBase* who) {
    return who->socketData.outfit->transform->Position().XY();
  }
  void PutOn(const CharacterBase* who, const SceneObject* clothes) { room.Carry(clothes, Middle(who)); }
  // The picture of a piece of clothing on a part of the body, as far as it can be seen.
  static std::string Worn(const std::vector<Ref<SpriteRenderer>>& copies) {
    const SpriteRenderer* copy = copies.empty() ? nullptr : copies.front().Get();
    return copy && copy->object->IsActiveInHierarchy() && copy->sprite ? copy->sprite->name : "";
  }
  // Both records must agree: the wearer that the outfit remembers, and its place below her in the
  // hierarchy.
  static bool Wears(const CharacterBase* who, const SceneObject* clothes) {
    return clothes->Get<Outfit>()->character.Get() == who && clothes->transform->IsBelow(who->transform);
  }
  // Takes the first worn piece with this text anywhere in its name, or null. It hides the global
  // Find in these tests, which is why that one is called as ::Find below.
  static SceneObject* Find(const CharacterBase* who, std::string_view name) {
    for (SocketHandlerBase* item : who->socketData.outfit->elements) {
      if (item->Name().find(name) != std::string_view::npos) return item->object;
    }
    return nullptr;
  }
};

TEST_F(Outfits, AreSeenBeforeTheyAreWorn) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  SceneObject* old = Find(anna, "daisyShirt");
  ASSERT_TRUE(old);
  const SceneObject* pullover = room.Put("pullover", {5, 1.5f});
  room.Press(pullover);
  // The finger stays down, so that up to the release everything is a preview and nothing is worn
  // yet.
  room.Move(Middle(anna), 0.3f);
  room.Wait(0.3f);
  EXPECT_FALSE(old->IsActive()) << "the preview stands in for it";
  EXPECT_TRUE(Find(anna, "leggings")->IsActive());
  EXPECT_FALSE(anna->underwearTorso->object->IsActive());
  room.Move({5, 5}, 0.3f);
  room.Wait(0.3f);
  // Moving away has to bring back the copies of the old shirt, not just its object.
  EXPECT_NE(Worn(old->Get<Outfit>()->torsoClone), "");
  room.Move(Middle(anna), 0.3f);
  room.Release();
  room.Wait(1);
  EXPECT_TRUE(Wears(anna, pullover));
  EXPECT_FALSE(Wears(anna, old));
  EXPECT_TRUE(old->IsActive()) << "it lies at her feet";
  // The leggings and the pullover: only the piece in the same place had to go.
  EXPECT_EQ(anna->socketData.outfit->Count(), 2);
}

TEST_F(Outfits, FollowTheBodyAndLeaveItAsItWas) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  auto* pullover = room.Put("pullover", {5, 1.5f})->Get<Outfit>();
  auto* raincoat = room.Put("raincoat", {-5, 1.5f})->Get<Outfit>();
  auto* jeans = room.Put("jeans", {-7, 1.5f})->Get<Outfit>();
  auto* light = pullover->Get<FlatLightReceiver>();
  // Taken before the first copy exists, to see at the end that no copy is left in the list.
  const auto lit = light->renderers.size();
  for (const Outfit* one : {pullover, raincoat, jeans}) PutOn(anna, one->object);
  EXPECT_EQ(Worn(pullover->armRightClone), "") << "below the sleeves of the coat";
  EXPECT_NE(Worn(raincoat->armRightClone), "");
  // On a person, fingers are meant to take her and not her clothes.
  EXPECT_FALSE(pullover->Owner()->draggableCollider->IsEnabled());

  // Names of the sprites in the old pose, to compare with after the change.
  const std::string standing = Worn(jeans->legLeftClone), free = Worn(raincoat->armLeftClone);
  anna->ChangeBodyState(CharacterState::Sitting);
  anna->ChangeLeftHandState(true);
  EXPECT_NE(Worn(jeans->legLeftClone), standing);
  EXPECT_NE(Worn(raincoat->armLeftClone), free);
  // Only the left hand was raised, so the right arm still shows the sprite that the left one had
  // when it was free.
  EXPECT_EQ(Worn(raincoat->armRightClone), free) << "the left one is the right one mirrored";

  anna->RemoveOutfitJacket();
  EXPECT_NE(Worn(pullover->armRightClone), "");
  anna->RemoveOutfitAll();
  room.Wait(1);
  EXPECT_EQ(anna->socketData.outfit->Count(), 0);
  EXPECT_TRUE(anna->underwearTorso->object->IsActive());
  EXPECT_TRUE(anna->underwearPelvis->object->IsActive());
  EXPECT_TRUE(pullover->Owner()->draggableCollider->IsEnabled());
  EXPECT_EQ(light->renderers.size(), lit) << "the folded look stays in the light, the copies don't";
  EXPECT_EQ(anna->outfitData.torso->ChildCount(), 0);
}

TEST_F(Outfits, TakeTheirNewColourWhenTheyArePutOn) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  auto* pullover = room.Put("pullover", {5, 1.5f})->Get<Outfit>();
  pullover->tintChannels = {Color::kWhite};
  // Torso and right arm share channel 0, but the arm refuses tints: red for the channel gives a
  // red torso and a white arm.
  pullover->torso.front().channel = pullover->armRight.front().channel = 0;
  pullover->armRight.front().tintable = false;
  pullover->TintLayers(1, Color::kBlack);  // there is none
  pullover->TintLayers(0, Color::kRed);
  // The tint came before there were copies, so they must take it over when they are made.
  PutOn(anna, pullover->object);
  EXPECT_EQ(pullover->torsoClone.front()->color, Color::kRed);
  EXPECT_EQ(pullover->armRightClone.front()->color, Color::kWhite);
}

TEST_F(Outfits, FitBabiesOrAllOthers) {
  const CharacterController* anna = AddPerson("anna", {0, 3});
  const CharacterController* mimi = AddPerson("mimi", {4, 2});
  const SceneObject* romper = room.Put("romper", {7, 1.5f});
  const SceneObject* pullover = room.Put("pullover", {-5, 1.5f});
  PutOn(anna, romper);
  EXPECT_FALSE(Wears(anna, romper));
  PutOn(mimi, romper);
  EXPECT_TRUE(Wears(mimi, romper));
  PutOn(mimi, pullover);
  EXPECT_FALSE(Wears(mimi, pullover));
}

TEST_F(Outfits, ShowABellyOnGrownUpWomen) {
  const CharacterController* anna = AddPerson("anna", {0, 3});
  const CharacterController* tom = AddPerson("tom", {4, 3});
  auto* mannequin = room.Put("mannequin", {-5, 4})->Get<CharacterMannequin>();
  auto* dress = room.Put("bellyDress", {7, 1.5f})->Get<PregnantOutfit>();
  // Puts the one dress on somebody and tells if its belly is seen. The dress moves from wearer to
  // wearer, so the order of the calls below matters.
  const auto showsBelly = [&](const CharacterBase* who) {
    PutOn(who, dress->object);
    EXPECT_TRUE(Wears(who, dress->object));
    return dress->GetPregnantCloneTransform()->object->IsActive();
  };
  EXPECT_FALSE(showsBelly(mannequin));
  EXPECT_TRUE(showsBelly(anna)) << "a finger took it off the mannequin";
  dress->HidePregnantState();
  // A change of pose after the belly was hidden must not bring it back.
  dress->OnBodyStateChanged(nullptr, CharacterState::Standing);
  EXPECT_FALSE(dress->GetPregnantCloneTransform()->object->IsActive());
  // A finger can't pull the dress off a person, so it is taken off by a call before Tom gets it.
  dress->character->RemoveOutfitShirt();
  room.Wait(1);
  EXPECT_FALSE(showsBelly(tom));
}

TEST_F(Outfits, ComeOffAMannequinWhereTheyAreDrawn) {
  auto* mannequin = room.Put("mannequin", {0, 4})->Get<CharacterMannequin>();
  // Asks about a child of the mannequin, so the condition has to find the mannequin from a part of
  // it.
  EXPECT_TRUE(
      RawConditions::Check(nullptr, mannequin->transform->Child(0)->object, "target is_mannequin is true"));
  const SceneObject* anna = AddPerson("anna", {5, 3})->object;
  const SceneObject* dress = room.Put("summerDress", {-5, 1.5f});
  const auto* fingers = dress->Get<Draggable>()->draggableCollider.Get();
  // The collider grows to the drawn size while the dress is worn, and must shrink to exactly this
  // one afterwards.
  const Vector2 size = fingers->WorldBounds().Size().XY();
  PutOn(mannequin, dress);
  ASSERT_TRUE(Wears(mannequin, dress));
  EXPECT_GT(fingers->WorldBounds().Size().y, size.y);
  room.Carry(dress, {-5, 5});
  EXPECT_FALSE(Wears(mannequin, dress));
  EXPECT_EQ(fingers->WorldBounds().Size().XY(), size);

  // A mannequin that keeps its clothes switches their collider off, as people do.
  mannequin->canUndress = false;
  PutOn(mannequin, dress);
  EXPECT_FALSE(fingers->IsEnabled());
  mannequin->acceptOutfitJacket = false;
  const SceneObject* raincoat = room.Put("raincoat", {-5, 1.5f});
  PutOn(mannequin, raincoat);
  EXPECT_FALSE(Wears(mannequin, raincoat));
  // The outfit socket takes clothes, not whoever is dropped on it.
  room.Carry(anna, Middle(mannequin));
  EXPECT_FALSE(anna->transform->IsBelow(mannequin->transform));
}

TEST_F(Outfits, BootsAndMittensComeInPairs) {
  const CharacterController* anna = AddPerson("anna", {0, 3});
  const CharacterController* mimi = AddPerson("mimi", {5, 2});
  // With Mimi in Anna's hand, a second set of sockets is close by; the pairs must not end up on
  // her.
  room.Carry(mimi->object, anna->socketData.handLeft->transform->Position().XY());
  ASSERT_TRUE(mimi->transform->IsBelow(anna->transform));
  // A structured binding has to name all members in the order of their declaration, also those not
  // used here.
  const auto& [outfit, neck, hat, wig, mouth, face, handRight, handLeft, shoeRight, shoeLeft, gloveRight,
               gloveLeft] = anna->socketData;
  for (const auto& [name, right, left] :
       {std::tuple("boot", shoeRight.Get(), shoeLeft.Get()), {"mitten", gloveRight.Get(), gloveLeft.Get()}}) {
    const SceneObject* one = room.Put(name, {-5, 1.5f});
    // One piece is dropped slightly beside the right socket, and both sockets must be filled: the
    // twin comes by itself.
    room.Carry(one, right->transform->Position().XY() + Vector2{-0.2f, 0});
    EXPECT_EQ(right->Count() + left->Count(), 2) << name;
    EXPECT_EQ(mimi->socketData.shoeRight->Count() + mimi->socketData.gloveRight->Count(), 0);
    // Either socket may have got the piece that was carried, so the twin is looked for in the
    // other.
    Socket* other = one->transform->IsBelow(right->transform) ? left : right;
    const SceneObject* twin = other->elements.front()->object;
    if (name == std::string_view("boot")) {  // fingers have her foot, and a button takes it off
      EXPECT_EQ(::Find<InputManager>()->FindInput(twin->transform->Position().XY()), anna->Get<Draggable>());
      other->TryToRemoveAll(true, false);
    } else {
      room.Carry(twin, {-5, 5});
      EXPECT_NEAR(one->transform->Position().x, -5, 0.5f) << "it is in the hand that pulled at its twin";
    }
    // Taking off the twin alone has emptied both sockets.
    EXPECT_EQ(right->Count() + left->Count(), 0) << name;
  }
}

TEST(OutfitNames, AreShortInReports) {
  // Letters become small, "outfit" and closed brackets with their content go, quotes too, and
  // spaces turn into underscores. In the second case three spaces are left between "red" and
  // "cool", hence three underscores; at the end of a name they are dropped. An open bracket stays,
  // and a name is cut after 40 characters.
  const std::pair<const char*, std::string> cases[] = {
      {"Summer Outfit (Clone)", "summer"},
      {"Red Outfit (Summer) 'Cool'", "red___cool"},
      {"coat (new", "coat_(new"},
      {"a very very long name of a piece of clothing", "a_very_very_long_name_of_a_piece_of_clot"},
      {"Outfit", ""}};
  for (const auto& [name, reported] : cases) EXPECT_EQ(Outfit::NameForReport(name), reported);
}

}  // namespace
