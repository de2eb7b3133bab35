/*
 * Looks classes up by name in the tables that reflected code registers: by full name, by simple
 * name, and by the nearest name when one is mistyped. The last test adds a second table with a
 * name already taken and expects the lookup to fail.
 */
#include <gmock/gmock.h>

#include "tests/engine/reflection/room/Records.h"

namespace {

TEST(Classes, AreFoundByFullAndBySimpleName) {
  const ClassInfo* meal = &ClassOf<Samples::Meal>::info;
  EXPECT_EQ(Classes::Find("Samples.Meal"), meal);
  EXPECT_EQ(Classes::Find("Meal"), meal);
  EXPECT_EQ(Classes::Find("samples.meal"), nullptr);
  EXPECT_EQ(Classes::FindIgnoringCase("samples.meal"), meal);

  EXPECT_NE(Classes::Find("Samples.Meal+Plate"), nullptr);
  EXPECT_NE(Classes::Find("Samples.Feast+Plate"), nullptr);
  EXPECT_EQ(Classes::Find("Plate"), nullptr) << "two classes have this name";
}

TEST(Classes, NearestNameForgivesTypingErrorsOnly) {
  const std::string_view known[] = {"Bell", "Belt", "Fountain"};
  const auto nearest = [&](std::string_view typed) { return Classes::NearestName(typed, known); };
  EXPECT_EQ(nearest("bell"), "Bell");
  EXPECT_EQ(nearest("Fuontain"), "Fountain");
  // "Bel" is one letter away from both "Bell" and "Belt"; the one listed first wins.
  EXPECT_EQ(nearest("Bel"), "Bell");
  EXPECT_EQ(nearest("Blel"), "Bell") << "swapped letters are one mistake";
  EXPECT_EQ(nearest("Umbrella"), "");
  EXPECT_EQ(nearest(""), "");
}

TEST(ClassesDeathTest, TwoClassesWithOneNameAreAnError) {
  GTEST_FLAG_SET(death_test_style,
                 "threadsafe");  // a process of its own, where nobody has looked up a class yet
  const auto lookUp = [] {
    // The copy keeps the name "Samples.Meal", so the room "cellar" brings in a second class of
    // that name.
    ClassInfo impostor = ClassOf<Samples::Meal>::info;
    const ClassInfo* classes[] = {&impostor};
    const ReflectedRoom cellar("cellar", classes, {});
    try {
      // It asks for a different name on purpose: the first lookup of anything must reveal the
      // clash. Without an exception the process ends with 0 and the test fails.
      Classes::Find("Bell");
    } catch (const std::exception& exception) {
      std::fputs(exception.what(), stderr);
      std::_Exit(1);
    }
    std::_Exit(0);
  };
  EXPECT_EXIT(lookUp(), testing::ExitedWithCode(1),
              "two classes are named Samples.Meal, one in reflection_test_room and one in cellar");
}

}  // namespace
