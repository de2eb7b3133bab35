/*
 * Evaluates the colour keys and the alpha keys separately with one shared search and joins the
 * results.
 */
#include "engine/maths/Gradient.h"

namespace {

template <class Key, class Value>
Value Between(const std::vector<Key>& keys, Value Key::*value, float time, Value none) {
  if (keys.empty()) return none;
  // Strictly later: of two keys at the same time the second one counts from there on, which makes
  // a hard edge.
  const auto next = std::find_if(keys.begin(), keys.end(), [&](const Key& key) { return key.time > time; });
  if (next == keys.begin()) return keys.front().*value;
  if (next == keys.end()) return keys.back().*value;
  const Key& from = next[-1];
  return Lerp(from.*value, (*next).*value, InverseLerp(from.time, next->time, time));
}

}  // namespace

Color Gradient::Evaluate(float time) const {
  return Between(colorKeys, &ColorKey::color, time, Color::kWhite)
      .WithAlpha(Between(alphaKeys, &AlphaKey::alpha, time, 1.0f));
}
