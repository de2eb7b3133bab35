// A screen of 300 controls: a hundred buttons in a grid, each with a label and a number. The times leave out
// the renderer.

#include <benchmark/benchmark.h>

#include "engine/controls/Button.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/GridLayoutGroup.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"

namespace {

constexpr int kButtons = 100;

// Builds the whole screen and plays it in for kFrames steps, so that a bench which makes a Menu
// times only frames after those.
struct Menu {
  Menu() {
    // Turns y round, as the canvas counts upwards and the list downwards: a point at y = 0 lands
    // at 1080, one at 1080 lands at 0.
    list.view = {{1, 0}, {0, -1}, {0, 1080}};
    list.visible = {0, 0, 1920, 1080};
    auto* grid = SceneObject::Create("menu")->Add<Canvas>()->object->Add<GridLayoutGroup>();
    grid->cellSize = {180, 90};
    grid->spacing = {10, 10};
    for (int i = 0; i < kButtons; ++i) {
      SceneObject* button = SceneObject::Create("button", grid->transform);
      button->Add<Image>()->color = Color::kBlue;
      button->Add<Button>();
      // The label at y = 20 comes first and the number second, so in texts the labels have even
      // places and the numbers odd ones. Step relies on that.
      for (const float y : {20, -20}) {
        auto* text = SceneObject::Create("text", button->transform)->Add<Text>();
        text->Rectangle()->SetSizeDelta({180, 40});
        text->Rectangle()->SetAnchoredPosition({0, y});
        text->fontData.fontSize = 28;
        text->text = y > 0 ? "Play a game" : "12345";
        texts.push_back(text);
      }
    }
    for (int i = 0; i < kFrames; ++i) Step();
  }
  ~Menu() { EndGame(); }

  void Step() {
    // Takes the number of another button in each frame, and begins again after 100: frame 103
    // picks button 3, which is place 7 in texts.
    std::string& text = texts[std::size_t(frame % kButtons) * 2 + 1]->text;
    // Gives the string its five characters before the loop writes to them by index. Digits are
    // filled from the right, so frame 103 becomes "00103", and from 100,000 on just the last five
    // digits remain.
    text = "00000";
    for (int number = frame++, digit = 4; digit >= 0; --digit, number /= 10) {
      text[digit] = char('0' + number % 10);
    }
    FrameLoop::Step();
    list.Clear();
    Canvas::DrawAll(list);
  }

  static constexpr int kFrames = 200;  // until everything has been seen once
  std::vector<Text*> texts;
  DrawList list;
  int frame = 0;
};

void ChangeOneLabel(benchmark::State& state) {
  Menu menu;
  for (auto _ : state) menu.Step();
  // A quad has four corners. The list still holds the last frame, since Step clears it before it
  // draws and not after.
  state.counters["quads"] = double(menu.list.Corners().size() / 4);
  state.counters["draw calls"] = double(menu.list.Batches().size());
}

void FindWhatAFingerMeets(benchmark::State& state) {
  Menu menu;
  for (auto _ : state) benchmark::DoNotOptimize(Canvas::At({960, 540}));
}

BENCHMARK(ChangeOneLabel)
    ->Name("a frame of 300 controls that changes one label")
    ->Unit(benchmark::kMicrosecond);
BENCHMARK(FindWhatAFingerMeets)->Name("what a finger meets")->Unit(benchmark::kMicrosecond);

}  // namespace
