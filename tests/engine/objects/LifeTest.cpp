/*
 * Drives objects, components, events, routines, tasks, scenes and assets through their lifetimes
 * and compares what happens with the expected order. The actors write to the shared Diary, and
 * Diary::Take() empties it, so each expectation covers just what came after the previous one.
 * Frames pass through explicit calls of FrameLoop::Step(), which makes delays countable. After
 * each test the fixture ends the game and empties the diary, so that the next test starts with
 * neither objects nor lines.
 */
#include <gmock/gmock.h>

#include <array>
#include "engine/objects/AssetKinds.h"

#include "engine/objects/Value.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "tests/engine/objects/actors/Actors.h"
#include "tests/support/Allocations.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class Life : public testing::Test {
 protected:
  void TearDown() override {
    // The game ends before the diary is emptied, because hooks that run at the end can still write
    // lines, which the next test would find.
    EndGame();
    Diary::Take();
  }

  // A template with one witness each: top, below it child.
  SceneObject* Family() {
    SceneObject* top = SceneObject::CreateTemplate("top");
    top->Add<Witness>();
    SceneObject::CreateTemplate("child", top->transform)->Add<Witness>();
    return top;
  }
};

TEST_F(Life, HooksOfABatchComeInOrder) {
  SceneObject* top = Family();
  EXPECT_THAT(Diary::Take(), IsEmpty()) << "no hook runs on a template";
  // Bringing the batch to life runs create for all of it and then enable for all of it. Start
  // waits for the next frame, where it comes before the first update.
  BringToLife(top);
  EXPECT_THAT(Diary::Take(), ElementsAre("top create", "child create", "top enable", "child enable"));
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("top start", "child start", "top update", "child update"));
  // This only marks the objects. They still get their update in the next frame, and the
  // destruction phase comes after it.
  Destroy(top);
  // Held as a Ref because that turns null when the object ends, which a plain pointer would not
  // do.
  Ref<SceneObject> child = top->transform->Child(0)->object;
  EXPECT_TRUE(child) << "usable until the destruction phase";
  EXPECT_TRUE(IsBeingDestroyed(child));
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("top update", "child update", "top disable", "child disable",
                                         "top destroy", "child destroy"));
  EXPECT_EQ(child, nullptr);
  EXPECT_THROW(child->SetActive(true), MissingReference);
}

// Its memory would go, and the other would still stand below it.
TEST_F(Life, NothingIsLeftBelowAnObjectThatEnds) {
  auto* grabber = SceneObject::Create("grabber")->Add<Grabber>();
  const Ref<SceneObject> toy = grabber->grabbed = SceneObject::Create("toy");
  // The grabber's OnDisable hangs the toy below the ending object, and its OnDestroy makes a new
  // child there. Neither stood below it when the end began, yet both have to go with it, and the
  // late child still gets its full set of hooks.
  DestroyNow(grabber->object);
  EXPECT_FALSE(toy);
  EXPECT_THAT(Diary::Take(), ElementsAre("late create", "late enable", "late disable", "late destroy"));
}

TEST_F(Life, AListGoesOnBehindWhatIsGone) {
  std::vector<Ref<SceneObject>> toys{nullptr};
  for (const char* name : {"ball", "kite", "drum", "bear"}) toys.push_back(SceneObject::Create(name));
  // The null in front shifts the indices, so 2 is the kite. With the bear gone as well, there are
  // gaps at the beginning, in the middle and at the end of the list.
  DestroyNow(toys[2]);
  DestroyNow(toys.back());
  std::string left;
  for (const SceneObject* toy : Existing(toys)) left += toy->name + ' ';
  EXPECT_EQ(left, "ball drum ");
}

TEST_F(Life, NobodyEscapesTheEndOfAnObject) {
  SceneObject* top = SceneObject::Create("top");
  const Ref<Runaway> runaway = SceneObject::Create("child", top->transform)->Add<Runaway>();
  runaway->object->Add<Witness>();
  // Switched off first, so that the child moving out from below an inactive parent would have a
  // reason to become active. An enable in the diary would show that it did.
  top->SetActive(false);
  Diary::Take();
  const Scene* scene = top->scene;
  DestroyNow(top);
  EXPECT_FALSE(runaway);
  EXPECT_THAT(Diary::Take(), ElementsAre("child destroy")) << "nor wakes up on the way";
  // Had the move to the top level succeeded, the child would stand here as a root.
  EXPECT_THAT(scene->Roots(), IsEmpty());
}

TEST_F(Life, WhoeverRemovesItselfDisturbsNobody) {
  SceneObject* top = SceneObject::CreateTemplate("top");
  // Added before the witness on purpose: the guest removes itself while the hooks of the batch are
  // being run, and the component behind it must not be skipped.
  top->Add<Guest>();
  top->Add<Witness>();
  BringToLife(top);
  EXPECT_THAT(Diary::Take(), ElementsAre("top create", "top enable"));
}

// Its memory would go twice.
TEST_F(Life, NothingEndsTwice) {
  SceneObject* top = SceneObject::Create("top");
  top->Add<Witness>();
  Diary::Take();
  // Ending the component runs its OnDisable, which asks for the same end again, and then its
  // OnDestroy, which ends the object around it. Each line may still appear just once, and the
  // frame afterwards must add none.
  DestroyNow(top->Add<Spoilsport>());
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("spoilsport destroy", "top disable", "top destroy"));
}

TEST_F(Life, AnInactiveObjectWaits) {
  SceneObject* top = Family();
  SceneObject* child = top->transform->Child(0)->object;
  // Switched off while still a template, so that even OnCreate is held back until the child is
  // switched on for the first time.
  child->SetActive(false);
  BringToLife(top);
  FrameLoop::Step();
  Diary::Take();
  child->SetActive(true);
  EXPECT_THAT(Diary::Take(), ElementsAre("child create", "child enable"));
  top->SetActive(false);
  EXPECT_THAT(Diary::Take(), ElementsAre("top disable", "child disable"));
  // The child was switched on and off again between two frames, so its start is still due.
  // Disabling the component now must keep that start, the enable and the update away when the
  // parent returns.
  child->Get<Witness>()->SetEnabled(false);
  top->SetActive(true);
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("top enable", "top update"))
      << "a disabled component does not start";
}

TEST_F(Life, AnExceptionStopsNobodyElse) {
  for (Hook hook :
       {Hook::OnCreate, Hook::OnEnable, Hook::OnStart, Hook::OnUpdate, Hook::OnDisable, Hook::OnDestroy}) {
    SceneObject* top = Family();
    // One hook fails per round, and only in top. The child, and the later hooks of top itself,
    // must go on as if nothing had happened.
    top->Get<Witness>()->throwsIn = int(hook);
    const Heard log;
    BringToLife(top);
    FrameLoop::Step();
    DestroyNow(top);
    // The witness writes its line before it throws, so the diary holds all twelve lines whichever
    // hook fails.
    EXPECT_THAT(Diary::Take(), ElementsAre("top create", "child create", "top enable", "child enable",
                                           "top start", "child start", "top update", "child update",
                                           "top disable", "child disable", "top destroy", "child destroy"));
    EXPECT_THAT(log.Lines(),
                ElementsAre(AllOf(testing::StartsWith("ouch in On"), testing::EndsWith(" [top (Witness)]"))));
  }
}

// A copied mother copies herself again, either inside the same call through OnCreate or from
// OnStart. Both ways must be stopped after a limited number of generations, with a single line in
// the log.
TEST_F(Life, WhatMakesItselfEndsAfterSomeGenerations) {
  for (const bool waits : {false, true}) {
    SceneObject* first = SceneObject::CreateTemplate("mother");
    first->Add<Mother>()->waits = waits;
    const Heard log;
    BringToLife(first);
    FrameLoop::Step();
    const std::size_t family = first->AllBelow<Mother>().size();
    EXPECT_LT(family, 30u);
    EXPECT_THAT(log.Lines(),
                ElementsAre(AllOf(testing::HasSubstr("and so on for ever"), testing::EndsWith("(Mother)]"))));
    // One more frame must not add to the family, or the limit would only have slowed it down.
    FrameLoop::Step();
    EXPECT_EQ(first->AllBelow<Mother>().size(), family);
    EXPECT_TRUE(Copy(Family())) << "all others can be copied";
    DestroyNow(first);
  }
}

// Thirty objects switch each other on before the last one makes a copy. Such a long chain must not
// be mistaken for something that copies itself without end.
TEST_F(Life, ALongChainOfSwitchesMayMakeSomethingAtItsEnd) {
  constexpr int kDominoes = 30;
  for (const bool waits : {false, true}) {
    SceneObject* next = nullptr;
    for (int i = 0; i < kDominoes; ++i) {
      SceneObject* one = SceneObject::Create("domino");
      // Switched off before the component is added, so that OnEnable does not run while next and
      // toy are still unset.
      one->SetActive(false);
      auto* domino = one->Add<Domino>();
      // Each new domino gets the one made before it and becomes the head. The very first has null
      // as its next, so it falls last and makes the toy.
      domino->next = std::exchange(next, one);
      domino->toy = SceneObject::CreateTemplate("toy");
      domino->waits = waits;
    }
    const Heard log;
    next->SetActive(true);
    FrameLoop::Step();
    EXPECT_THAT(log.Lines(), IsEmpty());
    ASSERT_TRUE(Scenes::FindObject("toy(Clone)"));
    // Removed so that the second round cannot find the toy of the first and pass without making
    // one.
    DestroyNow(Scenes::FindObject("toy(Clone)"));
  }
}

// Whatever points into the copied object must point to the counterpart in the copy, and whatever
// points elsewhere must stay as it is. This holds for plain references, for those in lists, and
// for those inside a shared or optional value.
TEST_F(Life, CopiesAreObjectsOfTheirOwn) {
  SceneObject* original = SceneObject::Create("toy");
  SceneObject* part = SceneObject::Create("part", original->transform);
  SceneObject* elsewhere = SceneObject::Create("elsewhere");
  auto* one = original->Add<Friend>();
  auto* two = part->Add<Friend>();
  one->best = two;
  one->inside = part;
  one->outside = elsewhere;
  one->others = {two, nullptr, elsewhere->transform};
  one->memory = std::make_shared<Memory>(Memory{"once", part});
  one->dream = Memory{"then", elsewhere};
  one->onCalled += {two, &Friend::Call};

  // Copying a component copies its whole object, children included, and gives back the counterpart
  // of that component.
  Friend* copy = Copy(one);
  EXPECT_EQ(copy->object->name, "toy(Clone)");
  Friend* copiedPart = copy->transform->Child(0)->Get<Friend>();
  EXPECT_NE(copiedPart, two);
  EXPECT_EQ(copy->best, copiedPart);
  EXPECT_EQ(copy->inside, copiedPart->object);
  EXPECT_EQ(copy->outside, elsewhere);
  EXPECT_THAT(copy->others, ElementsAre(copiedPart, nullptr, elsewhere->transform));
  EXPECT_EQ(copy->memory->text, "once");
  EXPECT_EQ(copy->memory->place, copiedPart->object);
  // The copy has a Memory of its own. If both shared one, turning its place towards the copy would
  // have changed the original too.
  EXPECT_EQ(one->memory->place, part);
  EXPECT_EQ(copy->dream->place, elsewhere);
  copy->Call(1);
  EXPECT_EQ(two->calls, 0) << "code subscribers are left out";
  EXPECT_THROW(Copy(static_cast<SceneObject*>(nullptr)), MissingReference) << "from an empty list";
  EXPECT_THROW(Copy(static_cast<Friend*>(nullptr)), MissingReference);
}

// The first handler removes the second, adds another at the end, ends the receiver of the third,
// and at last ends the raiser, whose own event is being raised at that moment.
TEST_F(Life, HandlersMayDoAnythingWhileAnEventIsRaised) {
  auto* raiser = SceneObject::Create("raiser")->Add<Friend>();
  auto* leaves = SceneObject::Create("leaves")->Add<Friend>();
  auto* dies = SceneObject::Create("dies")->Add<Friend>();
  auto* last = SceneObject::Create("last")->Add<Friend>();
  raiser->onCalled += {leaves, [&](int) {
                         raiser->onCalled -= {leaves, &Friend::Call};
                         raiser->onCalled += {last, &Friend::Call};
                         DestroyNow(dies->object);
                         // This comes last because the lines above still use the raiser.
                         DestroyNow(raiser->object);
                       }};
  raiser->onCalled += {leaves, &Friend::Call};
  raiser->onCalled += {dies, &Friend::Call};
  raiser->onCalled += {last, &Friend::Call};
  raiser->Call(1);
  EXPECT_EQ(leaves->calls, 1) << "the list is that of the beginning";
  // An ended receiver is skipped at once, unlike a removed handler, which is still called in this
  // round.
  EXPECT_EQ(dies->calls, 0);
  // Called once for the old entry; the one added meanwhile would make it 2.
  EXPECT_EQ(last->calls, 1);

  Event<> event;
  auto* worker = SceneObject::Create("worker")->Add<Worker>();
  event += {worker, &Worker::Ring};
  event += {worker, &Worker::Ring};
  event();
  EXPECT_EQ(worker->rings, 2);
  // The same handler was added twice and this takes away one of them, so the next call brings the
  // rings from 2 to 3.
  event -= {worker, &Worker::Ring};
  event();
  EXPECT_EQ(worker->rings, 3);
  event.Listen(false, {worker, &Worker::Ring});
  EXPECT_EQ(event.Count(), 0u);
  event.Listen(true, {worker, &Worker::Ring});
  EXPECT_EQ(event.Count(), 1u);
}

TEST_F(Life, HandlersTakeTheArgumentsThatTheyNeed) {
  auto* sender = SceneObject::Create("sender")->Add<Worker>();
  std::string heard;
  Event<Worker*, int, std::string> event;
  // Handlers may leave out arguments at the end, as the first three do, or the sender at the
  // front, as the two after them do.
  event += {sender, [&] { heard += "nothing "; }};
  event += {sender, [&](const Worker* who) { heard += std::string(who->Name()) + " "; }};
  event += {sender, [&](Worker*, int times) { heard += std::to_string(times) + " "; }};
  event += {sender, [&](int times) { heard += std::to_string(times) + " without the sender "; }};
  event += {sender, [&](int times, const std::string& text) { heard += std::to_string(times) + text; }};
  event(sender, 2, " bells");
  EXPECT_EQ(heard, "nothing sender 2 2 without the sender 2 bells");

  auto* called = SceneObject::Create("called")->Add<Friend>();
  // Call takes just an int, so it receives the 3 and neither the sender nor the text.
  event += {called, &Friend::Call};
  event(sender, 3, "");
  EXPECT_EQ(called->calls, 3);
}

TEST_F(Life, ListsOfReferencesAreSearchedForPointers) {
  struct Entry {
    Ref<Component> toy;
  };
  SceneObject* box = SceneObject::Create("box");
  auto* first = box->Add<Worker>();
  auto* second = box->Add<Worker>();
  const std::vector<Entry> entries{{nullptr}, {first}, {second}};
  // The range algorithms ask for more than a working ==: a reference and a pointer must also count
  // as comparable types. The lines here try this with pointers to derived classes, through a
  // member, and with a pointer to const.
  EXPECT_EQ(std::ranges::find(entries, second, &Entry::toy) - entries.begin(), 2);
  EXPECT_EQ(std::ranges::find(entries, box->transform, &Entry::toy), entries.end());
  const std::vector<Ref<Worker>> workers{first, second};
  const Worker* wanted = second;
  EXPECT_EQ(std::ranges::find(workers, wanted) - workers.begin(), 1);
  EXPECT_EQ(std::ranges::count(workers, first), 1);
  EXPECT_THAT(box->All<Worker>(), ElementsAre(first, second));
}

TEST_F(Life, RoutinesAndTimedCalls) {
  auto* worker = SceneObject::Create("worker")->Add<Worker>();
  auto* other = SceneObject::Create("other")->Add<Worker>();
  RoutineHandle running = worker->Start(worker->Count());
  EXPECT_THAT(Diary::Take(), ElementsAre("first")) << "the first step runs inside the start";
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("second"));
  // The half second takes 15 frames, so a frame lasts about a thirtieth of a second: after 14 the
  // routine still waits, and the 15th ends it.
  for (int i = 0; i < 14; ++i) FrameLoop::Step();
  EXPECT_TRUE(running.IsRunning());
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("half a second later"));
  EXPECT_FALSE(running.IsRunning());

  int frames = 0;
  int othersFrames = 0;
  running = worker->Start(worker->Endless(&frames));
  // The routine is a member of worker but is hosted by other. Switching worker off therefore
  // leaves it running, while destroying worker ends it, since its code uses that object.
  RoutineHandle hostedElsewhere = other->Start(worker->Endless(&othersFrames));
  worker->Invoke(&Worker::Ring, 0.1f);
  // This throws in the first of the three frames, and the routine beside it on the same host still
  // counts all of them.
  other->Start(worker->Fails());
  worker->object->SetActive(false);
  for (int i = 0; i < 3; ++i) FrameLoop::Step();
  // The single frame was counted inside the start, before the object was switched off. The other
  // routine counts 1 + 3 = 4.
  EXPECT_EQ(frames, 1) << "deactivating ends routines";
  EXPECT_FALSE(running.IsRunning());
  EXPECT_EQ(worker->rings, 1) << "but not timed calls";
  EXPECT_EQ(othersFrames, 4) << "nor those with another host";
  EXPECT_FALSE(worker->Start(worker->Count()).IsRunning());
  DestroyNow(worker->object);
  EXPECT_FALSE(hostedElsewhere.IsRunning());
  Diary::Take();

  other->Start(other->Nested());
  // One frame until the second line and 15 for the half second make 16.
  for (int i = 0; i < 16; ++i) FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("first", "second", "half a second later", "nested"))
      << "who waits for another one goes on in the frame in which that ends";
  other->Invoke(&Worker::Ring, 0.1f, 0.1f);
  // A tenth of a second is three frames, so the calls come in frames 3, 6 and 9.
  for (int i = 0; i < 10; ++i) FrameLoop::Step();
  EXPECT_EQ(other->rings, 3);
  other->CancelInvoke(&Worker::Ring);
  EXPECT_FALSE(other->IsInvoking(&Worker::Ring));
  other->rings = 0;
  // Three calls of one method wait side by side. Within ten frames only the first falls due, which
  // gives 5; finishing the others at once adds 20 and 300, which makes 325.
  other->Invoke(&Worker::RingTimes, 0.1f, 5);
  other->Invoke(&Worker::RingTimes, 10, 20);
  other->Invoke(&Worker::RingTimes, 20, 300);
  for (int i = 0; i < 10; ++i) FrameLoop::Step();
  EXPECT_EQ(other->rings, 5) << "each with a value of its own";
  other->FinishInvoke(&Worker::RingTimes);
  EXPECT_EQ(other->rings, 325);
  EXPECT_FALSE(other->IsInvoking(&Worker::RingTimes));
  // Here the routine destroys its own host in its first step, and the line it writes afterwards
  // must still be intact.
  other->Start(other->Suicide());
  FrameLoop::Step();
  EXPECT_THAT(Diary::Take(), ElementsAre("long enough to live outside of the string itself"));
}

TEST_F(Life, Tasks) {
  auto* worker = SceneObject::Create("worker")->Add<Worker>();
  auto* other = SceneObject::Create("other")->Add<Worker>();
  const auto step = [](int frames) {
    for (int i = 0; i < frames; ++i) {
      // Waiting for the worker threads before each frame keeps the number of frames independent of
      // how fast those threads happen to be.
      Workers::WaitUntilIdle();
      FrameLoop::Step();
    }
  };
  // The sum waits three frames for the delay, so it is not over after two. It then adds 10 from a
  // worker thread to the 1 it has, which gives 11.
  const Task<int> sum = worker->AddTwice();
  worker->Start(worker->WaitFor(sum));
  // Two routines wait for the same task, and each must get the result.
  other->Start(other->WaitFor(sum));
  step(2);
  EXPECT_FALSE(sum.IsOver());
  step(4);
  EXPECT_EQ(sum.Result(), 11);
  EXPECT_THAT(Diary::Take(), ElementsAre("11", "11"));

  const Heard log;
  CancellationSource source;
  {
    const Task<> cancelled = worker->FailLater(source);
    // The returned task is dropped at once and its token can't be cancelled by the source, so it
    // throws after a second with nobody there to receive the exception.
    worker->FailLater({});
    source.CancelAfter(0.1f);
    step(5);
    EXPECT_EQ(cancelled.Status(), TaskResult::Status::Cancelled);
    EXPECT_THROW(cancelled.Result(), OperationCancelled);
  }
  // A cancelled task is no failure and leaves nothing in the log.
  EXPECT_THAT(log.Lines(), IsEmpty());
  // Together with the five frames before, this goes past the 30 frames that the one-second delay
  // needs.
  step(30);
  EXPECT_THAT(log.Lines(), ElementsAre("ouch in a task that nobody waited for"));

  const Task<int> orphan = worker->Add(1);
  // The task runs in a member of worker, so it has to be cancelled rather than go on without its
  // object.
  DestroyNow(worker->object);
  step(5);
  EXPECT_EQ(orphan.Status(), TaskResult::Status::Cancelled);
  const Task<int> unfinished = other->Add(1);  // goes with the game
}

TEST_F(Life, ScenesComeAndGo) {
  // The reader fills in the scene and returns templates, which the loading then brings to life. An
  // exception from it counts as a failed load.
  Scenes::SetReader([](std::string_view name, Scene& scene) -> std::vector<SceneObject*> {
    if (name == "nowhere") throw std::runtime_error("no such scene");
    scene.name = name;
    return {SceneObject::CreateTemplate(std::string(name) + " thing")};
  });
  Scenes::Load("kitchen");
  FrameLoop::Step();
  // The Host functions run around the first scene, although the reader mentions no Host.
  EXPECT_THAT(Diary::Take(),
              ElementsAre("before", "host create", "host enable", "host start", "host update"));
  Ref<SceneObject> cup = Scenes::FindObject("kitchen thing");
  ASSERT_TRUE(cup);
  SceneObject* music = SceneObject::Create("music");
  EXPECT_EQ(music->scene, Scenes::Find("kitchen"));
  Scenes::Survive(music);
  auto failing = Scenes::Load("nowhere");
  FrameLoop::Step();
  EXPECT_TRUE(failing->isDone);
  EXPECT_EQ(failing->scene, nullptr);
  EXPECT_TRUE(cup) << "a scene that cannot be read ends no other";
  // Replacing a scene takes two frames, one to read the new scene and one to swap. The added scene
  // was asked for later, so it only arrives in the third.
  Scenes::Load("playroom");
  auto added = Scenes::Load("things", Scenes::Mode::Added);
  FrameLoop::Step();
  EXPECT_TRUE(cup) << "the next one is only read, and whoever comes after it waits";
  FrameLoop::Step();
  EXPECT_FALSE(cup);
  EXPECT_FALSE(added->isDone);
  FrameLoop::Step();
  EXPECT_TRUE(added->scene);
  EXPECT_EQ(Scenes::FindObject("music"), music);
  EXPECT_EQ(Scenes::Active()->name, "playroom");
  // Scenes can also be loaded by number; number 1 is later found under the name main.
  Scenes::Load(1, Scenes::Mode::Added);
  Scenes::Unload(added->scene);
  FrameLoop::Step();
  FrameLoop::Step();
  EXPECT_EQ(Scenes::FindObject("things thing"), nullptr);
  EXPECT_TRUE(Scenes::Find("main"));
}

TEST_F(Life, CallsByName) {
  auto* child = SceneObject::Create("child")->Add<Friend>();
  CallByName(child, "Call", std::array<Value, 1>{2});
  EXPECT_EQ(child->calls, 2);
  CallByName(child, "Shout", std::array<Value, 2>{"again ", 3});
  EXPECT_THAT(Diary::Take(), ElementsAre("again 3"));
  auto* worker = SceneObject::Create("worker")->Add<Worker>();
  Value answer = CallByName(child, "Greet", std::array<Value, 2>{worker, child->object});
  EXPECT_EQ(*answer.Get<std::string>(), "worker takes child") << "a derived class will do";
  EXPECT_TRUE(CallByName(child, "Call", std::array<Value, 1>{2.0f}).IsNone()) << "types are exact";
  EXPECT_TRUE(CallByName(child, "OnCreate").IsNone());
  // Call returns nothing even when it runs, so the empty answer above proves little. Only the
  // unchanged count shows that the float did not get through.
  EXPECT_EQ(child->calls, 2);
}

TEST_F(Life, AFrameThatOnlyUpdatesTakesNothingFromTheHeap) {
  auto* worker = SceneObject::Create("worker")->Add<Worker>();
  for (int i = 0; i < 100; ++i)
    SceneObject::Create("idle")->Add<Friend>()->onCalled += {worker, &Worker::Ring};
  int frames = 0;
  worker->Start(worker->Endless(&frames));
  worker->Invoke(&Worker::Ring, 0.1f, 0.1f);
  // The first frames run the pending starts and let lists reach their size, which may take memory,
  // so counting begins after them.
  for (int i = 0; i < 5; ++i) FrameLoop::Step();
  const Allocations allocations;
  // The routine goes on in every one of these frames and the timed call falls due repeatedly, so
  // both are covered by the count.
  for (int i = 0; i < 30; ++i) FrameLoop::Step();
  EXPECT_EQ(allocations.Count(), 0u);
}

TEST_F(Life, TemplatesAreFoundOnlyAmongAll) {
  const SceneObject* top = Family();
  // Including inactive objects does not bring in templates; only the search through all objects
  // finds them.
  EXPECT_THAT(Scenes::All<Witness>(Inactive::Include), IsEmpty());
  std::vector<Witness*> found;
  Object::FindAll(found);
  EXPECT_THAT(found, ElementsAre(top->Get<Witness>(), top->transform->Child(0)->Get<Witness>()));
}

TEST_F(Life, SearchesTakeNothingFromTheHeap) {
  SceneObject* shelf = SceneObject::Create("shelf");
  auto* first = SceneObject::Create("book", shelf->transform)->Add<Worker>();
  auto* second = SceneObject::Create("cup")->Add<Worker>();
  auto* kept = SceneObject::Create("keeper")->Add<Worker>();
  Scenes::Survive(kept->object);
  // Whoever survives scene changes is listed behind the objects of the ordinary scene.
  EXPECT_THAT(Scenes::All<Worker>(), ElementsAre(first, second, kept));
  shelf->SetActive(false);
  EXPECT_THAT(Scenes::All<Worker>(), ElementsAre(second, kept));

  const Allocations allocations;
  // The book stands below the shelf that was switched off, so the cup is the first match unless
  // inactive objects are included.
  EXPECT_EQ(Scenes::Get<Worker>(), second);
  EXPECT_EQ(Scenes::Active()->Get<Worker>(Inactive::Include), first);
  EXPECT_EQ(Scenes::Survivors()->Get<Worker>(), kept);
  EXPECT_EQ(allocations.Count(), 0u);
}

TEST_F(Life, Assets) {
  auto* palette = MakeAsset<Palette>("warm");
  palette->colours = {1, 2};
  auto* clone = CloneAsset(palette);
  clone->colours.push_back(3);
  EXPECT_EQ(palette->colours.size(), 2u);
  EXPECT_EQ(clone->colours.size(), 3u);
  const int id = clone->InstanceId();
  DestroyNow(clone);
  // Looked up by number because the pointer may not be used once its asset is destroyed.
  EXPECT_EQ(Object::ById(id), nullptr);
  EXPECT_EQ(Object::ById(palette->InstanceId()), palette);

  const Asset* song = LoadAsset(ClassOf<Song>::info, "la la");
  EXPECT_EQ(As<const Song>(song)->words, "la la");
  // Song::Load throws for this name, and its exception reaches the caller with its type unchanged.
  EXPECT_THROW(LoadAsset(ClassOf<Song>::info, "nowhere"), std::runtime_error);
  EXPECT_THROW(LoadAsset(ClassOf<Palette>::info, "la la"), std::invalid_argument);
}

}  // namespace
