#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <iterator>

#include "tests/framework/fuzz/targets/FuzzTargets.h"

namespace {

// What the fuzzers found worth keeping: small files that between them reach every corner of the readers.
TEST(Corpus, IsReadOrRefused) {
  for (const FuzzTarget& target : FuzzTargets()) {
    int count = 0;
    for (const auto& entry :
         std::filesystem::directory_iterator(std::filesystem::path(CORPUS) / target.name)) {
      SCOPED_TRACE(entry.path());
      std::ifstream file(entry.path(), std::ios::binary);
      const std::vector<char> bytes{std::istreambuf_iterator<char>(file), {}};
      target.read({reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size()});
      ++count;
    }
    EXPECT_GT(count, 0) << target.name;
  }
}

}  // namespace
