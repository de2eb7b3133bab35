#include <gmock/gmock.h>

#include <random>

#include "backstage/Rooms.h"
#include "engine/drawing/Camera.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "sights/water/Nimbra15FishMovement.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

namespace {

constexpr int kFingers = 3;

// Three fingers that pick up, move and let go whatever they meet.
class Romp {
 public:
  Romp(TestGame& game, unsigned seed) : _game(game), _random(seed) {}

  void Play(int steps) {
    for (; steps > 0; --steps) {
      const int finger = int(_random() % kFingers);
      try {
        Use(finger);
      } catch (const std::runtime_error&) {
        // It was off the screen.
      }
      if (_random() % 4 == 0) _game.Wait(Between(0, 0.5f));
    }
    for (int finger = 0; finger < kFingers; ++finger) {
      if (_isDown[finger]) _game.Release(finger);
    }
  }

 private:
  float Between(float low, float high) { return std::uniform_real_distribution(low, high)(_random); }

  TestGame::Spot SomewhereInView() {
    const float middle = Camera::Main()->transform->Position().x;
    return {middle + Between(-8.8f, 8.8f), Between(0.1f, 9.9f)};
  }

  void Use(int finger) {
    if (!_isDown[finger]) {
      const std::vector<Draggable*> things = Scenes::All<Draggable>();
      if (things.empty()) return;
      const bool meetsAnything = _random() % 4 == 0;  // also boxes and doors
      _game.Press(
          meetsAnything ? SomewhereInView() : TestGame::Spot(things[_random() % things.size()]->object),
          finger);
      _isDown[finger] = true;
    } else if (_random() % 3) {
      _game.Move(SomewhereInView(), Between(0, 0.4f), finger);
    } else {
      _game.Release(finger);
      _isDown[finger] = false;
    }
  }

  TestGame& _game;
  std::mt19937 _random;
  bool _isDown[kFingers] = {};
};

// ROMPS=100 takes its time.
TEST(Town, ThingsComeToRestWhereAChildFindsThemAgain) {
  const char* romps = std::getenv("ROMPS");
  for (int seed = 0; seed < (romps ? std::atoi(romps) : 4); ++seed) {
    TestGame game({.content = "content"});
    const auto open = [&] {
      OpenRoom(seed % 2 ? "Kitchen" : "Playroom");
      game.Wait(1);
    };
    open();
    // Each time in another part of the room.
    auto* rooms = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>();
    const Room* room = rooms->CurrentRoom();
    const float part = float(seed % 8 / 2) / 3;
    rooms->GameCameraController().FreeMoveCamera({Lerp(room->LeftLimit + 9, room->RightLimit - 9, part), 5});
    Romp(game, unsigned(seed)).Play(300);
    if (seed % 4 > 1) {  // while some of them are still in the air
      game.Restart();
      open();
    }
    game.Wait(4);

    room = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>()->CurrentRoom();
    for (const Draggable* thing : Scenes::All<Draggable>()) {
      const Vector3 place = thing->transform->Position();
      SCOPED_TRACE(thing->object->name + " " + std::to_string(seed) + " at " + std::to_string(place.x) + "," +
                   std::to_string(place.y));
      // What stands on a tray may look out at the side, and what somebody holds leans with the arm.
      const bool isInThing =
          thing->transform->Parent() && thing->transform->Parent()->object->GetAbove<Draggable>();
      const float margin = isInThing ? 1 : 0;
      EXPECT_TRUE(place.x >= room->LeftLimit - margin && place.x <= room->RightLimit + margin);
      EXPECT_TRUE(place.y > room->LowerLimit && place.y < room->UpperLimit);
      EXPECT_TRUE(thing->transform->Parent() || thing->ignoreGravity) << "it lies on nothing";
      if (thing->kinematicWhenDown) {
        EXPECT_EQ(thing->draggableRigidbody2D->bodyType, BodyType::Kinematic);
      }
      const bool swims = thing->object->GetAbove<Nimbra15FishMovement>();
      if (!isInThing && !swims) {
        EXPECT_NEAR(DeltaAngle(0, thing->transform->Angle()), 0, 0.1f);
      }
      const bool isSeen = thing->draggableRigidbody2D->simulated;  // others wait in a row that shows one
      const auto* handler = thing->Get<SocketHandlerBase>();
      const bool isOnShelf = isSeen && handler && handler->InSocket();  // where some are smaller
      if (!isOnShelf) {
        EXPECT_NEAR(std::abs(thing->transform->LocalScale().x), isSeen ? 1 : 0, 0.01f);
      }
      EXPECT_FALSE(thing->IsInHand());
    }
    EXPECT_THAT(game.Errors(), IsEmpty());
  }
}

}  // namespace
