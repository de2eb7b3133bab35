#include <gmock/gmock.h>

#include "engine/reflection/ValueTypes.h"
#include "tests/engine/reflection/room/Records.h"

using testing::ElementsAre;

namespace {

const ClassInfo& meal = ClassOf<Samples::Meal>::info;

TEST(Record, FieldsStandInDeclaredOrderUnderTheirStoredNames) {
  std::vector<std::string_view> names;
  for (const Field& field : meal.fields) names.push_back(field.name);
  EXPECT_THAT(names, ElementsAre("name", "taste", "plate", "heat", "eaten", "crumbs", "price", "last",
                                 "template", "smell", "_left", "_right", "_secret"));
}

}  // namespace
