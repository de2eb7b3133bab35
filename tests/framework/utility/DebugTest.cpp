#include "framework/utility/Debug.h"

#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "engine/time/Time.h"

using testing::ElementsAre;

namespace {

class LoggingFacade : public testing::Test {
 protected:
  void SetUp() override {
    clock.utcOffsetSeconds = (14 * 60 + 5) * 60 + 9;
    Time::SetClock(&clock);
    Log::SetListener([this](const Log::Entry& entry) {
      log.push_back("0WEX"[static_cast<int>(entry.kind)] + (": " + entry.text) + entry.context);
    });
  }
  void TearDown() override {
    Log::SetListener({});
    EndGame();
  }

  ManualClock clock;
  std::vector<std::string> log;
};

TEST_F(LoggingFacade, MarksFrameworkErrors) {
  Debug::LogFrameworkError("Save failed: disk full");
  Debug::LogFrameworkError(nullptr, {}, Debug::LOAD_TEXT_COLOR);
  EXPECT_THAT(log, ElementsAre("E: [14:05:09] <color=white>### Save failed: disk full</color>",
                               "E: [14:05:09] <color=green>### </color>"));
}

TEST_F(LoggingFacade, WritesWhateverItIsGiven) {
  SceneObject* bell = SceneObject::Create("bell");
  Debug::LogInfo(bell);
  Debug::LogWarning(std::runtime_error("too loud"), bell);
  Debug::LogCat("a", 1, nullptr, "b", 0.5f);
  Debug::LogErrorFormat("{1} of {0}", bell, 2);
  Debug::LogErrorFormat(bell, "{0}%", 50);
  EXPECT_THAT(log, ElementsAre("0: bell (SceneObject)", "W: too loudbell (SceneObject)", "0: a1b0.5",
                               "E: 2 of bell (SceneObject)", "E: 50%bell (SceneObject)"));
}

TEST_F(LoggingFacade, KeepsTracesToItself) {
  Debug::Log("a trace");
  Debug::LogFramework("another", nullptr, Debug::SAVE_TEXT_COLOR);
  Debug::LogFrameworkWarning("a third");
  Debug::Assert(false, "never");
  EXPECT_TRUE(log.empty());
}

}  // namespace
