#include "town/characters/Outfit.h"

#include "engine/drawing/SpriteRenderer.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/town/characters/People.h"
#include "town/characters/CharacterMannequin.h"
#include "town/environment/FlatLightReceiver.h"

using namespace Framework::Core;

namespace {

class Outfits : public People {
 protected:
  static Vector2 Middle(const CharacterBase* who) {
    return who->socketData.outfit->transform->Position().XY();
  }
  void PutOn(const CharacterBase* who, const SceneObject* clothes) { Carry(clothes, Middle(who)); }
  // The picture of a piece of clothing on a part of the body, as far as it can be seen.
  static std::string Worn(const std::vector<Ref<SpriteRenderer>>& copies) {
    const SpriteRenderer* copy = copies.empty() ? nullptr : copies.front().Get();
    return copy && copy->object->IsActiveInHierarchy() && copy->sprite ? copy->sprite->name : "";
  }
  static bool Wears(const CharacterBase* who, const SceneObject* clothes) {
    return clothes->Get<Outfit>()->character.Get() == who && clothes->transform->IsBelow(who->transform);
  }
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
  const SceneObject* pullover = Add("pullover", {5, 1.5f});
  room.Press(pullover);
  room.Move(Middle(anna), 0.3f);
  room.Wait(0.3f);
  EXPECT_FALSE(old->IsActive()) << "the preview stands in for it";
  EXPECT_TRUE(Find(anna, "leggings")->IsActive());
  EXPECT_FALSE(anna->underwearTorso->object->IsActive());
  room.Move({5, 5}, 0.3f);
  room.Wait(0.3f);
  EXPECT_NE(Worn(old->Get<Outfit>()->torsoClone), "");
  room.Move(Middle(anna), 0.3f);
  room.Release();
  room.Wait(1);
  EXPECT_TRUE(Wears(anna, pullover));
  EXPECT_FALSE(Wears(anna, old));
  EXPECT_TRUE(old->IsActive()) << "it lies at her feet";
  EXPECT_EQ(anna->socketData.outfit->Count(), 2);
}

TEST_F(Outfits, FollowTheBodyAndLeaveItAsItWas) {
  CharacterController* anna = AddPerson("anna", {0, 3});
  auto* pullover = Add("pullover", {5, 1.5f})->Get<Outfit>();
  auto* raincoat = Add("raincoat", {-5, 1.5f})->Get<Outfit>();
  auto* jeans = Add("jeans", {-7, 1.5f})->Get<Outfit>();
  auto* light = pullover->Get<FlatLightReceiver>();
  const auto lit = light->renderers.size();
  for (const Outfit* one : {pullover, raincoat, jeans}) PutOn(anna, one->object);
  EXPECT_EQ(Worn(pullover->armRightClone), "") << "below the sleeves of the coat";
  EXPECT_NE(Worn(raincoat->armRightClone), "");
  EXPECT_FALSE(pullover->Owner()->draggableCollider->IsEnabled());

  const std::string standing = Worn(jeans->legLeftClone), free = Worn(raincoat->armLeftClone);
  anna->ChangeBodyState(CharacterState::Sitting);
  anna->ChangeLeftHandState(true);
  EXPECT_NE(Worn(jeans->legLeftClone), standing);
  EXPECT_NE(Worn(raincoat->armLeftClone), free);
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
  auto* pullover = Add("pullover", {5, 1.5f})->Get<Outfit>();
  pullover->tintChannels = {Color::kWhite};
  pullover->torso.front().channel = pullover->armRight.front().channel = 0;
  pullover->armRight.front().tintable = false;
  pullover->TintLayers(1, Color::kBlack);  // there is none
  pullover->TintLayers(0, Color::kRed);
  PutOn(anna, pullover->object);
  EXPECT_EQ(pullover->torsoClone.front()->color, Color::kRed);
  EXPECT_EQ(pullover->armRightClone.front()->color, Color::kWhite);
}

TEST(OutfitNames, AreShortInReports) {
  const std::pair<const char*, std::string> cases[] = {
      {"Summer Outfit (Clone)", "summer"},
      {"Red Outfit (Summer) 'Cool'", "red___cool"},
      {"coat (new", "coat_(new"},
      {"a very very long name of a piece of clothing", "a_very_very_long_name_of_a_piece_of_clot"},
      {"Outfit", ""}};
  for (const auto& [name, reported] : cases) EXPECT_EQ(Outfit::NameForReport(name), reported);
}

}  // namespace
