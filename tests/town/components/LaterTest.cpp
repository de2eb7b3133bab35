/*
 * Tests what happens later or in turn: delayed events and their copies, a wait that goes on
 * through saves, a sequencer, and spawners. Time passes only when a test steps or waits, so the
 * durations can be added up and compared with the delay that was set. An ended wait shows in its
 * effect, such as a lamp switched off, a turned transform or a destroyed object. Sequencer steps
 * write their index into a list, and spawners are judged by the number of draggables in the active
 * scene.
 */
#include <gmock/gmock.h>

#include "engine/time/FrameLoop.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"
#include "tests/framework/serializer/SavedRoom.h"
#include "town/components/EventDelayer.h"
#include "town/components/EventDelayerCopier.h"
#include "town/components/EventSequencer.h"
#include "town/components/SimpleSpawner.h"

using testing::ElementsAre;

namespace {

struct LaterTest : testing::Test {
  Nursery room;
};

// Counts what happens to it through designer events.
FrameworkEvent Hide(SceneObject* thing) {
  FrameworkEvent event;
  // The method is called by its name with one stored argument, so the event amounts to
  // thing->SetActive(false).
  event.listeners = {{thing, "SetActive", std::array<Value, 1>{false}}};
  return event;
}

TEST_F(LaterTest, AWaitIsCountedOnce) {
  SceneObject* lamp = SceneObject::Create("lamp");
  auto* delayer = SceneObject::Create("clock")->Add<EventDelayer>();
  delayer->modules.resize(1);
  delayer->modules[0].minimumDelay = 2;
  delayer->modules[0].events = Hide(lamp);
  delayer->StartDelay(0);
  room.Wait(1);
  // Switching the component off and on must not start a second counter beside the first.
  delayer->SetEnabled(false);
  delayer->SetEnabled(true);
  delayer->object->SetActive(false);
  room.Wait(5);
  // Called by hand as a save would do it, in the middle of a wait; the time that is left must
  // survive it.
  delayer->modules[0].OnBeforeSerialize();
  delayer->object->SetActive(true);
  // The second before hiding and these 0.8 make 1.8 of the 2 seconds, while the 5 hidden ones do
  // not count. The next 0.4 make 2.2, and the lamp goes out.
  room.Wait(0.8f);
  EXPECT_TRUE(lamp->IsActive()) << "time stands still while it is hidden";
  room.Wait(0.4f);
  EXPECT_FALSE(lamp->IsActive());
  // Lit again, so that a second counter would show by putting it out once more.
  lamp->SetActive(true);
  room.Wait(3);
  EXPECT_TRUE(lamp->IsActive()) << "there was only one counter";

  delayer->StartDelayExtra(0, 1, 1);
  delayer->StopDelay(0);
  // There is one module, so index 7 does not exist; the call must simply do nothing.
  delayer->StartDelay(7);
  room.Wait(3);
  EXPECT_TRUE(lamp->IsActive());
}

TEST_F(LaterTest, EachCopyOfAWaitIsOnItsOwn) {
  SceneObject* clock = SceneObject::Create("clock");
  auto* original = clock->Add<EventDelayer>();
  original->modules.resize(1);
  original->modules[0].minimumDelay = 1;
  original->modules[0].destroyOnTrigger = true;
  // The listener names the clock's own transform. A copy has to turn the thing it sits on instead,
  // which is why the clock is still at 0 in the end.
  original->modules[0].events.listeners = {{clock->transform, "SetLocalAngle", std::array<Value, 1>{90.0f}}};
  auto* copier = clock->Add<EventDelayerCopier>();
  copier->delayer = original;
  // emplace_back returns the new entry, so this line both lists the Transform type and selects it
  // as the one to look for.
  copier->searchComponent = copier->components.emplace_back(ClassOf<Transform>::info.value);
  SceneObject* things[] = {SceneObject::Create("one"), SceneObject::Create("other")};
  for (const SceneObject* thing : things) copier->CopyDelay(thing->transform);
  room.Wait(1.5f);
  for (const SceneObject* thing : things) {
    EXPECT_NEAR(thing->transform->LocalAngle(), 90, 0.1f) << thing->name;
    // destroyOnTrigger takes away the copied delayer, not the thing that carried it. The original
    // was never started and stays.
    EXPECT_FALSE(thing->Get<EventDelayer>()) << thing->name;
  }
  EXPECT_EQ(clock->transform->LocalAngle(), 0);
  EXPECT_TRUE(clock->Get<EventDelayer>());
}

class SavedDelayer : public SavedRoom {};

TEST_F(SavedDelayer, GoesOnWithEachLoad) {
  SceneObject* clock = SceneObject::Create("clock");
  auto* delayer = clock->Add<EventDelayer>();
  // The module gets no listeners; made from a transform, it destroys that object when its time is
  // up.
  delayer->modules.emplace_back(clock->transform).minimumDelay = 3;
  delayer->StartDelay(0);
  const auto wait = [](float seconds) {
    for (int i = 0; i < seconds * FrameLoop::FrameRate(); ++i) FrameLoop::Step();
  };
  for (int visit = 0; visit < 2; ++visit) {
    wait(1);
    // Loading makes new objects, so the pointer has to be taken from the result. Each visit uses
    // up one second of the three.
    clock = Reload({clock}).at(0);
  }
  // A Ref turns false when its object is destroyed, which a plain pointer cannot tell. After the
  // two visits, 0.8 s make 2.8 and the object is there; 0.4 more make 3.2.
  const Ref<SceneObject> left = clock;
  wait(0.8f);
  EXPECT_TRUE(left);
  wait(0.4f);
  EXPECT_FALSE(left) << "three seconds in all";
}

TEST_F(LaterTest, WhatLiesInAThingFallsOutBeforeItGoes) {
  auto* basket = SceneObject::Create("basket")->Add<Socket>();
  basket->transform->SetPosition({0, 3, 0});
  Draggable* apple = Nursery::AddToy("apple", {0, 3});
  auto* handler = apple->object->Add<DraggableSocketHandler>();
  Draggable* ball = Nursery::AddToy("ball", {2, 3}, basket->transform);
  // The apple is put into the socket by hand, so the list, CurrentSocket and the parent must be
  // set to agree. The ball is merely a child, and it has to fall out as well.
  basket->elements = {handler};
  handler->CurrentSocket = basket;
  apple->transform->SetParent(basket->transform);
  auto* delayer = basket->object->Add<EventDelayer>();
  delayer->modules.emplace_back(basket->transform);
  const Ref<Socket> gone = basket;
  delayer->StartDelay(0);
  room.Wait(2);
  EXPECT_FALSE(gone);
  // Find would throw if the apple had gone with the basket. From a height of 3, below 2 means that
  // it is falling or has landed.
  EXPECT_LT(room.Find("apple")->transform->Position().y, 2);
  EXPECT_LT(ball->transform->Position().y, 2);
}

TEST_F(LaterTest, StepsFollowEachOther) {
  auto* sequencer = SceneObject::Create("chimes")->Add<EventSequencer>();
  sequencer->modules.resize(3);
  std::vector<int> played;
  for (int i = 0; i < 3; ++i) {
    sequencer->modules[i].onEvents += {sequencer, [&played, i] { played.push_back(i); }};
  }
  const auto run = [&](int frames) {
    // Clearing first drops what Play has noted inside its own call, so the result holds only what
    // the following frames played.
    played.clear();
    room.Step(frames);
    return played;
  };
  sequencer->Play(true);
  EXPECT_THAT(run(5), ElementsAre(1, 2)) << "the first one inside the call";
  EXPECT_EQ(sequencer->last, 2);
  EXPECT_FALSE(sequencer->isPlaying);

  sequencer->endBehaviour = EventSequencer::EndBehaviour::RewindAndPlay;
  // Step 1 now jumps back to step 0, so the order is 0, 1, 0, 1 and step 2 is not reached.
  sequencer->modules[1].endBehaviour = EventSequencer::Module::EndBehaviour::Jump;
  sequencer->Play(true);
  EXPECT_THAT(run(3), ElementsAre(1, 0, 1));
  sequencer->Stop(true);
  EXPECT_THAT(run(3), ElementsAre());

  sequencer->endBehaviour = EventSequencer::EndBehaviour::RewindAndStop;
  // With Stop on each step, one Play(false) plays one step and leaves the next for the following
  // call. After step 2 the sequence rewinds, so the fourth tap plays 0 again.
  for (auto& step : sequencer->modules) step.endBehaviour = EventSequencer::Module::EndBehaviour::Stop;
  played.clear();
  for (int tap = 0; tap < 5; ++tap) {
    sequencer->Play(false);
    room.Step(2);
  }
  EXPECT_THAT(played, ElementsAre(0, 1, 2, 0, 1)) << "one at each tap";
  sequencer->endBehaviour = EventSequencer::EndBehaviour::RewindAndPlay;
  for (auto& step : sequencer->modules) step.endBehaviour = EventSequencer::Module::EndBehaviour::Next;

  // Whatever plays it anew by itself.
  const std::pair<int, std::vector<int>> rounds[] = {{2, {1, 2, 0, 1, 2, 0}}, {0, {0, 0, 0, 0, 0, 0}}};
  // Each pair holds the step that restarts the sequence and what six frames then play. A restart
  // from step 2 looks like the usual round. One from step 0 never gets past 0, and must still play
  // once a frame instead of calling itself without end.
  for (const auto& [step, steps] : rounds) {
    // Kept in a variable because the same handler has to be removed below, or it would still
    // restart the next round.
    const Handler<void()> playAnew{sequencer, &EventSequencer::RewindAndPlay};
    sequencer->modules[step].onEvents += playAnew;
    sequencer->Play(true);
    EXPECT_EQ(run(6), steps);
    sequencer->modules[step].onEvents -= playAnew;
  }
  sequencer->Stop(true);

  // The sequence rewinds at its end but has no enabled step, so a search that went round until it
  // found one would hang here.
  for (auto& step : sequencer->modules) step.enabled = false, step.startDelay = 1;
  sequencer->Play(true);
  EXPECT_THAT(run(3), ElementsAre()) << "and the game goes on";
  sequencer->Stop(true);

  for (auto& step : sequencer->modules) step.enabled = true, step.startDelay = 0, step.endDelay = 0.5f;
  sequencer->Play(true);
  room.Wait(0.2f);
  played.clear();
  sequencer->Play(true);
  EXPECT_THAT(played, ElementsAre(0)) << "it begins anew";
  // The new run passes its first end delay at 0.5 s and its second not before 1 s. Had the first
  // run gone on counting, it would have added a move of its own after 0.3 s.
  room.Wait(0.6f);
  EXPECT_EQ(sequencer->current, 1);
}

// --- spawners ---

struct SpawnerTest : LaterTest {
  template <class Spawner = SimpleSpawner>
  Spawner* Make(const std::function<void(Spawner&)>& describe = {}) {
    SceneObject* machine = SceneObject::CreateTemplate("machine");
    SceneObject* place = SceneObject::CreateTemplate("place", machine->transform);
    place->transform->SetLocalPosition({0, 4, 0});
    auto* spawner = machine->Add<Spawner>();
    spawner->item = MakeTicket("ticket");
    spawner->spawnTransform = place->transform;
    spawner->beginFallAfter = false;
    // Runs before the spawner lives, because one kind spawns by itself as soon as it starts.
    if (describe) describe(*spawner);
    BringToLife(machine);
    room.Step();
    return spawner;
  }
  static SceneObject* MakeTicket(const char* name) {
    Draggable* ticket = Nursery::AddToy(name, {0, 1.5f});
    SceneObject* original = CopyAsTemplate(ticket->object);
    // A living toy is copied as a template and then destroyed. Make steps the room afterwards, so
    // the toy is gone before anything is counted.
    original->name = name;
    Destroy(ticket->object);
    return original;
  }
  int Count() const {
    int count = 0;
    // Returning false lets the visit go on to the next draggable.
    Scenes::Active()->Visit<Draggable>([&count](Draggable*) { return ++count, false; });
    return count;
  }
};

TEST_F(SpawnerTest, WaitsForItsTimeAndForRoom) {
  auto* spawner = Make();
  spawner->SpawnItem();
  EXPECT_EQ(Count(), 1);
  EXPECT_EQ(spawner->LastSpawned->name, "ticket(Clone)");
  // Each refusal is tested with the other reason out of the way: here the place may be taken but
  // the time is too short, later the time is up but the place is taken.
  spawner->onlySpawnInEmptyTransforms = false;
  spawner->SpawnItem();
  EXPECT_EQ(Count(), 1) << "too early";
  room.Wait(10.1f);
  spawner->onlySpawnInEmptyTransforms = true;
  spawner->SpawnItem();
  EXPECT_EQ(Count(), 1) << "no room";
  // About 180 s after it was spawned, the untouched copy has been removed.
  room.Wait(170);
  EXPECT_EQ(Count(), 0) << "nobody wanted it";
}

TEST_F(SpawnerTest, TakesTurnsUpToTheLastTemplate) {
  auto* spawner = Make<SimpleSpawner>([](SimpleSpawner& one) {
    one.items = {MakeTicket("a"), MakeTicket("b"), MakeTicket("c")};
    one.itemOrderSpawnOptions = SimpleSpawner::IndexSpawnOptions::InOrderAscending;
    // The next index is the last one plus one, so -1 begins with "a". After "c" it stays on the
    // last template instead of starting over.
    one.lastSpawnedIndex = -1;
    // Without a time limit or a need for room, four calls in one frame give four copies.
    one.spawnTimeLimit = 0;
    one.onlySpawnInEmptyTransforms = false;
    one.doNotDestroy = true;
  });
  std::string names;
  for (int i = 0; i < 4; ++i) {
    spawner->SpawnItem();
    names += spawner->LastSpawned->name[0];
  }
  EXPECT_EQ(names, "abcc");
  room.Wait(200);
  EXPECT_EQ(Count(), 4);
}

TEST_F(SpawnerTest, HasTheNextOneReadyWhenTheTimeIsUp) {
  auto* spawner = Make<ConstantSimpleSpawner>([](ConstantSimpleSpawner& one) { one.spawnTimeLimit = 2; });
  ASSERT_EQ(Count(), 1);
  SceneObject* first = spawner->LastSpawned;
  room.Wait(0.2f);
  room.Press(first);
  // The copy leaves its place about 0.4 s after the start, before the 2 s are over, so a free
  // place alone does not bring the next one.
  room.Move({5, 4}, 0.2f);
  EXPECT_EQ(Count(), 1) << "taken early";
  room.Wait(2);
  EXPECT_EQ(Count(), 2);
  EXPECT_NE(spawner->LastSpawned, first);
}

TEST_F(SpawnerTest, TakesTheLightOfASocketForNoGuest) {
  auto* spawner = Make<SimpleSpawner>([](SimpleSpawner& one) {
    one.spawnTransform->object->Add<Socket>();
    // This child is no draggable, so the place still counts as empty; the first copy then fills
    // it. The time limit is 0, so time cannot be what refuses the second.
    SceneObject::CreateTemplate("light", one.spawnTransform);
    one.item->Add<DraggableSocketHandler>();
    one.spawnTimeLimit = 0;
  });
  spawner->SpawnItem();
  EXPECT_EQ(Count(), 1);
  spawner->SpawnItem();
  EXPECT_EQ(Count(), 1) << "no room";
}

TEST_F(SpawnerTest, GivesItsCopiesToTheSocket) {
  auto* spawner = Make<HoldingSimpleSpawner>([](HoldingSimpleSpawner& one) {
    one.beginFallAfter = true;
    one.spawnTransform->object->Add<Socket>();
    one.item->Add<DraggableSocketHandler>();
  });
  spawner->SpawnItem();
  room.Wait(0.5f);
  // The socket does not accept the copy, but the copy remains in the room.
  EXPECT_EQ(spawner->spawnTransform->object->Get<Socket>()->Count(), 0) << "its kind does not fit";
  EXPECT_EQ(Count(), 1);
}

}  // namespace
