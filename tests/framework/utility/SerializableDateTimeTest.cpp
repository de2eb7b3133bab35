#include "framework/utility/SerializableDateTime.h"

#include <gmock/gmock.h>

#include "engine/json/Json.h"
#include "engine/time/Time.h"

using DateKind = SerializableDateTime::DateKind;

namespace {

TEST(SerializableDateTime, IsOneNumberInFiles) {
  ManualClock clock;
  clock.utcOffsetSeconds = 3600;
  Time::SetClock(&clock);
  const Date noon = Date::FromParts(2024, 5, 17, 12);
  const struct {
    SerializableDateTime date;
    std::string json;
  } cases[] = {
      {{}, "0"},
      {{noon, DateKind::Unspecified}, "638515440000000000"},
      {{noon, DateKind::Utc}, "5250201458427387904"},
      {{noon, DateKind::Local}, "-8584856632854775808"},
      {{Date{}, DateKind::Local}, "-4611686054427387904"},  // before year 1 in UTC
  };
  for (const auto& [date, number] : cases) {
    EXPECT_EQ(Json::Write(date), "{\"_binaryRepresentation\":" + number + "}");
    SerializableDateTime read;
    Json::Read(Json::Write(date), read);
    EXPECT_EQ(read.Value(), date.Value());
    EXPECT_EQ(read.Kind(), date.Kind());
  }
  EXPECT_EQ(cases[3].date.Value(), noon);
  clock.utcOffsetSeconds = 7200;
  EXPECT_EQ(cases[3].date.Value(), noon + std::chrono::hours(1));
  Time::SetClock(nullptr);
}

}  // namespace
