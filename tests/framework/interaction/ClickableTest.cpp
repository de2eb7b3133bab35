/*
 * Checks what a Clickable makes of fingers: when a press is a tap, how long it rests afterwards,
 * what it keeps from things behind it, and when it sounds. The fixture starts an InputManager and
 * a SoundManager inside a TestGame, and Make creates things that write their events into a list.
 * Tests press, move and release through the game, then compare what Told returns. Time matters
 * throughout, as rests, tap lengths and sounds run on the game's clock, so the waits between
 * touches are part of each test.
 */
#include <gmock/gmock.h>

#include "engine/drawing/Camera.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/drawing/Texture2D.h"
#include "engine/objects/Copy.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/time/FrameLoop.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Lever.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"
#include "tests/TestGame.h"
#include "tests/support/Allocations.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class ClickableTest : public testing::Test {
 protected:
  ClickableTest() {
    input->raycastLayerMask = LayerMask{-1};
    // The managers are entered while the object is still a template, because BringToLife starts
    // the runner and it has to know them by then. The step after it lets them begin.
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {input.Get(), MakeAsset<SoundManager>()};
    BringToLife(managers);
    game.Step();
  }

  Clickable* Make(const char* name, int order, Vector2 position = {}) {
    SceneObject* object = SceneObject::Create(name);
    object->transform->SetPosition(position);
    object->Add<BoxCollider2D>()->isTrigger = true;
    object->Add<SortingGroup>()->sortingOrder = order;
    auto* clickable = object->Add<Clickable>();
    // Comes after the collider and the group were added, so that the clickable can find both on
    // its object.
    clickable->FillReferences();
    clickable->onPointerDown += {clickable, [this](DownInputData data) { Tell(data.target, "down"); }};
    clickable->onPointerHold += {clickable, [this](HoldInputData data) { Tell(data.target, "hold"); }};
    clickable->onPointerUp +=
        {clickable, [this](UpInputData data) { Tell(data.target, data.isTap ? "up" : "late up"); }};
    clickable->onPointerTap += {clickable, [this](UpInputData data) { Tell(data.target, "tap"); }};
    return clickable;
  }
  void Tell(IInput* target, const char* what) {
    // The cast holds because the events come from things that Make has created, and those are
    // Clickables.
    told.push_back(std::string(static_cast<Clickable*>(target)->Name()) + " " + what);
  }
  // Empties the list as well, so each check sees just what has happened since the last one.
  // Calling it without using the result throws old events away.
  std::vector<std::string> Told() { return std::exchange(told, {}); }

  TestGame game;
  const Ref<InputManager> input = MakeAsset<InputManager>();
  std::vector<std::string> told;
};

TEST_F(ClickableTest, OnlyAShortPressIsATap) {
  Make("bell", 0);
  game.Press("bell");
  game.Step();
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("bell down", "bell hold", "bell up", "bell tap"));

  game.Wait(0.2f);
  game.Press("bell");
  // With the settings as they are by default, 0.3 seconds is too long for a tap: the release still
  // comes, but neither as a tap nor with isTap set.
  game.Wait(0.3f);
  Told();
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("bell late up"));
}

// As those of small children do.
TEST_F(ClickableTest, ASlowFingerTapsAsLongAsItKeepsItsPlace) {
  Make("bell", 0);
  input->longestTap = 0.5f;
  input->trembling = 0.1f;
  // The farthest point counts, not the end: a finger that goes 0.3 away and returns has left the
  // 0.1 that trembling allows. A very short press of 0.07 seconds is a tap even if it travels 3
  // units, and 0.7 seconds is over the longest tap of 0.5 however still it is.
  const struct {
    const char* what;
    float seconds, farthest, end, slide;  // units
    bool isDropped, isTap;
  } cases[] = {
      {"it is still", 0.4f, 0, 0, 0, false, true},
      {"it trembles", 0.4f, 0.08f, -0.08f, 0, false, true},
      {"the room slides below it", 0.4f, 0, 0, 1, false, true},
      {"it comes back", 0.4f, 0.3f, 0, 0, false, false},
      {"it holds the bell", 0.7f, 0, 0, 0, false, false},
      {"it is taken away", 0.4f, 0, 0, 0, true, false},
      {"it is quick", 0.07f, 0.3f, 3, 0, false, true},
  };
  for (const auto& [what, seconds, farthest, end, slide, isDropped, isTap] : cases) {
    Transform* camera = Camera::Main()->transform;
    game.Press("bell");
    game.Move({farthest, 0}, seconds / 2);
    // Camera and finger both go on by the same distance in the world, so on the screen the finger
    // stays where it was.
    camera->SetPosition(camera->Position() + Vector3{slide, 0, 0});
    game.Move({slide + end, 0}, seconds / 2);
    // The step lets the dropped input arrive before the finger is lifted, otherwise the release
    // could not be told from an ordinary one.
    if (isDropped) input->DropAllInputs(), game.Step();
    game.Release();
    camera->SetPosition(camera->Position() - Vector3{slide, 0, 0});
    game.Wait(0.1f);
    const std::vector<std::string> all = Told();
    // The bool serves as a count: exactly one tap or none.
    EXPECT_EQ(std::ranges::count(all, "bell tap"), isTap) << what;
  }
}

TEST_F(ClickableTest, AFingerTapsOrSlidesTheRoomAndNeverDoesBoth) {
  Clickable* bell = Make("bell", 0);
  // A listener that follows the finger would keep it from the room, as the end of this test shows,
  // so those that Make has added are taken off.
  bell->onPointerHold = {};
  bell->onPointerUp = {};
  input->longestTap = 0.5f;
  input->trembling = 0.1f;
  input->slipping = 1;
  input->slidesFromButtons = true;
  int slides = 0;
  input->pointerBackground += {bell, [&] { ++slides; }};
  // Quick fingers may slip up to 1 unit: 0.9 is still a tap, 2 slides the room, even when the
  // finger returns to 0. The slow pull stays below 1 too, but takes 0.8 seconds, longer than a tap
  // may last, and so it slides.
  const struct {
    const char* what;
    float seconds, farthest, end;  // units
    bool isTap;
  } cases[] = {
      {"a small child's tap", 0.4f, 0.08f, 0, true},
      {"a quick tap that slips", 0.05f, 0.5f, 0.9f, true},
      {"a flick", 0.05f, 1, 2, false},
      {"a flick there and back", 0.05f, 2, 0, false},
      {"a slow pull", 0.8f, 0.5f, 0.9f, false},
  };
  const auto play = [&](const auto& finger) {
    game.Press("bell");
    game.Move({finger.farthest, 0}, finger.seconds / 2);
    game.Move({finger.end, 0}, finger.seconds / 2);
    game.Release();
    game.Wait(0.1f);
  };
  for (const auto& finger : cases) {
    play(finger);
    const std::vector<std::string> all = Told();
    EXPECT_EQ(std::ranges::count(all, "bell tap"), finger.isTap) << finger.what;
    // Either a tap or at least one slide, never both and never neither. The exchange sets the
    // count back for the next finger.
    EXPECT_EQ(std::exchange(slides, 0) == 0, finger.isTap) << finger.what;
  }

  // Whoever follows the finger keeps it.
  bell->pointerHold.listeners.emplace_back();
  for (const auto& finger : cases) play(finger);
  EXPECT_EQ(slides, 0);
}

TEST_F(ClickableTest, ALeverCountsHoweverItWasPulled) {
  Make("crank", 0)->object->Add<Lever>();
  const auto taps = [&] {
    game.Wait(0.1f);
    const std::vector<std::string> all = Told();
    return std::ranges::count(all, "crank tap");
  };
  game.Tap("crank");
  EXPECT_EQ(taps(), 1);
  for (const int finger : {0, 1}) game.Press("crank", finger);
  // Pulls of 0.4 seconds would be too long for a tap on a plain clickable; with a Lever on the
  // object the release counts all the same, once for both fingers.
  for (const int finger : {0, 1}) game.Move({2, 1}, 0.4f, finger);
  for (const int finger : {0, 1}) game.Release(finger);
  EXPECT_EQ(taps(), 1) << "a whole hand pulls once";

  game.Press("crank");
  game.Move({2, 1}, 0.4f);
  input->DropAllInputs();
  game.Step();
  EXPECT_EQ(taps(), 0) << "the finger was taken away";
}

TEST_F(ClickableTest, RestsAfterEachRelease) {
  Clickable* bell = Make("bell", 0);
  game.Tap("bell");
  Told();
  game.Tap("bell");
  // The second tap comes within the rest that follows the first release and is not heard at all,
  // not even its press. After 0.2 seconds the bell answers again.
  EXPECT_THAT(Told(), IsEmpty());
  game.Wait(0.2f);
  game.Tap("bell");
  EXPECT_THAT(Told(), ElementsAre("bell down", "bell up", "bell tap"));

  game.Wait(0.2f);
  bell->SimulateTap();
  // A simulated tap has no press, just up and tap, and it obeys the same rest: the second one is
  // swallowed.
  bell->SimulateTap();
  EXPECT_THAT(Told(), ElementsAre("bell up", "bell tap"));
}

TEST_F(ClickableTest, HearsEachOfSeveralQuickTaps) {
  Clickable* bell = Make("bell", 0);
  const auto tapFourTimes = [&] {
    Told();
    for (int tap = 0; tap < 4; ++tap) {
      game.Press("bell");
      game.Wait(0.1f);
      game.Release();
      game.Step();
    }
    return std::ranges::count(Told(), "bell tap");
  };
  EXPECT_EQ(tapFourTimes(), 4);
  game.Wait(1);
  bell->inputCoolDown = 0.1f;
  EXPECT_EQ(tapFourTimes(), 4) << "a press that begins too early waits";
  game.Wait(1);
  bell->inputCoolDown = 0.3f;
  // The releases come a little over 0.1 seconds apart, so at least one falls within the rest of
  // 0.3. If it began the rest anew, only the first of the four would count.
  EXPECT_EQ(tapFourTimes(), 2) << "a press that ends too early does not make it rest any longer";
}

TEST_F(ClickableTest, AWholeHandTapsOnce) {
  Make("bell", 0);
  for (const int finger : {0, 1, 2}) game.Press("bell", finger);
  for (const int finger : {0, 1, 2}) game.Release(finger);
  const std::vector<std::string> all = Told();
  EXPECT_EQ(std::ranges::count(all, "bell down"), 3);
  // Every finger gets its own release, in time or late, though just one of them makes the tap.
  EXPECT_EQ(std::ranges::count(all, "bell up") + std::ranges::count(all, "bell late up"), 3);
  EXPECT_EQ(std::ranges::count(all, "bell tap"), 1);
}

TEST_F(ClickableTest, KeepsFingersFromWhatItCoversEvenWhenSwitchedOff) {
  Clickable* front = Make("front", 2);
  Make("back", 1);
  Make("beside", 0, {0.8f, 0});
  front->SetEnabled(false);
  game.Tap("front");
  EXPECT_THAT(Told(), IsEmpty());
  // The front thing ends at x = 0.5 and the one beside begins at 0.3, so 0.7 touches the latter
  // alone.
  game.Tap({0.7f, 0});
  EXPECT_THAT(Told(), ElementsAre("beside down", "beside up", "beside tap"));

  front->shouldBlockInputBehind += {front, [](IBlocker*) { return false; }};
  front->canBeBlocked += {front, [](const std::vector<IBlocker*>&) { return false; }};
  game.Tap("front");
  EXPECT_THAT(Told(), IsEmpty());  // it is still the first under the finger
  // Now it lies behind the one with order 1. It still refuses to be blocked, but it is no longer
  // first under the finger, so the other one is tapped.
  front->sortingGroup->sortingOrder = 0;
  game.Tap("front");
  EXPECT_THAT(Told(), ElementsAre("back down", "back up", "back tap"));
}

TEST_F(ClickableTest, TwoFingersPressTwo) {
  Make("one", 0, {-2, 0});
  Make("two", 0, {2, 0});
  game.Press("one");
  game.Press("two", 1);
  game.Release();
  game.Release(1);
  EXPECT_THAT(Told(), testing::IsSupersetOf({"one tap", "two tap"}));
}

// A held item looks for what lies under it in every frame.
TEST_F(ClickableTest, FingersTakeNoMemory) {
  constexpr int kThings = 200;
  Transform* last = nullptr;
  for (int i = 0; i < kThings; ++i) {
    Clickable* thing = Make("thing", i);
    // Every fourth thing stands alone and the three after it hang one below the other, so sorting
    // has to deal with parents as well.
    if (i % 4) thing->transform->SetParent(last);
    last = thing->transform;
  }
  game.Press("thing");
  game.Step(2);
  const auto look = [] {
    return GetSortedBlockers<IInput>(PointCastForBlockers({}, LayerMask{-1}).blockers).size();
  };
  // A first look lets buffers grow to their size before counting begins. The reserve does the same
  // for the list of events, whose "thing hold" is short enough to fit into a string without memory
  // of its own.
  look();
  told.reserve(told.size() + 10);
  const Allocations allocations;
  FrameLoop::Step();
  look();
  EXPECT_EQ(allocations.Count(), 0u);
}

TEST_F(ClickableTest, SoundsWhenDesignersSaySo) {
  Clickable* bell = Make("bell", 0);
  // One second of sound, which is why waits of 1.1 seconds are enough for it to end.
  bell->clickSound = AudioClip::Create(44100, 1, 44100);
  const auto isSounding = [&] {
    // The player sits on an object below the bell, and there may be none before the first sound.
    const auto* player = bell->object->GetBelow<AudioController>();
    return player && player->IsPlaying();
  };
  game.Press("bell");
  EXPECT_TRUE(isSounding());
  game.Release();
  game.Wait(1.1f);
  EXPECT_FALSE(isSounding());

  bell->playSoundOnlyOnTap = true;
  game.Press("bell");
  EXPECT_FALSE(isSounding());
  game.Release();
  EXPECT_TRUE(isSounding());
}

TEST_F(ClickableTest, ThingsThatSoundAlikeSoundTogether) {
  AudioClip* sound = AudioClip::Create(44100, 1, 44100);
  for (const char* name : {"one", "two"}) {
    Clickable* bell = Make(name, 0, {name[0] == 'o' ? -2.0f : 2.0f, 0});
    bell->clickSound = sound;
    game.Tap(name);
    game.Wait(1.1f);  // the same player serves both in turn
  }
  // Pressed at the same time, one shared player could not serve both, so each has to end up with
  // one of its own.
  game.Press("one");
  game.Press("two", 1);
  for (const char* name : {"one", "two"}) {
    const auto* player = game.Find(name)->GetBelow<AudioController>();
    EXPECT_TRUE(player && player->IsPlaying()) << name;
  }
}

TEST_F(ClickableTest, ItsColliderFollowsTheSprite) {
  Clickable* sign = Make("sign", 0, {1, 1});
  sign->object->Add<SpriteRenderer>()->sprite =
      Sprite::Create(Texture2D::Create(300, 100), {0, 0, 300, 100}, {0, 0.5f});
  sign->transform->SetLocalScale({2, 2, 1});
  sign->CalculateColliders();
  auto* box = As<BoxCollider2D>(sign->clickableCollider.Get());
  // 300 by 100 pixels make 3 by 1 units. The pivot is on the left edge, so the middle of the box
  // lies 1.5 to the right. The scale of 2 does not enter, as size and offset are local.
  EXPECT_EQ(box->Size(), Vector2(3, 1));
  EXPECT_EQ(box->Offset(), Vector2(1.5f, 0));

  auto* circle = sign->object->Add<CircleCollider2D>();
  sign->clickableCollider = circle;
  sign->CalculateColliders();
  // A circle cannot fit a sprite of 3 by 1; its radius lies between half the height, 0.5, and half
  // the width, 1.5.
  EXPECT_EQ(circle->Radius(), 1);
}

}  // namespace
