/*
 * Measures how much memory is in use while the world is hidden, and gives spare memory back after
 * it has been shown for a while. Look does both and relies on being called each frame.
 */
#include "engine/app/SpareMemory.h"

#include <malloc.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <utility>

#include "engine/drawing/Drawing.h"
#include "engine/input/Touch.h"
#include "engine/time/MainThread.h"
#include "engine/time/Time.h"

namespace {

constexpr int kMostHeaps = 2;
constexpr int kLargestInHeap = 32 << 20;    // bytes; what is larger goes back at once
constexpr int kNever = 1 << 30;             // spare bytes at which the heap would give some back by itself
constexpr std::size_t kWorthIt = 32 << 20;  // bytes
constexpr double kQuiet = 10;               // seconds behind a door

std::size_t InUse() {
  const struct mallinfo2 info = mallinfo2();
  return info.uordblks + info.hblkhd;
}

std::size_t Held() {
  // The file counts in pages. Without the shared ones, what remains is roughly the program's own.
  std::size_t all = 0, resident = 0, shared = 0;
  std::ifstream("/proc/self/statm") >> all >> resident >> shared;
  return (resident - shared) * std::size_t(sysconf(_SC_PAGESIZE));
}

}  // namespace

SpareMemory::SpareMemory() {
  mallopt(M_ARENA_MAX, kMostHeaps);
  mallopt(M_MMAP_THRESHOLD, kLargestInHeap);
  mallopt(M_TRIM_THRESHOLD, kNever);
}

void SpareMemory::Look() {
  if (!Drawing::IsWorldShown()) {
    // The first hidden frame of a door takes the oldest place in the ring; the others raise its
    // peak.
    if (!std::exchange(_isOpening, true)) _needed[++_door % _needed.size()] = 0;
    std::size_t& needed = _needed[_door % _needed.size()];
    needed = std::max(needed, InUse());
    _opened = Time::Now();
    return;
  }
  // A touch only delays this, as _isOpening stays set.
  if (!_isOpening || Time::Now() < _opened + kQuiet || !Touches::All().empty()) return;
  _isOpening = false;
  // With a highest peak of 200 MB, 240 held are trimmed and 220 are not. A worker does it, so the
  // frame need not wait.
  if (Held() > std::ranges::max(_needed) + kWorthIt) Workers::Run([] { malloc_trim(0); });
}
