#pragma once

#include <array>
#include <cstddef>

// Each door needs much memory for its pictures, and soon gives back what the last room had. New memory from
// the system is slow, so what is free stays for the next door. What none of the last doors needed goes back
// to the system while nothing happens.
class SpareMemory {
 public:
  SpareMemory();

  void Look();  // after each frame

 private:
  std::array<std::size_t, 4> _needed{};  // bytes that were in use at once at the last doors, in a ring
  std::size_t _door = 0;                 // the place of the last one
  bool _isOpening = false;
  double _opened = 0;  // by game time
};
