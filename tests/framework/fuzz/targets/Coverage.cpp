#include <cstdint>

// g++ reports each block of code that runs, libFuzzer wants a table of counters: this makes one of the other.
// It takes the place of libFuzzer's own function, which only complains.

namespace {
std::uint8_t counters[1 << 16];
}

extern "C" {
void __sanitizer_cov_8bit_counters_init(std::uint8_t* begin, std::uint8_t* end);

void __sanitizer_cov_trace_pc() {
  const auto place = reinterpret_cast<std::uintptr_t>(__builtin_return_address(0));
  ++counters[(place * 0x9E3779B97F4A7C15u) >> 48];
}

// Comparisons of numbers with a point are no help.
void __sanitizer_cov_trace_cmpf(float, float) {}
void __sanitizer_cov_trace_cmpd(double, double) {}
}

namespace {
const bool isReady = (__sanitizer_cov_8bit_counters_init(counters, counters + sizeof counters), true);
}
