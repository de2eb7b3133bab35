/*
 * Tests the small language in which conditions about a source and a target object are written. A
 * fixture puts a cup into a shelf, and tables of condition texts are run against the pair. Check
 * answers for living objects and takes most malformed texts quietly as false, while CheckContent
 * looks at the text alone and throws with an explanation. The print operator and the grouping into
 * modules and blocks have tests of their own.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/RawConditions.h"
#include "tests/framework/interaction/Kitchen.h"
#include "tests/support/Heard.h"

namespace {

class Conditions : public testing::Test {
 protected:
  // The cup is really held by the shelf, which is why in_socket is true and socket_count is 1 in
  // the tables. The colour is given without alpha, yet the tests expect 1 as its fourth part.
  void SetUp() override {
    shelf = game.AddSocket("shelf", "BOOK_SHELF", {4, 5});
    cup = game.AddThing("Big Cup", "BOOK_SHELF");
    shelf->HoldMe(cup->object);
    cup->object->Add<SpriteRenderer>()->color = Color(1, 0.5f, 0);
  }
  // The cup is the source and the shelf the target throughout; result, if given, receives the
  // transform that the answer was found on.
  bool Check(std::string_view condition, Transform** result = nullptr) const {
    return RawConditions::Check(cup->object, shelf->object, condition, result);
  }

  Kitchen game;
  Socket* shelf;
  Draggable* cup;
};

TEST_F(Conditions, AnswerWhatDesignersAsk) {
  // Each row is a text and its answer. Names are compared with regard to case, while the words of
  // the language and the names of components are not. A missing thing has no count: the cup is no
  // socket, so even "socket_count == 0" is false for it.
  const struct {
    const char* condition;
    bool isTrue;
  } cases[] = {
      {"", true},
      {"source name is Big", false},  // a value has no blanks
      {"source name has cup", true},
      {"SOURCE Name HAS_NOT cup", false},
      {"target name is shelf", true},
      {"target name is Shelf", false},
      {"source is_draggable is false", true},  // nobody reads the value
      {"target is_draggable is true", false},
      {"target is_draggable is_not true", true},
      {"source in_socket is true", true},
      {"target has_child is true", true},
      {"target sceneobject_active is_not true", false},
      {"target socket_tag has shelf", true},
      {"target socket_tag is SHELF", false},
      {"target socket_count == 1", true},
      {"target socket_count < 1", false},
      {"target socket_count > 0.5", true},
      {"target socket_count > many", false},
      {"source socket_count == 0", false},  // it is none
      {"source renderer_color == 1,0.5,0,1", true},
      {"source renderer_color != 0,0.5,0,1", false},
      {"source physics_weight == 1", true},
      {"target  name is shelf", false},
      {"target taste is sweet", false},
      {"target _int == 1000001 framework.core.sockets.socket+maxAcceptedItems", true},
      {"target _int == 1000000 framework.core.sockets.socket+maxAcceptedItems",
       false},  // as decimals they are
      {"target _int < 1000001.5 framework.core.sockets.socket+maxAcceptedItems", true},
      {"target _int == 1000001 Socket+maxAcceptedItems", true},
      {"target _bool is_not x Framework.Core.Sockets.Socket+discardOldestItem", true},
      {"target _array_length == 1 Framework.Core.Sockets.Socket+elements", true},
      {"source _float > 1 Framework.Core.Draggable+gravityScale", true},
  };
  // Large enough to show that whole numbers are compared exactly: 1000001 must differ from
  // 1000000, though a bound with a fraction such as 1000001.5 is still understood.
  shelf->maxAcceptedItems = 1000001;
  for (const auto& [condition, isTrue] : cases) EXPECT_EQ(Check(condition), isTrue) << condition;
  // The false answers above came without a logged error. A field that the component does not have
  // is different: it is false too, but logs exactly one.
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
  EXPECT_FALSE(Check("target _int == 1 Framework.Core.Sockets.Socket+price"));
  EXPECT_EQ(game.Errors().size(), 1u);
  // A missing object makes the answer false even for is_not, so a negated question cannot be used
  // to ask whether the object is there.
  EXPECT_FALSE(RawConditions::Check(nullptr, shelf->object, "source in_socket is_not true"));
  const SceneObject* nothing = SceneObject::Create("nothing");
  EXPECT_FALSE(RawConditions::Check(nothing, nullptr, "source is_first_component_found_enabled is_not true"));
}

// CheckContent is stricter than Check: "is_draggable is false" gets an answer above but is refused
// here. A near miss gets the closest word as a proposal, and "socket_number" gets the words that
// share its beginning. The rows with an empty error are valid; the gravityScale row passes though
// the shelf is no Draggable, since no object is looked at.
TEST_F(Conditions, ThatNobodyUnderstandsAreErrors) {
  const struct {
    const char* condition;
    const char* error;
  } cases[] = {
      {"sorce name is cup", "\"sorce\" is neither source nor target"},
      {"target sockte_count > 2", "\"sockte_count\" is no question; did you mean \"socket_count\"?"},
      {"target socket_number > 2",
       "\"socket_number\" is no question; there are socket_count, socket_enabled, socket_tag"},
      {"target socket_count is 2", "\"is\" does not fit socket_count; there are ==, !=, <, >, print"},
      {"target socket_count > two", "\"two\" is no number"},
      {"target is_draggable", "\"\" does not fit is_draggable; there are is, is_not, print"},
      {"target is_draggable is false", "\"false\" is read by nobody: ask \"is_not true\""},
      {"target name has", "\"has\" needs a word behind it"},
      {"target name is Big Cup", "\"Cup\" is one word too much: a value has no blanks"},
      {"target _bool is true Framework.Core.Sockets.Sokcet+discardOldestItem",
       "\"Framework.Core.Sockets.Sokcet\" is no component; did you mean \"Framework.Core.Sockets.Socket\"?"},
      {"target _bool is true Sokcet+discardOldestItem",
       "\"Sokcet\" is no component; did you mean \"Socket\"?"},
      {"target _int == 1 Framework.Core.Sockets.Socket+price",
       "\"price\" is no part of Framework.Core.Sockets.Socket"},
      {"", ""},
      {"SOURCE socket_tag has shelf", ""},
      {"source renderer_color != 0,0.5,0,1", ""},
      {"target _float > 1 Framework.Core.Draggable+gravityScale", ""},
  };
  for (const auto& [condition, error] : cases) {
    // Made anew for each row, so it stays empty when nothing is thrown and then matches the rows
    // without an error. An exception of another type is not caught and fails the test.
    std::string told;
    try {
      RawConditions::Block{{{{condition}}}}.CheckContent();
    } catch (const std::invalid_argument& mistake) {
      told = mistake.what();
    }
    EXPECT_EQ(told, error);
  }
}

// Print writes the found value and the given one to the log and is never true in these rows.
// Yes-or-no questions drop the given value, as in "True print". A colour with parts left out is
// filled with zeros: "1,0" becomes RGBA(1, 0, 0, 0).
TEST_F(Conditions, PrintWhatTheyCompare) {
  const std::pair<const char*, const char*> cases[] = {
      {"source name print x", "Big Cup print x"},
      {"source has_child print x", "True print"},
      {"source is_draggable print x", "Big Cup (Draggable) print"},
      {"source renderer_color print 1,0",
       "RGBA(1.000, 0.500, 0.000, 1.000) print RGBA(1.000, 0.000, 0.000, 0.000)"},
      {"source physics_weight print 2", "1 print 2"},
      {"source socket_count print 3", "nothing print 3"},
      {"source is_socket print x", "nothing print"},
      {"source renderer_spritename print x", "nothing print x"},
      {"target _array_length print x Framework.Core.Sockets.Socket+elements", "1 print x"},
  };
  for (const auto& [condition, printed] : cases) {
    // A new listener for each row, so ElementsAre also proves that the row wrote one line and no
    // more.
    const Heard heard;
    const bool isSource = std::string_view(condition).starts_with("source");
    EXPECT_FALSE(Check(condition));
    EXPECT_THAT(heard.Lines(),
                testing::ElementsAre("CompareString: " + std::string(printed) + " [" +
                                     (isSource ? cup->object : shelf->object)->Description() + "]"));
  }
  const Heard heard;
  EXPECT_FALSE(Check("source taste print x"));  // nobody knows that word
  EXPECT_FALSE(RawConditions::Check(cup->object, nullptr, "target name print x"));
  // Only the second check wrote: an unknown question stays silent, and a missing target prints
  // "nothing" without the description in brackets.
  EXPECT_THAT(heard.Lines(), testing::ElementsAre("CompareString: nothing print x"));
}

TEST_F(Conditions, TellWhatTheyFound) {
  Transform* found = nullptr;
  EXPECT_TRUE(Check("source in_socket is true", &found));
  EXPECT_EQ(found, shelf->transform);
  // The pointer still holds the shelf here, so the next comparison proves that a negated answer
  // writes its result as well.
  EXPECT_TRUE(Check("source is_socket is_not true", &found));
  EXPECT_EQ(found, cup->transform);
}

TEST_F(Conditions, AllOfAModuleAndOneOfABlock) {
  const RawConditions::Module fits{{"source name has cup", "target socket_count == 1"}};
  const RawConditions::Module fails{{"source name has cup", "target socket_count == 2"}};
  // Takes the modules by value, so that fits and fails can be used again after the move into the
  // block.
  const auto check = [&](std::vector<RawConditions::Module> modules) {
    return RawConditions::Block{std::move(modules)}.Check(cup->object, shelf->object);
  };
  // With nothing to ask the answer is yes, be it a block without modules or one whose only module
  // is empty.
  EXPECT_TRUE(check({}));
  EXPECT_TRUE(check({{}}));
  // The shelf holds one thing, so fails breaks on its count of 2 although its first condition
  // holds; one fitting module is enough for the block.
  EXPECT_TRUE(check({fails, fits}));
  EXPECT_FALSE(check({fails}));
}

}  // namespace
