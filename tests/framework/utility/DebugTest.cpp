/*
 * Checks the texts that Debug and Logger write. The fixture sets a fixed time of day and turns
 * each log entry into one string of kind, text and context, which the tests compare. Logger's
 * notes also depend on the development build flag and go either to the log or to lines on the
 * screen.
 */
#include "framework/utility/Debug.h"

#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/objects/Scene.h"
#include "engine/objects/World.h"
#include "engine/time/Time.h"
#include "framework/utility/Logger.h"
#include "framework/utility/NumberRange.h"

using testing::ElementsAre;

namespace {

class LoggingFacade : public testing::Test {
 protected:
  void SetUp() override {
    // The offset alone makes the time of day 14:05:09, as the expected texts show.
    clock.utcOffsetSeconds = (14 * 60 + 5) * 60 + 9;
    Time::SetClock(&clock);
    Log::SetListener([this](const Log::Entry& entry) {
      // The kind picks the letter, so 1 gives W and 2 gives E. The parentheses matter: a char
      // added to the literal ": " would move a pointer instead of joining text.
      log.push_back("0WEX"[int(entry.kind)] + (": " + entry.text) + entry.context);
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
  // A null pointer adds nothing to the joined text.
  Debug::LogCat("a", 1, nullptr, "b", 0.5f);
  Debug::LogErrorFormat("{1} of {0}", bell, 2);
  // An object before the format is the context; after the format, as above, it fills a
  // placeholder.
  Debug::LogErrorFormat(bell, "{0}%", 50);
  EXPECT_THAT(log, ElementsAre("0: bell (SceneObject)", "W: too loudbell (SceneObject)", "0: a1b0.5",
                               "E: 2 of bell (SceneObject)", "E: 50%bell (SceneObject)"));
}

TEST_F(LoggingFacade, NotesTellWhereTheyWereMade) {
  // Caller and line are passed by hand so that the expected texts survive edits to this source.
  const auto note = [](bool gui) {
    Logger::EditorLog("ready", gui, "Begin", 7);
    Logger::EditorLog(nullptr, gui, "Begin", 8);
  };
  note(true);
  EXPECT_EQ(Scenes::Get<Logger>(), nullptr) << "players never see any";

  Device::Get().isDevelopmentBuild = true;
  note(false);
  Logger::StatusLog("Begin", 9);
  EXPECT_THAT(log, ElementsAre("0: Caller:Begin Line:7 :ready", "0: Caller:Begin Line:8 :null",
                               "0: Type:DebugTestLine:9 Caller:Begin"));
  log.clear();
  Logger::EditorLog("here");
  // Left out, caller and line are those of the call itself; TestBody is the method googletest
  // makes from a test.
  EXPECT_THAT(log, ElementsAre(testing::StartsWith("0: Caller:TestBody Line:")));
  log.clear();
  Logger::EditorLogWithTrace("from");
  EXPECT_THAT(log, ElementsAre(testing::StartsWith("0: from at ")));

  log.clear();
  // Notes for the screen go to frameLog and not to the log. The two from here and the JSON one
  // make three lines.
  note(true);
  Logger::EditorLogJson(NumberRange(), true, "Begin", 10);
  EXPECT_TRUE(log.empty());
  const auto& lines = Logger::Instance()->frameLog;
  ASSERT_EQ(lines.size(), 3u);
  EXPECT_EQ(lines[0].obj, "Caller:Begin Line:7 :ready");
  EXPECT_THAT(lines[2].obj, testing::StartsWith("Caller:Begin Line:10\n{\n"));
  EXPECT_THAT(Logger::Instance()->object->GetBelow<Text>()->text, testing::HasSubstr("Line:7 :ready\n"));
}

}  // namespace
