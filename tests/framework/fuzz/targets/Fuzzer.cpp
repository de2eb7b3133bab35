/*
 * Hands each input from libFuzzer to the target named by FUZZ_TARGET, looked up on the first call.
 */
#include <algorithm>
#include <string_view>

#include "tests/framework/fuzz/targets/FuzzTargets.h"

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
  static const FuzzTarget& target = *std::ranges::find(FuzzTargets(), FUZZ_TARGET, &FuzzTarget::name);
  target.read({data, size});
  return 0;
}
