/*
 * Runs the reflector as a separate program on a small header and checks its exit code, its
 * messages and whether it wrote a table. The headers here are faulty on purpose, so each run must
 * end with 1. Read does the work: it writes the header, starts the program and collects what it
 * prints; the tests then look for the exact line and column of each mistake.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <sys/wait.h>

#include <cstdio>
#include <filesystem>
#include <fstream>

using testing::HasSubstr;
using testing::Not;

namespace {

// Runs the reflector on a folder with one header.
class Reflector : public testing::Test {
 protected:
  void SetUp() override { std::filesystem::create_directories(folder); }
  void TearDown() override { std::filesystem::remove_all(folder); }

  void Read(const std::string& header) {
    std::ofstream(folder / "Thing.h") << "#include \"engine/reflection/Markers.h\"\n" << header;
    // Errors go to the standard error stream, which the pipe would not carry without 2>&1.
    const std::string command = fmt::format(R"("{0}" "{1}" "{2}" --name things --dep "{2}.d" "-I{3}" 2>&1)",
                                            REFLECTOR_PATH, folder.string(), table.string(), SOURCES);
    FILE* pipe = popen(command.c_str(), "r");
    char line[1000];
    while (std::fgets(line, sizeof line, pipe)) output += line;
    status = WEXITSTATUS(pclose(pipe));
  }

  // The process number keeps test processes that run side by side out of each other's folder. It
  // must be declared before table, which is built from it.
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("reflector" + std::to_string(getpid()));
  const std::filesystem::path table = folder / "table.cpp";
  std::string output;
  int status = -1;
};

TEST_F(Reflector, NamesThePlaceOfEveryFieldThatNobodyDescribed) {
  Read(R"(#include <array>
#include <memory>
#include <set>
struct Closed { private: int _inside; };
struct STORED Thing {
  std::set<int> seen;
  std::unique_ptr<int> owned;
  int known;
  struct { int inside; } unnamed;
  int few[3];
  int bits : 3;
  Closed closed;
  RUNTIME std::set<int> marked;
};
)");
  EXPECT_EQ(status, 1);
  for (const char* wrong : {"Thing.h:7:17: error: seen", "Thing.h:8:24: error: owned",
                            "Thing.h:10:26: error: unnamed", "Thing.h:11:7: error: few",
                            "Thing.h:12:7: error: bits", "Thing.h:13:10: error: closed", "write RUNTIME"}) {
    EXPECT_THAT(output, HasSubstr(wrong));
  }
  EXPECT_THAT(output, Not(HasSubstr("known")));
  EXPECT_THAT(output, Not(HasSubstr("marked")));
  EXPECT_FALSE(std::filesystem::exists(table));
}

TEST_F(Reflector, RefusesHooksThatWouldNeverBeCalled) {
  Read(R"(struct STORED Thing {
  void CheckContent() const;
 private:
  void FillReferences();
};
struct STORED Other { void CheckContent(int line) const; };
)");
  EXPECT_EQ(status, 1);
  // It has the right name and parameters, but it is private.
  EXPECT_THAT(output, HasSubstr("Thing.h:5:8: error: nobody would ever call FillReferences"));
  // This one is public, but it takes a parameter that no caller would pass.
  EXPECT_THAT(output, HasSubstr("Thing.h:7:28: error: nobody would ever call CheckContent"));
  EXPECT_THAT(output, Not(HasSubstr("Thing.h:3")));
}

TEST_F(Reflector, WritesNothingWhenTheHeaderDoesNotCompile) {
  Read("struct STORED Thing {\n  Missing field;\n};\n");
  EXPECT_EQ(status, 1);
  EXPECT_THAT(output, HasSubstr("Thing.h:3:3: error: unknown type name 'Missing'"));
  EXPECT_FALSE(std::filesystem::exists(table));
}

}  // namespace
