#include <algorithm>

#include "engine/physics/ColliderShape.h"

namespace {

using Ring = std::vector<int>;  // places in the outline, counter-clockwise

constexpr float kFlatCorner = 1e-9f;  // twice the area of a triangle that is none

class Splitter {
 public:
  explicit Splitter(std::span<const Vector2> outline) : _outline(outline) {}

  std::vector<Ring> Run() {
    CutEars();
    while (MergeTwo()) {
    }
    return std::move(_rings);
  }

 private:
  float Corner(int a, int b, int c) const {
    return Cross(_outline[b] - _outline[a], _outline[c] - _outline[b]);
  }

  bool IsCovered(const Ring& ring, int a, int b, int c) const {
    return std::ranges::any_of(ring, [&](int other) {
      const Vector2 p = _outline[other];
      if (p == _outline[a] || p == _outline[b] || p == _outline[c]) return false;
      return Corner(a, b, other) >= 0 && Corner(b, c, other) >= 0 && Corner(c, a, other) >= 0;
    });
  }

  // Where to cut next: a corner that bends outwards with no other point inside. An outline that crosses
  // itself may have none; then the widest corner goes.
  std::size_t FindEar(const Ring& ring) const {
    std::size_t widest = 0;
    float width = -kInfinity;
    for (std::size_t i = 0; i < ring.size(); ++i) {
      const int a = ring[(i + ring.size() - 1) % ring.size()], b = ring[i], c = ring[(i + 1) % ring.size()];
      const float corner = Corner(a, b, c);
      if (std::abs(corner) < kFlatCorner || (corner > 0 && !IsCovered(ring, a, b, c))) return i;
      if (corner > width) {
        width = corner;
        widest = i;
      }
    }
    return widest;
  }

  void CutEars() {
    Ring ring(_outline.size());
    float area = 0;
    for (std::size_t i = 0; i < ring.size(); ++i) {
      ring[i] = static_cast<int>(i);
      area += Cross(_outline[i] - _outline[0], _outline[(i + 1) % ring.size()] - _outline[0]);
    }
    if (area < 0) std::ranges::reverse(ring);
    while (ring.size() > 2) {
      const std::size_t ear = FindEar(ring);
      const Ring triangle = {ring[(ear + ring.size() - 1) % ring.size()], ring[ear],
                             ring[(ear + 1) % ring.size()]};
      if (std::abs(Corner(triangle[0], triangle[1], triangle[2])) >= kFlatCorner) _rings.push_back(triangle);
      ring.erase(ring.begin() + static_cast<std::ptrdiff_t>(ear));
    }
  }

  bool IsConvex(const Ring& ring) const {
    for (std::size_t i = 0; i < ring.size(); ++i) {
      if (Corner(ring[i], ring[(i + 1) % ring.size()], ring[(i + 2) % ring.size()]) < 0) return false;
    }
    return true;
  }

  // The two as one when they share a side, else nothing.
  static Ring Join(const Ring& a, const Ring& b) {
    for (std::size_t i = 0; i < a.size(); ++i) {
      const int from = a[i], to = a[(i + 1) % a.size()];
      const auto at = std::ranges::find(b, to);
      if (at == b.end() || *(at + 1 == b.end() ? b.begin() : at + 1) != from) continue;
      Ring joined;
      for (std::size_t k = 1; k <= a.size(); ++k) joined.push_back(a[(i + k) % a.size()]);  // to ... from
      const std::size_t start = static_cast<std::size_t>(at - b.begin());
      for (std::size_t k = 2; k < b.size(); ++k) joined.push_back(b[(start + k) % b.size()]);
      return joined;
    }
    return {};
  }

  bool MergeTwo() {
    for (std::size_t i = 0; i < _rings.size(); ++i) {
      for (std::size_t k = i + 1; k < _rings.size(); ++k) {
        if (_rings[i].size() + _rings[k].size() - 2 > ConvexPiece::kMostPoints) continue;
        Ring joined = Join(_rings[i], _rings[k]);
        if (joined.empty() || !IsConvex(joined)) continue;
        _rings[i] = std::move(joined);
        _rings.erase(_rings.begin() + static_cast<std::ptrdiff_t>(k));
        return true;
      }
    }
    return false;
  }

  std::span<const Vector2> _outline;
  std::vector<Ring> _rings;
};

}  // namespace

void SplitIntoConvex(std::span<const Vector2> outline, std::vector<ConvexPiece>& pieces) {
  pieces.clear();
  for (const Ring& ring : Splitter(outline).Run()) {
    ConvexPiece& piece = pieces.emplace_back();
    for (const int point : ring) piece.points[piece.count++] = outline[point];
  }
}
