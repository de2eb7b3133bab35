#pragma once

// What goes on for a moment only, an animation, a fall, a pause between two taps, is no part of what a thing
// is, and whoever writes things down finds them at rest:
//
//   Rest::Begin();                                    // the game plays on for a moment, and nobody sees it
//   co_await Until([] { return !Rest::IsComing(); });
//   const Rest::Pose pose;                            // what never ends stands as it began
//   Write(things);
namespace Rest {

// The game plays on, unseen, unheard and as fast as it can, so that all that has begun comes to its end.
// Within a frame that happens right after it.
void Begin();
bool IsComing();  // from then until it has happened

// While one lives, whatever is still animated stands as it was before or, if it ends by itself, as it will be
// then. No handler is called.
class Pose {
 public:
  Pose();
  ~Pose();
  Pose(const Pose&) = delete;
  Pose& operator=(const Pose&) = delete;
};

// For the parts of the engine that animate.
struct Animating {
  void (*takePose)();
  void (*playOn)();
  // The seconds after which all has ended that will end in so many, and that somebody waits for.
  float (*timeToEnd)(float most) = [](float) { return 0.0f; };
};
void Add(const Animating& part);

float TimeToEnd(float most);

}  // namespace Rest
