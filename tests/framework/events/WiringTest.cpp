#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "tests/framework/utility/actors/Actors.h"

namespace {

// Designers write calls in content as short as they can be.
TEST(Wiring, EventsCallWhatContentSays) {
  const std::filesystem::path folder = testing::TempDir() + "wiring_" + std::to_string(getpid());
  std::filesystem::create_directories(folder / "templates");
  std::ofstream(folder / "templates/gate.json") << R"({
    "components": [
      { "class": "Lamp", "switched": ["light.Toggle", [".Add", 2, 3], ["light.Look", "Rainy", "Lamp"]] },
      { "class": "Counter" },
      { "class": "Gate", "passed": [[".Follow", "$1"], [".SetOn", true]] }
    ],
    "children": [{ "name": "light", "components": [{ "class": "Lamp" }, { "class": "Counter" }] }]
  })";
  std::ofstream(folder / "templates/broken.json") << R"({
    "components": [{ "class": "Counter" }, { "class": "Gate", "passed": [[".Follow", null]] }]
  })";
  std::ofstream(folder / "templates/mismatched.json") << R"({
    "components": [{ "class": "Counter" }, { "class": "Gate", "passed": [[".Add", "$1"]] }]
  })";
  Resources::Open(folder);
  Gate* gate = Copy(Resources::Load<Gate>("gate"));
  gate->passed.Invoke(gate->transform->Child(0));
  const auto* counter = gate->Get<Counter>();
  EXPECT_EQ(counter->followed, gate->transform->Child(0));
  EXPECT_EQ(counter->sum, 6);
  EXPECT_TRUE(gate->transform->Child(0)->Get<Lamp>()->isOn);
  const auto* watcher = gate->transform->Child(0)->Get<Counter>();
  EXPECT_EQ(watcher->weather, Weather::Rainy);
  EXPECT_EQ(watcher->type, &valueType<Lamp*>);
  EXPECT_EQ(Resources::Load<Gate>("broken"), nullptr) << "there is nobody to follow";
  EXPECT_EQ(Resources::Load<Gate>("mismatched"), nullptr) << "who passes is no number";
  EndGame();
  std::filesystem::remove_all(folder);
}

}  // namespace
