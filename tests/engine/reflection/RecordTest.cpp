/*
 * Checks the tables written for plain records. Fields are found by name, and their values are
 * reached through an untyped pointer to the record; the value types then resize, fill, copy or
 * clear those values without knowing the C++ type. Methods are chosen by name and exact parameter
 * types and called with arrays of pointers. Nested types, enumerations and the hooks around
 * storing are covered too.
 */
#include <gmock/gmock.h>

#include "engine/reflection/ValueTypes.h"
#include "tests/engine/reflection/room/Records.h"

using Samples::Crumb;
using Samples::Meal;
using Samples::Taste;
using testing::ElementsAre;

namespace {

const ClassInfo& mealInfo = ClassOf<Meal>::info;

// Checks that the table's type is T before it casts, but a mismatch is only reported and the cast
// still happens. The name must exist, as found is used at once.
template <class T>
T& In(Meal& meal, std::string_view field) {
  const Field* found = mealInfo.FindField(field);
  EXPECT_EQ(found->type, &valueType<T>) << field;
  return *static_cast<T*>(found->In(&meal));
}

TEST(Record, FieldsStandInDeclaredOrderUnderTheirStoredNames) {
  std::vector<std::string_view> names, notStored, hidden;
  for (const Field& field : mealInfo.fields) {
    names.push_back(field.name);
    if (!field.IsStored()) notStored.push_back(field.name);
    if (field.IsPrivate()) hidden.push_back(field.name);
  }
  // "guests", "seats", "biggest" and "_hidden" are absent: the first is marked RUNTIME, a map and
  // a raw pointer are not stored, and the last is private without STORED.
  EXPECT_THAT(names, ElementsAre("name", "taste", "plate", "heat", "eaten", "crumbs", "price", "last",
                                 "template", "smell", "_left", "_right", "_secret"));
  EXPECT_THAT(notStored, ElementsAre("smell"));
  // "taste" is public in C++, yet STORED_LAST makes it count as private here.
  EXPECT_THAT(hidden, ElementsAre("taste", "_left", "_right", "_secret"));
}

TEST(Record, FieldsLeadToTheValues) {
  Meal meal;
  EXPECT_EQ(In<std::string>(meal, "name"), "soup");
  EXPECT_EQ(&In<std::int64_t>(meal, "template"), &meal.original);
  // The field is found by its C++ name as well as by the name it is stored under.
  EXPECT_EQ(&In<std::int64_t>(meal, "original"), &meal.original);
  EXPECT_EQ(In<int>(meal, "_right"), 20);
  EXPECT_EQ(&In<Samples::Between<float>>(meal, "heat"), &meal.heat);

  const ClassInfo& secret = *mealInfo.FindField("_secret")->type->record;
  EXPECT_EQ(secret.name, "Samples.Meal+Secret");
  EXPECT_EQ(*static_cast<unsigned*>(secret.fields[0].In(mealInfo.FindField("_secret")->In(&meal))), 7u);
}

TEST(Record, EnumerationsTranslateNamesAndNumbers) {
  const EnumInfo& taste = *mealInfo.FindField("taste")->type->enumeration;
  EXPECT_EQ(taste.name, "Samples.Taste");
  EXPECT_EQ(taste.size, 1u);
  // The value 200 does not fit a signed byte; it must come back as 200 and not as -56.
  EXPECT_EQ(taste.Find("Sour"), 200);
  EXPECT_EQ(taste.Find("sour"), std::nullopt);

  const EnumInfo& shape = EnumOf<Meal::Plate::Shape>::info;
  EXPECT_EQ(shape.name, "Samples.Meal+Plate+Shape");
  EXPECT_EQ(shape.NameOf(-4), "Square");
  EXPECT_EQ(shape.NameOf(3), "");
}

TEST(ValueType, ListsAndHoldersGrowWithoutKnowingTheirType) {
  Meal meal;
  const ValueType& crumbs = *mealInfo.FindField("crumbs")->type;
  crumbs.resize(&meal.crumbs, 2);
  static_cast<Crumb*>(crumbs.at(&meal.crumbs, 1))->weight = 8;
  EXPECT_EQ(crumbs.count(&meal.crumbs), 2u);
  // New elements are properly constructed, so the untouched crumb has its default weight of 3.
  EXPECT_EQ(meal.crumbs[0].weight, 3);
  EXPECT_EQ(meal.crumbs[1].weight, 8);

  const ValueType& eaten = *mealInfo.FindField("eaten")->type;
  eaten.resize(&meal.eaten, 3);
  // A std::vector<bool> packs its elements into bits and has no address to give for one of them,
  // so it has calls of its own for reading and writing.
  eaten.setBool(&meal.eaten, 2, true);
  EXPECT_THAT(meal.eaten, ElementsAre(false, false, true));
  EXPECT_TRUE(eaten.getBool(&meal.eaten, 2));

  // A std::optional and a std::shared_ptr are handled alike: empty gives null, emplace makes a
  // value and returns its address, and reset empties the holder again.
  for (const char* name : {"price", "last"}) {
    const Field& field = *mealInfo.FindField(name);
    void* holder = field.In(&meal);
    EXPECT_EQ(field.type->get(holder), nullptr) << name;
    void* made = field.type->emplace(holder);
    EXPECT_EQ(field.type->get(holder), made) << name;
    field.type->reset(holder);
    EXPECT_EQ(field.type->get(holder), nullptr) << name;
  }
}

TEST(ValueType, CopiesWholeRecords) {
  Meal from, to;
  from.crumbs.resize(2);
  // A short text may lie inside the string object itself. This one needs memory of its own, so
  // copying mere bytes would leave two strings owning the same buffer.
  from.name = "a text that is too long for the string itself";
  mealInfo.value->assign(&to, &from);
  EXPECT_EQ(to.name, from.name);
  EXPECT_EQ(to.crumbs.size(), 2u);
}

TEST(Method, IsChosenByItsExactParameters) {
  Meal meal;
  const ValueType* number[] = {&valueType<int>};
  const ValueType* text[] = {&valueType<std::string>};
  const ValueType* fraction[] = {&valueType<float>};
  int bites = 3, left = 0;
  std::string bread = "bread", answer;
  void* withNumber[] = {&bites};
  void* withText[] = {&bread};

  mealInfo.FindMethod("Eat", number)(&meal, withNumber, &left);
  mealInfo.FindMethod("Eat", number)(&meal, withNumber);  // nobody asks for the answer
  // The first call leaves 10 - 3 = 7. The second passes no place for the result but still bites,
  // which leaves 4 in _left.
  EXPECT_EQ(left, 7);
  EXPECT_EQ(In<int>(meal, "_left"), 4);

  mealInfo.FindMethod("Eat", text)(&meal, withText, &answer);
  EXPECT_EQ(answer, "soup with bread");

  // A float is not turned into an int or a text to make a call fit.
  EXPECT_FALSE(mealInfo.FindMethod("Eat", fraction));
  EXPECT_FALSE(mealInfo.FindMethod("Eat", {}));
  EXPECT_FALSE(mealInfo.FindMethod("Throw", number));  // private
}

TEST(Method, CanBeStaticOrComeFromATemplate) {
  const ValueType* taste[] = {&valueType<Taste>};
  Taste sweet = Taste::Sweet;
  void* withTaste[] = {&sweet};
  float price = 0;
  const auto method = mealInfo.FindMethod("Price", taste);
  EXPECT_TRUE(method->isStatic);
  // A static method needs no object, so null stands in its place.
  method(nullptr, withTaste, &price);
  EXPECT_EQ(price, 2);

  Samples::Between<float> heat;
  const ValueType* fraction[] = {&valueType<float>};
  void* withPrice[] = {&price};
  const ClassInfo& between = ClassOf<Samples::Between<float>>::info;
  EXPECT_EQ(between.name, "Samples.Between<float>");
  // The price of 2 from the call above goes in by address and sets both ends of the range.
  between.FindMethod("Set", fraction)(&heat, withPrice);
  EXPECT_EQ(heat.high, 2);
}

TEST(Record, HearsWhenItIsStored) {
  Samples::Feast feast;
  ClassOf<Samples::Feast>::info.beforeSerialize(&feast);
  // Feast has no such hook itself; it uses the one of Meal, which turns "soup" into "soup!".
  EXPECT_EQ(feast.name, "soup!");
  EXPECT_EQ(mealInfo.afterDeserialize, nullptr);
}

TEST(Record, HasTheFieldsOfItsBase) {
  const ClassInfo& feast = ClassOf<Samples::Feast>::info;
  // The same Field object and not a copy: a derived record shares the entries of its base.
  EXPECT_EQ(feast.FindField("taste"), mealInfo.FindField("taste"));
  EXPECT_TRUE(feast.Is(mealInfo));
  EXPECT_FALSE(mealInfo.Is(feast));
}

}  // namespace
