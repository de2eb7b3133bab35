/*
 * Cuts an outline into convex pieces: it is split into triangles, then rings of corner indices
 * that share a side are joined while the result stays convex and within a piece's point limit. The
 * first pair that fits is taken, so the pieces need not be the fewest. Indices turn into points
 * only at the end.
 */
#include <algorithm>

#include "engine/maths/Triangulator.h"
#include "engine/physics/ColliderShape.h"

namespace {

using Ring = std::vector<int>;  // places in the outline, counter-clockwise

class Splitter {
 public:
  explicit Splitter(std::span<const Vector2> outline) : _outline(outline) {}

  std::vector<Ring> Run() {
    const std::vector<int> corners = Triangulate(_outline);
    for (std::size_t i = 0; i < corners.size(); i += 3) {
      const Ring triangle(corners.begin() + std::ptrdiff_t(i), corners.begin() + std::ptrdiff_t(i + 3));
      // Join finds a shared side only between rings that run the same way round, so clockwise
      // triangles are reversed.
      _rings.push_back(IsConvex(triangle) ? triangle : Ring(triangle.rbegin(), triangle.rend()));
    }
    while (MergeTwo()) {
    }
    return std::move(_rings);
  }

 private:
  bool IsConvex(const Ring& ring) const {
    for (std::size_t i = 0; i < ring.size(); ++i) {
      const Vector2 a = _outline[ring[i]], b = _outline[ring[(i + 1) % ring.size()]];
      // Zero passes, so corners in one straight line still count as convex.
      if (Cross(b - a, _outline[ring[(i + 2) % ring.size()]] - b) < 0) return false;
    }
    return true;
  }

  // The two as one when they share a side, else nothing.
  static Ring Join(const Ring& a, const Ring& b) {
    for (std::size_t i = 0; i < a.size(); ++i) {
      const int from = a[i], to = a[(i + 1) % a.size()];
      const auto at = std::ranges::find(b, to);
      // Neighbours run along their shared side in opposite directions: {0, 1, 2} and {0, 2, 3}
      // meet at 2 and 0, and become {0, 1, 2, 3}.
      if (at == b.end() || *(at + 1 == b.end() ? b.begin() : at + 1) != from) continue;
      Ring joined;
      for (std::size_t k = 1; k <= a.size(); ++k) joined.push_back(a[(i + k) % a.size()]);  // to ... from
      const std::size_t start = std::size_t(at - b.begin());
      for (std::size_t k = 2; k < b.size(); ++k) joined.push_back(b[(start + k) % b.size()]);
      return joined;
    }
    return {};
  }

  bool MergeTwo() {
    for (std::size_t i = 0; i < _rings.size(); ++i) {
      for (std::size_t k = i + 1; k < _rings.size(); ++k) {
        // The two shared corners count once: two triangles give 3 + 3 - 2 = 4.
        if (_rings[i].size() + _rings[k].size() - 2 > ConvexPiece::kMostPoints) continue;
        Ring joined = Join(_rings[i], _rings[k]);
        if (joined.empty() || !IsConvex(joined)) continue;
        _rings[i] = std::move(joined);
        _rings.erase(_rings.begin() + std::ptrdiff_t(k));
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
