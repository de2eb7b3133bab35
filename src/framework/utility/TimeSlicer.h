#pragma once

#include <cstdint>

#include "engine/objects/Task.h"

// Lets many begin one after the other that all want to begin in the same frame.
class RUNTIME TimeSlicer {
 public:
  explicit TimeSlicer(int milliseconds);  // between two of them

  std::int64_t ElapsedMilliseconds() const;  // since it was made, while the game is played
  // Over when it is the caller's turn. The first one's comes an interval after the slicer was made.
  Task<> WaitDrifting(CancellationToken token = {});
  void Reset() { _topStack = 0; }

 private:
  int _milliseconds;
  double _start;               // seconds
  std::int64_t _topStack = 0;  // the turn given last
};
