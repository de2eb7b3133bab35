/*
 * Checks where a dropped item comes to lie in a socket, for each axis by its own snap mode. One
 * item, a square box and a round plate are set up once; each row of the table then sets modes,
 * percentages and a starting place and names the expected one.
 */
#include <gtest/gtest.h>

#include "engine/physics/CircleCollider2D.h"
#include "framework/interaction/SocketPositionHandler.h"
#include "tests/framework/interaction/Kitchen.h"

namespace {

using Mode = ReceiveData::SnapAxisMode;

TEST(SocketPositions, EachAxisHasItsRule) {
  Kitchen game;
  // 2 x 1, its picture's middle a quarter right of its pivot, its base 0.1 x 0.2 at its foot.
  auto* item = game.AddThing("item", "any");
  // The cast is not checked at run time; it holds because toys get box colliders only.
  static_cast<BoxCollider2D*>(item->draggableCollider.Get())->SetSize({2, 1});
  item->draggableCollider->SetOffset({0.25f, 0});
  auto* box = SceneObject::Create("box")->Add<BoxCollider2D>();
  box->SetSize({4, 4});
  auto* plate = SceneObject::Create("plate")->Add<CircleCollider2D>();
  plate->SetRadius(1);
  ReceiveData data;
  data.snapTransform = SceneObject::Create("point")->transform;
  // The offset is seen in rows that keep the item inside a collider too: a y of 0.4 becomes 0.6.
  data.snapOffset = {0, 0.2f};

  // With AlignToSocket, percent 0 sets the item's left edge on the point: x - 1 + 0.25 = 0 gives
  // 0.75. Percent 1 takes the right edge, giving -1.25. On the plate, {3, 4} is 5 away from the
  // middle and is drawn back to radius 1 at {0.6, 0.8}, then raised by the offset to {0.6, 1}.
  // Without a collider, AlignToCollider falls back to the socket's point.
  const struct {
    Mode x, y;
    float percentX, percentY;
    Vector2 from;
    const Collider2D* collider;
    Vector2 to;
  } cases[] = {
      {Mode::None, Mode::None, 0, 0, {1.3f, 0.4f}, box, {1.3f, 0.4f}},
      {Mode::PivotToSocket, Mode::PivotToSocket, 0, 0, {1.3f, 0.4f}, box, {0, 0.2f}},
      {Mode::None, Mode::BaseToSocket, 0, 0, {1.3f, 0.4f}, box, {1.3f, 0.7f}},
      {Mode::AlignToSocket, Mode::AlignToSocket, 0, 0.5f, {1.3f, 0.4f}, box, {0.75f, 0.2f}},
      {Mode::AlignToSocket, Mode::AlignToSocket, 1, 1, {1.3f, 0.4f}, box, {-1.25f, -0.3f}},
      {Mode::AlignToCollider, Mode::AlignToCollider, 0.5f, 0.5f, {1.3f, 0.4f}, box, {-0.25f, 0.2f}},
      {Mode::AlignToCollider, Mode::PivotToSocket, 1, 0, {1.3f, 0.4f}, box, {-1.25f, 0.2f}},
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {0.5f, 0.4f}, box, {0.5f, 0.6f}},
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {2.5f, -9}, box, {0.75f, -1.3f}},
      {Mode::BaseInsideCollider, Mode::BaseInsideCollider, 0, 0, {5, -5}, box, {2.05f, -1.3f}},
      // A round plate keeps what lies on it, and pulls in what was dropped beside it.
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {0.6f, 0.6f}, plate, {0.6f, 0.8f}},
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {3, 0}, plate, {1, 0.2f}},
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {0, -3}, plate, {0, -0.8f}},
      {Mode::InsideCollider, Mode::InsideCollider, 0, 0, {3, 4}, plate, {0.6f, 1}},
      {Mode::None, Mode::AlignToCollider, 0, 0, {1.3f, 0.4f}, nullptr, {1.3f, 0.2f}},
  };
  for (const auto& one : cases) {
    data.snapAxisX = one.x;
    data.snapAxisY = one.y;
    data.percentX = one.percentX;
    data.percentY = one.percentY;
    // Set anew for each row, since Mode::None and the inside modes start from where the item is.
    item->transform->SetPosition(one.from);
    const Vector2 place = SocketPositionHandler::CalculateDraggablePositionInSocket(item, data, one.collider);
    // The row's number, counted from 0, comes from its address, so the loop must go by reference
    // and not by copy.
    EXPECT_EQ(place, one.to) << &one - cases << ": " << place.x << " " << place.y;
  }
}

}  // namespace
