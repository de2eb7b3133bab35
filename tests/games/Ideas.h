#pragma once

#include <deque>
#include <random>
#include <set>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"

// What a child does next: with one of its fingers, at a place in the world, for some time.
struct Gesture {
  enum class Kind { Press, Move, Release, Wait, Look, Pause, Back, Reload, Clock, Screen, Quit, Kill };

  Kind kind = Kind::Wait;
  int finger = 0;      // or which game of the family begins next
  Vector2 place = {};  // or the size of the screen
  float seconds = 0;   // or the hours by which the clock is set
};

// What comes into the child's mind: to press whatever a finger can press, with all fingers at once, and to be
// called away at any moment. It looks around each time, and so learns of new rooms and things by itself.
class Ideas {
 public:
  explicit Ideas(unsigned seed) : _random(seed) {}
  virtual ~Ideas() = default;

  virtual Gesture Next(const std::vector<int>& fingersDown);

 protected:
  float Between(float low, float high) { return std::uniform_real_distribution(low, high)(_random); }
  bool Chance(float part) { return Between(0, 1) < part; }
  template <class T>
  const T& Pick(const std::vector<T>& all) {
    return all[_random() % all.size()];
  }
  Vector2 Anywhere();

  std::mt19937 _random;

 private:
  Gesture Press(int finger);
};

// A child that has plans, too: it opens menus and tries what comes up, puts things where they fit, gets in
// the way of machines, takes things along through doors, calls cars and waits for them, and comes back
// another day.
class Plans final : public Ideas {
 public:
  using Ideas::Ideas;

  Gesture Next(const std::vector<int>& fingersDown) override;

 private:
  void MakePlan();
  void TrySomethingNew();
  void PutWhereItFits();
  void GetInTheWay();
  void TakeAlong();
  void SlideView();
  Gesture BeCalledAway();
  Gesture GoThroughADoorAtAWrongDate(float hours);

  void Carry(Vector2 from, Vector2 to);
  void Tap(Vector2 place);

  std::deque<Gesture> _plan;  // the next step first
  std::set<int> _known;       // what a finger could press before the last tap
  bool _isCurious = false;    // about what that has brought
};
