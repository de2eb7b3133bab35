/*
 * Checks the components that hold a list of values: walking through them, changing them, telling
 * listeners about a request, clamping numbers, answering textual conditions and searching places.
 * The fixture puts holders of different types on one object through a single helper. Much depends
 * on the holder's current index, which reads move, so the order of calls within a test matters.
 */
#include <gmock/gmock.h>

#include "framework/actions/DataHolders.h"
#include "framework/interaction/RawConditions.h"
#include "tests/TestGame.h"

using testing::ElementsAre;

namespace {

class DataHolders : public testing::Test {
 protected:
  // T cannot be deduced from the parameter and is named by the caller, which lets the values be
  // written as a plain braced list.
  template <class T>
  T* Add(decltype(T::values) values) {
    T* holder = thing->Add<T>();
    holder->values = std::move(values);
    return holder;
  }

  TestGame game;
  SceneObject* thing = SceneObject::Create("thing");
};

TEST_F(DataHolders, HandOutOneAfterTheOther) {
  // GetValue without an index moves on first and then reads, so the walk begins with 20 and comes
  // to 10 last.
  auto* holder = Add<DataHolderInt>({10, 20, 30});
  EXPECT_EQ(holder->GetValue(), 20);
  EXPECT_EQ(holder->GetValue(), 30);
  EXPECT_EQ(holder->GetValue(), 10);
  EXPECT_EQ(holder->GetValue(5), 0);
  // Reading by index also makes that index the current one, which is why the removal below takes
  // 30 away.
  EXPECT_EQ(holder->GetValueAsString(2), "30");
  holder->RemoveCurrentValue();
  // The index is now one past the end of {10, 20}, and the next GetValue has to cope with that.
  EXPECT_EQ(holder->currentIndex, 2);
  EXPECT_EQ(holder->GetValue(), 20);
  for (int i = 0; i < 5; ++i) {
    const int last = holder->currentIndex;
    holder->GetRandomValue();
    EXPECT_NE(holder->currentIndex, last);
  }
  // Writing behind the end works only with the flag set and only directly at the end: index 2 of
  // two values appends, 3 would leave a gap.
  holder->SetValue(5, 2, false);
  holder->SetValue(5, 3, true);
  EXPECT_EQ(holder->values.size(), 2u);
  holder->SetValue(5, 2, true);
  holder->AddValue(7, 0);
  // An insert position of -2 is ignored, whereas -1, used in the next test, appends.
  holder->AddValue(7, -2);
  EXPECT_THAT(holder->values, ElementsAre(7, 10, 20, 5));
}

TEST_F(DataHolders, TellWhomTheyAsk) {
  auto* names = Add<DataHolderString>({"cup", "Big Plate"});
  auto* copied = SceneObject::Create("other")->Add<DataHolderString>();
  // The value goes to whoever takes a text.
  FrameworkEventListener listener(copied, "AddValue", std::array<Value, 2>{Value(std::string()), Value(-1)});
  // Parameter 0 takes argument 0 of the event, while the position keeps its constant -1.
  listener.SetRemap(0, 0);
  names->ValueRequested = {listener};
  EXPECT_EQ(names->GetValue(), "Big Plate");
  EXPECT_THAT(copied->values, ElementsAre("Big Plate"));
  EXPECT_TRUE(names->ValueExists("PLATE", true));
  EXPECT_FALSE(names->ValueExists("Plate"));

  // The holder tells its listeners before it reads the result. The second call therefore finds its
  // last value already removed and returns an empty text.
  names->ValueRequested = {FrameworkEventListener(names, "RemoveValue", std::array<Value, 1>{Value(0)})};
  EXPECT_EQ(names->GetValue(), "Big Plate");
  EXPECT_EQ(names->GetValue(), "");  // the list is empty by now
  copied->TransferValue(thing->transform, 0, true, -1);
  EXPECT_EQ(copied->values.size(), 1u + 1u);
}

TEST_F(DataHolders, KeepNumbersWithinTheirBounds) {
  auto* holder = Add<DataHolderInt>({0});
  using enum DataHolderInt::ClampType;
  // One holder serves all cases and its direction carries over, so their order matters. 4 + 3
  // passes 5, stops there and turns the direction to -1; 1 + 3 = 4 stays inside and leaves it at
  // -1; 1 - 3 stops at 0 and turns it back. Loop jumps to the opposite bound, and bounds given as
  // 5 to 0 work like 0 to 5.
  const struct {
    int value, increment, from, to;
    DataHolderInt::ClampType type;
    int result, direction;
  } cases[] = {{4, 3, 0, 5, PingPong, 5, -1}, {1, 3, 0, 5, PingPong, 4, -1}, {1, -3, 0, 5, PingPong, 0, 1},
               {5, 1, 5, 0, Loop, 0, 1},      {0, -1, 0, 5, Loop, 5, 1},     {0, 9, 0, 5, Clamp, 5, 1},
               {0, 1, 3, 3, Clamp, 3, 1}};
  for (const auto& c : cases) {
    holder->values[0] = c.value;
    holder->IncrementAndClampValue(0, c.increment, c.from, c.to, c.type);
    EXPECT_EQ(holder->values[0], c.result);
    EXPECT_EQ(holder->direction, c.direction);
  }
}

TEST_F(DataHolders, AnswerConditions) {
  Add<DataHolderBool>({false, true});
  Add<DataHolderInt>({3, 5});
  Add<DataHolderColor>({Color(0.504f, 0, 0)});
  // A number at the end picks the value: "is true" meets the false at index 0, "is true 1" the
  // true at index 1. Colours match roughly, 0.504 against 0.5, and a missing holder fails even a
  // comparison with 0.
  const std::pair<const char*, bool> cases[] = {
      {"target dataholder_bool is true", false},  {"target dataholder_bool is true 1", true},
      {"target dataholder_int > 4", false},       {"target dataholder_int > 4 1", true},
      {"target dataholder_int == 3 first", true}, {"target dataholder_color == 0.5,0,0,1", true},
      {"target dataholder_float == 0", false}};
  for (const auto& [condition, isTrue] : cases) {
    EXPECT_EQ(RawConditions::Check(nullptr, thing, condition), isTrue) << condition;
  }
}

TEST_F(DataHolders, FindPlacesAndSwitchObjects) {
  auto* places = Add<DataHolderVector2>({{5, 0}, {1, 0}, {1, 0}, {-5, 0}});
  EXPECT_EQ(places->GetClosest(nullptr), Vector2(1, 0));
  // (5, 0) and (-5, 0) are equally far away, and the earlier one wins.
  EXPECT_EQ(places->GetFurthest(nullptr), Vector2(5, 0));
  // The bound is inclusive: a distance of exactly 5 is in range, and 4.9 is too short for it.
  EXPECT_TRUE(places->IsInRange(0, 5, thing->transform));
  EXPECT_FALSE(places->IsInRange(0, 4.9f, nullptr));

  SceneObject* a = SceneObject::Create("a");
  SceneObject* b = SceneObject::Create("b");
  auto* objects = Add<DataHolderTransform>({a->transform, nullptr, b->transform});
  // The null entry in the middle is passed over, and ValueExists does not count it as a value
  // either.
  objects->SetActiveExclusive(2, true);
  EXPECT_FALSE(a->IsActive());
  EXPECT_TRUE(b->IsActive());
  EXPECT_FALSE(objects->ValueExists(nullptr));
  EXPECT_THAT(objects->GetValueAsString(0), testing::HasSubstr("a"));
}

}  // namespace
