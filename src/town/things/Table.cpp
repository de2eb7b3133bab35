#include "town/things/Table.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/utility/space/FitToPicture.h"
#include "framework/utility/space/SortingGroupExtensions.h"

namespace {

constexpr float kRim = 0.1f;            // around the board, in world units
constexpr float kLedge = 0.2f;          // how thick it is below what falls
constexpr float kFoot = 0.85f;          // how far in front things stand at first, as a part of the board
constexpr Vector2 kShadow{0.5f, 2.3f};  // for each unit of the picture's width, and of the board's height
constexpr float kShadowRise = 0.35f;    // the legs behind stand higher, as the board's back does

}  // namespace

void Table::FillReferences() {
  Furniture::FillReferences();
  const auto area = PictureArea(object);
  auto* board = Get<BoxCollider2D>();
  Transform* ledge = transform->FindChild("ledge");
  Transform* shadow = transform->FindChild("shadow");
  if (!area || !board || !ledge || !shadow) return;

  const float middle = area->Center().x, top = area->Max().y - kRim;
  const float across = width > 0 ? width : area->width - 4 * kRim;
  board->SetSize({across, height});
  board->SetOffset({middle, top - height / 2});

  const float landing = top - height / 2;
  ledge->SetLocalPosition({middle, landing - kLedge / 2, 0});
  ledge->Get<BoxCollider2D>()->SetSize({across, kLedge});
  ledge->Get<SortingGroup>()->sortingOrder = GetOrderByY(transform->ToWorld({0, landing, 0}).y);
  shadow->SetLocalPosition({middle, area->y + kShadowRise * height, 0});
  shadow->SetLocalScale({kShadow.x * area->width, kShadow.y * height, 1});
  for (Transform* thing : transform->Children()) {
    if (thing != ledge && thing != shadow) PutOnBoard(thing, top - height * kFoot);
  }
}

void Table::PutOnBoard(Transform* thing, float foot) {
  const Vector3 place = thing->LocalPosition();
  const auto area = place.y == 0 ? PictureArea(thing->object) : std::nullopt;
  if (area) thing->SetLocalPosition({place.x, foot - area->y * thing->LocalScale().y, place.z});
}
