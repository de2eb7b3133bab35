/*
 * Checks what lives on when a scene gives way to the next, and which of two event lists runs when
 * a wired object comes to life.
 */
#include <gmock/gmock.h>

#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "framework/events/DoActionByAdsSymbols.h"
#include "framework/utility/DontDestroyMe.h"
#include "tests/framework/utility/actors/Actors.h"

namespace {

TEST(Lifetime, AnObjectCanOutliveItsScene) {
  const Ref<Counter> kept = SceneObject::Create("kept")->Add<Counter>();
  const Ref<Counter> other = SceneObject::Create("other")->Add<Counter>();
  kept->object->Add<DontDestroyMe>();
  // The next scene is empty, so whatever is left afterwards comes from the old one.
  Scenes::SetReader([](std::string_view, Scene&) { return std::vector<SceneObject*>(); });
  Scenes::Load("next");
  FrameLoop::Step();
  EXPECT_TRUE(kept && kept->object->scene == Scenes::Survivors());
  EXPECT_FALSE(other);
  EndGame();
}

TEST(Lifetime, TheGameHasAdvertising) {
  auto* counter = SceneObject::Create("counter")->Add<Counter>();
  SceneObject* object = SceneObject::CreateTemplate("wiring");
  auto* wiring = object->Add<DoActionByAdsSymbols>();
  wiring->eventsWhenAdsSymbolsExists.listeners = {{counter, "Count"}, {counter, "Count"}};
  wiring->eventsWhenAdsSymbolsDontExists.listeners = {{counter, "Add", std::array<Value, 1>{10}}};
  BringToLife(object);
  // Two calls of Count make 2. The other list would have added 10, so only the first one ran, and
  // once.
  EXPECT_EQ(counter->sum, 2);
  EndGame();
}

}  // namespace
