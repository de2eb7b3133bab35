/*
 * Checks for toys and skins alike that a purchase waits until it is saved, unless it is to count
 * at once, and that it outlives a killed game until it is reset.
 */
#include "framework/rooms/BuyHandlers.h"
#include "tests/framework/navigation/RoomsTest.h"

namespace {

// The same for toys and skins.
template <class Buys, class TagClass>
void BuyAndForget(RoomsTest& test) {
  auto* tag = MakeAsset<TagClass>("KITE");
  const auto counter = [] { return SceneObject::Create("counter")->Add<Buys>(); };
  Buys* buys = counter();
  buys->UnlockItem(tag, "Cellar", false);
  EXPECT_FALSE(buys->IsItemUnlocked(tag)) << "it waits";
  buys->SaveItems();
  EXPECT_TRUE(buys->IsItemUnlocked(tag));
  EXPECT_FALSE(buys->IsItemDelivered(tag));

  test.game.Step();
  test.game.Restart(TestGame::Ending::Killed);
  test.Enter("Attic");
  // Tag and counter are made anew after the restart, and a tag of the same name has to find the
  // saved purchase.
  tag = MakeAsset<TagClass>("KITE");
  buys = counter();
  EXPECT_TRUE(buys->IsItemUnlocked(tag)) << "paid for once and for all";
  buys->UnlockItem(tag, "Cellar", false);
  buys->ResetItems();
  buys->SaveItems();
  EXPECT_FALSE(buys->IsItemUnlocked(tag));
  buys->UnlockItem(tag, "Cellar", true);
  EXPECT_TRUE(buys->IsItemUnlocked(tag));
  EXPECT_THAT(test.game.Errors(), IsEmpty());
}

TEST_F(RoomsTest, WhatIsPaidForIsKept) {
  BuyAndForget<DraggableBuyHandler, KeyTag>(*this);
  BuyAndForget<SkinBuyHandler, SkinTag>(*this);
}

}  // namespace
