/*
 * Checks that calls written as JSON in a template reach the right component with the right
 * arguments, and that calls which cannot work are reported while loading. Load writes the template
 * to a folder of its own, opens that folder as the resources and hands out a living copy. What is
 * logged meanwhile gathers in errors, which the tests compare at the end.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "tests/framework/utility/actors/Actors.h"

namespace {

// Designers write calls in content as short as they can be.
class Wiring : public testing::Test {
 protected:
  Wiring() {
    std::filesystem::create_directories(folder / "templates");
    Log::SetListener([this](const Log::Entry& entry) { errors.push_back(entry.text); });
  }
  ~Wiring() override {
    EndGame();
    // The listener writes into this fixture, so it has to go before errors does.
    Log::SetListener({});
    std::filesystem::remove_all(folder);
  }

  Gate* Load(const std::string& gate) {
    // The stream is a temporary that closes at the end of the statement, so the file is complete
    // before Resources reads it.
    std::ofstream(folder / "templates/gate.json") << gate;
    Resources::Open(folder);
    const Gate* loaded = Resources::Load<Gate>("gate");
    // A template with errors loads as null, and then there is nothing to copy.
    return loaded ? Copy(loaded) : nullptr;
  }

  // The process number keeps tests that run at the same time out of each other's folder.
  const std::filesystem::path folder = testing::TempDir() + "wiring_" + std::to_string(getpid());
  std::vector<std::string> errors;
};

TEST_F(Wiring, EventsCallWhatContentSays) {
  Gate* gate = Load(R"({
    "components": [
      { "class": "Lamp", "switched": ["light.Toggle", [".Add", 2, 3], ["light.Look", "Rainy", "Lamp"]] },
      { "class": "Counter" },
      { "class": "Gate", "passed": [[".Follow", "$1"], [".SetOn", true]] },
      { "class": "EventListener", "targetObject": ".:Lamp", "eventName": "onSwitched", "eventCalled": [["light.Meet", "$1"]] }
    ],
    "children": [{ "name": "light", "components": [{ "class": "Lamp" }, { "class": "Counter" }] }]
  })");
  ASSERT_TRUE(gate) << errors.front();
  // Has to come before Invoke, or the listener would miss the one time the lamp is switched.
  gate->Get<EventListener>()->StartListen();
  // The child goes in as $1 and is followed. SetOn then switches the lamp of the gate, whose own
  // event toggles the lamp of the child, and the EventListener passes the switched lamp on to
  // Meet.
  gate->passed.Invoke(gate->transform->Child(0));
  const auto* counter = gate->Get<Counter>();
  EXPECT_EQ(counter->followed, gate->transform->Child(0));
  EXPECT_EQ(counter->sum, 6);
  EXPECT_TRUE(gate->transform->Child(0)->Get<Lamp>()->isOn);
  const auto* watcher = gate->transform->Child(0)->Get<Counter>();
  // Content has only the texts "Rainy" and "Lamp"; they arrive as an enum value and as a type.
  EXPECT_EQ(watcher->weather, Weather::Rainy);
  EXPECT_EQ(watcher->type, &valueType<Lamp*>);
  EXPECT_EQ(watcher->followed, gate->transform) << "whose lamp was switched";
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(Wiring, CallsThatWouldNeverHappenAreErrors) {
  const struct {
    const char* component;
    const char* error;
  } cases[] = {
      {R"("Gate", "passed": [[".Follow", null]])", "passed[0]: Follow is never called without an object"},
      {R"("Gate", "passed": [".Count", [".Take", 2]])",
       "passed: Take wants number 2 of \"prices\", but gate (Counter) has 2, and the first is 0"},
      {R"("Gate", "passed": [[".Add", "$1"]])", "passed: Add takes no such argument of this event"},
      {R"("Gate", "passed": [[".Add", "$2"]])", "passed: this event has no \"$2\""},
      {R"("Lamp", "switched": [[".Add", "$1"]])", "switched: this event has no \"$1\""},
      {R"("EventListener", "targetObject": ".:Lamp", "eventName": "onSwitched", "eventCalled": [[".Follow", "$1"]])",
       "components[2]: Follow takes no such argument of this event"},
      {R"("EventListener", "targetObject": ".:Lamp", "eventName": "onSwithced")",
       "components[2]: gate (Lamp) has no event \"onSwithced\"; did you mean \"onSwitched\"?"},
      {R"("EventListener", "targetObject": ".", "eventName": "onSwitched")",
       "components[2]: gate (SceneObject) has no event \"onSwitched\"; which component has it?"},
  };
  // Counter and Lamp come first in the template, so the component under test has index 2, as in
  // "components[2]". Errors are cleared for each case because exactly one is expected.
  for (const auto& [component, error] : cases) {
    errors.clear();
    EXPECT_EQ(
        Load(std::string(R"({ "components": [{ "class": "Counter" }, { "class": "Lamp" }, { "class": )") +
             component + " }] }"),
        nullptr);
    EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr(error)));
  }
}

}  // namespace
