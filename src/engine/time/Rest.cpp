#include "engine/time/Rest.h"

#include <vector>

#include "engine/time/PerGame.h"

namespace {

struct Animating {
  void (*takePose)();
  void (*playOn)();
};

PerGame<std::vector<Animating>> animating;

}  // namespace

void Rest::Add(void (*takePose)(), void (*playOn)()) { animating->push_back({takePose, playOn}); }

Rest::Pose::Pose() {
  for (const Animating& part : *animating) part.takePose();
}

// Two may change the same: the last one was the first to find it as it was.
Rest::Pose::~Pose() {
  for (std::size_t i = animating->size(); i-- > 0;) (*animating)[i].playOn();
}
