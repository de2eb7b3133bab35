/*
 * Picks up a teddy, presses the camera key and reads the written picture back from the folder of
 * persistent data.
 */
#include <gmock/gmock.h>

#include "backstage/Photographs.h"
#include "backstage/Rooms.h"
#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/PictureFile.h"
#include "engine/input/Keys.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/RoomManager.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

namespace {

TEST(Photographs, ShowWhatIsHeldAlone) {
  TestGame game({.content = "content"});
  Photographs::ListenToKey();
  OpenRoom("Playroom");
  ASSERT_TRUE(game.WaitUntil([] { return Scenes::Get<Draggable>(); }));
  game.Wait(1);
  const Transform* teddy = game.Find("teddy")->transform;
  game.Press("teddy");
  game.Wait(0.5f);
  // Noted half a second into the hold, since taking the picture must leave the thing where the
  // finger has it.
  const Vector3 place = teddy->Position();
  Keys::Press(Key::Camera);
  game.Step();
  EXPECT_EQ(teddy->Position(), place);
  const Bitmap picture = PictureFile(Device::Get().persistentData / "pictures/teddy.png").Read();
  // The first pixel has to be fully transparent and the middle one not, which tells a thing cut
  // out from a picture of the room.
  EXPECT_EQ(picture.Row(0)[0].a, 0) << "no room around it";
  EXPECT_GT(picture.Row(picture.height / 2)[picture.width / 2].a, 0);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
