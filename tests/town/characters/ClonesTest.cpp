/*
 * Puts several copies of one person into a room, each stamped with the clock of the moment, and
 * runs the handler that keeps the copy stamped last. People without a tag are left alone. A second
 * test takes a dressed copy away from her things, and looks at which of them go with her.
 */
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/ClonesHandler.h"
#include "tests/town/characters/People.h"
#include "town/characters/CharacterClone.h"

namespace {

struct ClonesTest : People {
  CharacterClone* AddCopy(const std::string& who, float x, bool isTagged = true) {
    auto* copy = AddPerson(who, {x, 4})->Get<CharacterClone>();
    if (!isTagged) copy->characterTag = nullptr;
    // Gives each copy a later stamp than the one before.
    room.clock.Advance(1);
    copy->UpdateLastSaved();
    return copy;
  }
};

TEST_F(ClonesTest, OnlyTheNewestCopyOfSomebodyStays) {
  const Ref<CharacterClone> newest = AddCopy("anna", -6);
  const Ref<CharacterClone> tom = AddCopy("tom", -3), nobody = AddCopy("anna", 0, false),
                            nobodyElse = AddCopy("anna", 3, false);
  const Ref<CharacterClone> old = AddCopy("anna", 6);
  newest->UpdateLastSaved();
  // Without this step newest and old would share a stamp.
  room.clock.Advance(1);
  newest->UpdateLastSaved();
  ClonesHandler::HandleClones();
  EXPECT_TRUE(newest && tom);
  EXPECT_FALSE(old);
  EXPECT_TRUE(nobody && nobodyElse) << "whoever has no name has no copies";

  // carried now gets an earlier stamp than newest, and must win all the same.
  room.clock.Set(-24);
  const Ref<CharacterClone> carried = AddCopy("anna", -6);
  ClonesHandler::HandleClones();
  EXPECT_TRUE(carried && !newest) << "the clock was set back";
}

TEST_F(ClonesTest, WhatACopyWoreStaysUnlessItCameWithHer) {
  CharacterClone* copy = AddCopy("anna", 0);
  const auto& places = copy->Get<CharacterController>()->socketData;
  Draggable *hat = room.Put("strawHat", {-5, 2})->Get<Draggable>(),
            *shirt = room.Put("stripedShirt", {-6, 2})->Get<Draggable>(),
            *cup = room.Put("cup", {-7, 2})->Get<Draggable>();
  // Marks the shirt alone as hers from the start; hat and cup fall to the floor.
  shirt->originalParent.SetStoredComponent(places.outfit);
  ASSERT_TRUE(places.hat->TryToReceive(hat->object) && places.outfit->TryToReceive(shirt->object) &&
              places.handLeft->TryToReceive(cup->object));
  room.Wait(1);
  copy->LetGo();
  room.Wait(1);
  EXPECT_TRUE(shirt->transform->IsBelow(copy->transform));
  for (const Draggable* item : {hat, cup}) {
    EXPECT_EQ(item->transform->Parent(), room.floor->transform) << item->Name();
  }
}

}  // namespace
