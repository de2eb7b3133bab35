#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "engine/text/TextMesh.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/SaveManager.h"
#include "sights/shops/GraffitiWall.h"
#include "sights/shops/HairMachine.h"
#include "sights/shops/Photograph.h"
#include "sights/shops/StaticCalendar.h"
#include "sights/shops/ToyMachine.h"
#include "tests/Visits.h"
#include "town/components/KeptPicture.h"

namespace {

class Shops : public VisitTest {
 protected:
  Shops() : VisitTest("Store") {}

  Sprite* Shown(const char* thing) const { return game.Get<SpriteRenderer>(thing)->sprite; }
  const Vector3& MarkAfter(int days) {
    calendar->lastDay = -1;
    for (int i = 0; i < days; ++i) {
      game.clock.Set(24 * i + 1);
      calendar = Copy(calendar);
      game.Step();
    }
    return calendar->mark->transform->LocalPosition();
  }

  StaticCalendar* calendar = nullptr;
};

TEST_F(Shops, ACopyOfAPhotographOutlivesIt) {
  SceneObject* paper = SceneObject::Create("paper");
  auto* picture = KeptPicture::On(paper->Add<SpriteRenderer>());
  Bitmap pixels(3, 2);
  pixels.Row(1)[2] = {255, 0, 0, 255};
  picture->Show(pixels);
  picture->Keep();
  SceneObject* copy = Copy(paper);
  picture->Forget();
  EXPECT_EQ(paper->Get<SpriteRenderer>()->sprite, nullptr);
  DestroyNow(paper);
  game.Wait(1);
  const Sprite* shown = copy->Get<SpriteRenderer>()->sprite;
  ASSERT_TRUE(shown);
  EXPECT_EQ(shown->texture->Pixels().pixels, pixels.pixels);
}

TEST_F(Shops, APhotographThatIsThrownAwayComesBackAsNewPaper) {
  game.Look("cameraTable");
  game.Tap("handCamera");
  game.Wait(0.5f);
  const SceneObject* paper = game.Find("papers/photo");
  const auto* picture = paper->GetBelow<SpriteRenderer>();
  EXPECT_TRUE(Photograph::IsOn(picture));
  game.Carry(paper, "bin");
  game.Wait(32);
  EXPECT_TRUE(paper->transform->IsBelow(game.Find("handCamera")->transform));
  EXPECT_FALSE(Photograph::IsOn(picture));
  EXPECT_EQ(picture->sprite->name, "photo_blank");
}

TEST_F(Shops, APhotographOutlivesItsRoomAndADamagedOneIsKeptAside) {
  game.Look("cameraTable");
  game.Tap("handCamera");
  game.Wait(0.5f);
  const std::string file = Find<SaveManager>()->GetRoomFilePath(CurrentRoom()->RoomIdentifier());
  const auto isOn = [&] { return Photograph::IsOn(game.Find("papers/photo")->GetBelow<SpriteRenderer>()); };
  GoTo(game, "Square");
  GoTo(game, "Store");
  EXPECT_TRUE(isOn());

  GoTo(game, "Square");
  auto& files = *AppFileInterface::FileInterface();
  auto bytes = FileInterfaceExtensions::ReadAllText(files, file);
  bytes[bytes.find("IDAT") + 20] ^= 1;
  FileInterfaceExtensions::WriteAllText(files, file, bytes);
  GoTo(game, "Store");
  EXPECT_FALSE(isOn());
  EXPECT_TRUE(files.FileExists(file + ".damaged"));
  expectedErrors = game.Errors();
}

TEST_F(Shops, TheTillTakesTheSameProductAgain) {
  game.Look("toyTable");
  game.Press("teddy");
  for (int time = 0; time < 2; ++time) {
    game.Move("till", 0.5f);
    game.Wait(0.3f);
    EXPECT_TRUE(game.FindIfAny("till/drawer")) << time;
    game.Wait(4);
    EXPECT_FALSE(game.FindIfAny("till/drawer")) << time;
    game.Move("toyTable", 0.5f);
  }
}

TEST_F(Shops, LargeSumsHaveCommas) {
  game.Look("toyTable");
  game.Press("teddy");
  game.Get<Draggable>("teddy")->draggableCollider->Resize({1, 500});
  game.Move("till", 0.5f);
  EXPECT_EQ(game.Get<TextMesh>("price")->text, "$1,250.00");
}

// A wall that shows only each thousandth stamp shows the last one, too.
TEST_F(Shops, NoGraffitiIsLost) {
  game.Look("fence");
  game.Get<GraffitiWall>("graffitiWall")->updateEveryXDrag = 1000;
  const auto isSprayed = [&] {
    const Sprite* wall = Shown("graffitiWall");
    return wall &&
           std::ranges::any_of(wall->texture->Pixels().pixels, [](Color32 pixel) { return pixel.a > 0; });
  };
  game.Press("graffitiSpray");
  game.Move("graffitiWall", 0.3f);
  EXPECT_FALSE(isSprayed());
  game.Release();
  EXPECT_TRUE(isSprayed());
}

TEST_F(Shops, TheGateLooksAtAllThatSomebodyCarries) {
  game.Look("toyTable");
  game.Carry("teddy", "clara/Hand Left Socket");
  game.Carry("clara", "gate");
  EXPECT_TRUE(Shown("alarmLight"));
  game.Wait(5);
  EXPECT_FALSE(Shown("alarmLight"));
}

TEST_F(Shops, AScreenMakesNothingNewWhileItIsOn) {
  game.Look("stage");
  game.Tap("stage");
  game.Wait(1);
  const Sprite* first = Shown("stage/live");
  ASSERT_TRUE(first);
  const auto before = SceneObject::Create("before")->InstanceId();
  game.Wait(600);
  const auto after = SceneObject::Create("after")->InstanceId();
  EXPECT_EQ(Shown("stage/live"), first);
  EXPECT_LT(after - before, 10) << "in ten minutes, and half of these by this test";
}

TEST_F(Shops, WhatIsOnOrOffStaysSoInAPause) {
  game.Look("stage");
  game.Tap("stage");
  game.Get<ToyMachine>("toyMachine")->SetCanSpawn(false);
  game.Pause();
  game.Resume();
  game.Wait(0.5f);
  EXPECT_TRUE(game.Get<SpriteRenderer>("stage/live")->IsEnabled());
  game.Look("toyCrank");
  game.Tap("toyCrank");
  game.Wait(1);
  EXPECT_FALSE(game.FindIfAny("ledge/tinRobot"));
}

// The goods of other days wait far above the room.
TEST_F(Shops, WhatLiesOnTheStallDoesNotLeaveWithItsGoods) {
  const Transform* stall = game.Find("stall")->transform;
  SceneObject* apple = Copy(Resources::Load<SceneObject>("apple"), stall->Position() + Vector3{0, 3, 0}, {},
                            game.Find("set2")->transform);
  apple->name = "lostApple";
  game.clock.Set(24);
  GoTo(game, "Square");
  GoTo(game, "Store");
  game.Wait(2);
  EXPECT_GT(game.Find("set2")->transform->Position().y, 100);
  EXPECT_LT(game.Find("lostApple")->transform->Position().y, 5);
}

TEST_F(Shops, BabiesHaveARowOfTheirOwn) {
  auto* machine = game.Get<HairMachine>("hairSalon");
  game.Put("mimi", {56, 2});
  game.Look("hairChair");
  game.Carry("mimi", "hairChair");
  game.Wait(1);
  EXPECT_TRUE(machine->babyScrollableIsOn);
  EXPECT_EQ(machine->babyHairs.size(), 1);
  EXPECT_EQ(machine->hairs.size(), 0);
}

TEST_F(Shops, ACalendarBeginsAnewAfterItsLastCell) {
  calendar = game.Get<StaticCalendar>("calendar");
  calendar->numberCols = 2;
  calendar->numberLines = 3;
  calendar->indexDay = 0;
  const float wide = calendar->distanceToMoveMarkOnX, high = calendar->distanceToMoveMarkOnY;
  EXPECT_EQ(MarkAfter(1), Vector3());
  EXPECT_EQ(MarkAfter(3), (Vector3{0, -high, 0})) << "the fourth day in all";
  EXPECT_EQ(MarkAfter(2), (Vector3{2 * wide, -high, 0}));
  EXPECT_EQ(MarkAfter(1), Vector3());
  calendar->numberCols = 0;
  EXPECT_EQ(MarkAfter(1), Vector3()) << "without cells it stays";
}

TEST(Mirror, IsPlainOnAWeakDevice) {
  TestGame game({.content = "content"});
  Device::Get().memory = 599;  // MB
  Enter(game, "Store");
  EXPECT_TRUE(game.FindIfAny("storeMirror/glint"));
  EXPECT_FALSE(game.FindIfAny("storeMirror/reflection"));
}

}  // namespace
