// A strip of 20 people opens. No frame may take three times as long as one with the strip open.

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

#include "backstage/Rooms.h"
#include "engine/drawing/Drawing.h"
#include "engine/objects/Copy.h"
#include "framework/rooms/Shareable.h"
#include "tests/TestGame.h"
#include "town/characters/CharacterClone.h"
#include "town/menus/MenuCharacter.h"
#include "town/menus/MenuManager.h"

namespace {

constexpr int kPeople = 20, kWomen = 1;
constexpr int kOpening = 150, kOpen = 60;  // frames

void Enter(TestGame& game, const char* room) {
  OpenRoom(room);
  game.WaitUntil(PlayedRoom);
  game.Wait(1);
}

// Nobody in particular, or they would count as copies of each other.
void AddPeople(const TestGame& game) {
  const auto* anna = game.Get<CharacterController>("anna");
  for (int i = 1; i < kPeople; ++i) {
    CharacterController* copy = Copy(anna, Vector3{0, 2, 0}, Quaternion::kIdentity);
    copy->Get<Shareable>()->shareableTag = nullptr;
    copy->Get<CharacterClone>()->characterTag = nullptr;
    MenuCharacter::BringIntoRoom(copy);
  }
}

void Strip(benchmark::State& state) {
  TestGame game({.content = "content"});
  Enter(game, "Bedroom");
  AddPeople(game);
  game.Restart();
  Enter(game, "Kitchen");
  MenuCharacter* strip = Find<MenuManager>()->menuCharacter;
  const auto frame = [&game] {
    const auto start = std::chrono::steady_clock::now();
    game.Step();
    Drawing::Screenshot();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  };
  for (int i = 0; i < kOpen; ++i) frame();  // the room has its pictures
  double worst = 0, usual = 0;
  for (auto _ : state) {
    strip->Show(kWomen, false);
    for (int i = 0; i < kOpening; ++i) worst = std::max(worst, frame());
    for (int i = 0; i < kOpen; ++i) usual += frame() / kOpen;
    strip->HideInstant(true);
  }
  usual /= double(state.iterations());
  state.counters["open"] = usual;  // ms
  state.counters["worst"] = worst;
  state.counters["times"] = worst / usual;
}
BENCHMARK(Strip)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
