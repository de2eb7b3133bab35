/*
 * Turns a row of positions into quads for a DrawList. Draw has FindPoints gather the knots, then
 * Lay gives them width, colour and their place in the texture, and DrawBetween and DrawCap make
 * quads of them. The steps share _knots, which each call of Draw or WorldBounds builds anew, so
 * Lay must follow FindPoints and needs at least two knots.
 */
#include "engine/drawing/LineRenderer.h"

#include "engine/drawing/DrawList.h"
#include "engine/objects/Transform.h"

namespace {

constexpr float kMostPictures = 1'000;  // along one line
constexpr float kSharpest = 0.25f;      // cosine of half a corner: sharper ones are cut off

// 0..1 of a picture, from its left and its upper edge.
Vector2 InArea(const TextureArea& area, float x, float y) {
  return {area.part.x + area.part.width * x, area.part.y + area.part.height * y};
}

}  // namespace

void LineRenderer::FindPoints() const {
  _knots.clear();
  const auto add = [this](const Vector3& position) {
    const Vector2 point = (useWorldSpace ? position : transform->ToWorld(position)).XY();
    const float step = _knots.empty() ? 0 : Distance(_knots.back().point, point);
    // Drops points that repeat the one before or are not finite; a comparison with NaN is false
    // too. So each two neighbours have a direction and the distance always grows, which Lay and
    // DrawBetween need for their divisions.
    const bool leadsOn = step > kShortestDirection && step < kInfinity;
    if (_knots.empty() || leadsOn) {
      _knots.push_back({point, (_knots.empty() ? 0 : _knots.back().distance) + step, {}, {}, 0});
    }
  };
  for (const Vector3& position : positions) add(position);
  // The first point comes again as a last knot, so the closing piece is drawn like the others. Two
  // points stay an open line.
  if (loop && positions.size() > 2) add(positions.front());
}

Bounds LineRenderer::WorldBounds() const {
  FindPoints();
  if (_knots.empty()) return {transform->Position(), {}};
  Bounds bounds{_knots.front().point, {}};
  for (const Knot& knot : _knots) bounds.Encapsulate(knot.point);
  const float half = std::abs(widthMultiplier) / 2;
  bounds.extents += Vector3{half, half, 0};
  return bounds;
}

void LineRenderer::Lay(float pictureLength) const {
  const std::size_t last = _knots.size() - 1;
  const bool isClosed = loop && positions.size() > 2;
  const auto heading = [this](std::size_t from) {
    return (_knots[from + 1].point - _knots[from].point).Normalized();
  };
  const float length = _knots.back().distance;
  const Color shade = FullTint();
  for (std::size_t i = 0; i <= last; ++i) {
    Knot& knot = _knots[i];
    const float way = knot.distance / length;
    // An open line has just one direction at each end. A closed one looks across the seam, so that
    // its first and last knot lean the same way.
    const Vector2 after = i < last ? heading(i) : heading(isClosed ? 0 : last - 1);
    const Vector2 before = i > 0 ? heading(i - 1) : isClosed ? heading(last - 1) : after;
    Vector2 along = (before + after).Normalized();
    if (along == Vector2::kZero) along = after;  // it turns back
    const float width = widthMultiplier * (widthCurve.keyframes.empty() ? 1 : widthCurve.Evaluate(way));
    // The edge at a corner is lengthened so that the pieces keep their width: at a right angle
    // with width 1 it is 0.5 / 0.707, about 0.707. kSharpest keeps it to four times half the
    // width.
    knot.side = Vector2{-along.y, along.x} * (width / 2 / std::max(Dot(along, after), kSharpest));
    knot.color = Color32(Lerp(startColor, endColor, way) * shade);
    switch (textureMode) {
      case TextureMode::Stretch:
        knot.pictures = way;
        break;
      case TextureMode::DistributePerSegment:
        knot.pictures = float(i) / float(last);
        break;
      case TextureMode::RepeatPerSegment:
        knot.pictures = float(i);
        break;
      default:
        // The lower limit also prevents a division by 0 when the width is 0. A line of length 50
        // gets pictures of at least 0.05.
        knot.pictures = knot.distance / std::max(pictureLength, length / kMostPictures);
        break;
    }
  }
}

void LineRenderer::Draw(DrawList& list) const {
  FindPoints();
  if (_knots.size() < 2) return;
  Texture* texture = material ? material->GetTexture() : nullptr;
  const TextureArea area = texture ? texture->Area() : TextureArea();
  // The length at which a picture keeps its proportions: at width 0.5, one of 64 x 32 pixels is 1
  // long.
  Lay(texture ? std::abs(widthMultiplier) * float(texture->width) / float(texture->height) : 1);
  for (std::size_t i = 1; i < _knots.size(); ++i) DrawBetween(_knots[i - 1], _knots[i], area, list);
  if (loop || capVertices <= 0) return;
  const Knot &first = _knots.front(), &last = _knots.back();
  // The side turned by a right angle, backwards here and forwards at the other end. It keeps its
  // length, which makes the cap round.
  DrawCap(first, {-first.side.y, first.side.x}, area, list);
  DrawCap(last, {last.side.y, -last.side.x}, area, list);
}

// A quad for each picture, as textures end at their edges.
void LineRenderer::DrawBetween(const Knot& from, const Knot& to, const TextureArea& area,
                               DrawList& list) const {
  const float pictures = to.pictures - from.pictures;
  const auto edge = [&](float at, float x, float side) {
    const float t = (at - from.pictures) / pictures;
    return Vertex{Lerp(from.point, to.point, t) + Lerp(from.side, to.side, t) * side,
                  Color32(Lerp(Color(from.color), Color(to.color), t)), InArea(area, x, (1 - side) / 2)};
  };
  for (float at = from.pictures; at < to.pictures;) {
    // From 0.5 to 2.25 this makes quads for 0.5 to 1, 1 to 2 and 2 to 2.25. Subtracting the whole
    // number gives 1 and not 0 at a picture's right edge.
    const float picture = std::floor(at), next = std::min(picture + 1, to.pictures);
    list.Add(area.texture, {edge(at, at - picture, 1), edge(next, next - picture, 1),
                            edge(next, next - picture, -1), edge(at, at - picture, -1)});
    at = next;
  }
}

// Half a circle. Two triangles at a time, and its picture's last column all over.
void LineRenderer::DrawCap(const Knot& end, Vector2 outwards, const TextureArea& area, DrawList& list) const {
  // Rounded to an even number, as each quad takes two steps: 1 gives 2, 5 gives 6, and 30 or more
  // give 32.
  const int steps = (std::min(capVertices, 30) + 2) / 2 * 2;
  const float x = end.distance > 0 ? 1 : 0;
  const auto corner = [&](int step) {
    const float angle = kPi * float(step) / float(steps);
    const float across = std::cos(angle);
    return Vertex{end.point + end.side * across + outwards * std::sin(angle), end.color,
                  InArea(area, x, (1 - across) / 2)};
  };
  const Vertex middle{end.point, end.color, InArea(area, x, 0.5f)};
  for (int step = 0; step < steps; step += 2) {
    list.Add(area.texture, {middle, corner(step), corner(step + 1), corner(step + 2)});
  }
}
