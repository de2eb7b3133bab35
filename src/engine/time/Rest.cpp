#include "engine/time/Rest.h"

#include <algorithm>
#include <vector>

#include "engine/time/PerGame.h"

namespace {

PerGame<std::vector<Rest::Animating>> animating;

}  // namespace

void Rest::Add(const Animating& part) { animating->push_back(part); }

float Rest::TimeToEnd(float most) {
  float longest = 0;
  for (const Animating& part : *animating) longest = std::max(longest, part.timeToEnd(most));
  return longest;
}

Rest::Pose::Pose() {
  for (const Animating& part : *animating) part.takePose();
}

// Backwards: of two that change the same thing, the first one has found it as it really was.
Rest::Pose::~Pose() {
  for (std::size_t i = animating->size(); i-- > 0;) (*animating)[i].playOn();
}
