/*
 * Replaces the global new and delete to count allocations per thread; an Allocations object
 * remembers the count at its start and reports the difference. BytesInUse asks the allocator
 * instead.
 */
#include "tests/support/Allocations.h"

#include <malloc.h>

#include <cstdlib>
#include <new>

extern "C" std::size_t __sanitizer_get_current_allocated_bytes();  // no header of the compiler has it

namespace {
thread_local std::size_t count = 0;
}

Allocations::Allocations() : _before(count) {}
std::size_t Allocations::Count() const { return count - _before; }

std::size_t BytesInUse() {
#ifdef __SANITIZE_ADDRESS__
  return __sanitizer_get_current_allocated_bytes();
#else
  const struct mallinfo2 info = mallinfo2();
  return info.uordblks + info.hblkhd;
#endif
}

void* operator new(std::size_t size, const std::nothrow_t&) noexcept {
  ++count;
  // malloc(0) may return null, which would pass for a failure.
  return std::malloc(size ? size : 1);
}
void* operator new(std::size_t size) {
  // Counts in the other form, once.
  if (void* memory = operator new(size, std::nothrow)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }
