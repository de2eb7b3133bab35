#include "engine/drawing/SpriteMask.h"

#include <algorithm>

#include "engine/drawing/DrawOrder.h"
#include "engine/drawing/Outline.h"
#include "engine/objects/Transform.h"

void SpriteMask::OnEnable() { DrawOrder::Get().MarkChanged(); }
void SpriteMask::OnDisable() { DrawOrder::Get().MarkChanged(); }

void SpriteMask::AddPieces(const Affine2& view, std::vector<MaskPiece>& pieces) const {
  const Sprite* shape = sprite;
  if (!shape || !shape->texture) return;
  if (_piecesOf != sprite || _piecesCutoff != alphaCutoff) {
    _piecesOf = sprite;
    _piecesCutoff = alphaCutoff;
    _pieces = OutlineOf(*shape, alphaCutoff);
  }
  const Placement& world = transform->World();
  const Affine2 place = view * Affine2{world.x.XY(), world.y.XY(), world.origin.XY()};
  for (MaskPiece piece : _pieces) {
    for (Vector2& corner : piece) corner = place.Point(corner);
    if (Cross(place.x, place.y) < 0) std::ranges::reverse(piece);
    pieces.push_back(piece);
  }
}
