// A room of the sample town with 2,000 sprites on the screen. The times leave out the renderer; each is to be
// read as a ratio to the plain loop within one run.

#include <benchmark/benchmark.h>

#include <algorithm>
#include <filesystem>

#include "engine/drawing/Camera.h"
#include "engine/drawing/DrawList.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/World.h"

namespace {

constexpr int kThings = 500;
constexpr int kParts = 4;  // sprites of a thing

struct Room {
  // Makes the wall, the camera and 500 groups of four sprites, then prepares once, so that what
  // happens only the first time stays out of the times.
  Room() {
    namespace files = std::filesystem;
    const files::path kitchen = files::path(__FILE__).parent_path() / "../../content/pictures/kitchen";
    std::vector<std::string> names;
    for (const auto& file : files::directory_iterator(kitchen)) names.push_back(file.path());
    // A directory is listed in no fixed order. Sorted, the same thing gets the same pictures in
    // each run.
    std::ranges::sort(names);
    // The wall is added on its own below, so it must not turn up among the parts of things as
    // well.
    std::erase(names, kitchen / "wall_floor.svg");
    Add(SceneObject::Create("wall")->transform, kitchen / "wall_floor.svg", -1);
    camera = SceneObject::Create("camera")->Add<Camera>();
    for (int i = 0; i < kThings; ++i) {
      auto* thing = SceneObject::Create("thing")->Add<SortingGroup>();
      // Since 7919 and 1000 share no factor, the 500 orders are all different and jump about: 0,
      // 919, 838 and so on. The wall's -1 is below them all.
      thing->sortingOrder = i * 7919 % 1000;
      // 25 columns and 20 rows around the middle: x runs from -7.2 to 7.2 and y from -4 to 3.6.
      thing->transform->SetPosition({float(i % 25 - 12) * 0.6f, float(i / 25 - 10) * 0.4f, 0});
      thing->transform->SetAngle(float(i));
      things.push_back(thing);
      for (int part = 0; part < kParts; ++part) {
        // Neighbours share most of their pictures: thing 0 takes names 0 to 3, thing 1 takes 1 to
        // 4, and past the end it goes round. The folder must hold at least one picture besides the
        // wall.
        Add(thing->transform, names[std::size_t(i + part) % names.size()], part);
      }
    }
    Prepare();
  }
  ~Room() { EndGame(); }

  void Add(Transform* parent, const std::string& picture, int order) {
    auto* renderer = SceneObject::Create(picture, parent)->Add<SpriteRenderer>();
    renderer->sprite = Sprite::Load(picture);
    renderer->sortingOrder = order;
    renderers.push_back(renderer);
  }
  // Fills the list anew from the camera. Without Clear the sprites of earlier frames would pile up
  // in it.
  void Prepare() {
    list.Clear();
    list.view = {{1, 0}, {0, -1}, {0, 1080}};
    list.visible = {0, 0, 1920, 1080};
    camera->Draw(list);
  }

  Camera* camera;
  std::vector<SortingGroup*> things;
  std::vector<SpriteRenderer*> renderers;
  DrawList list;
};

// The least that fills the same array: one sprite after the other, in no order.
void PlainLoop(benchmark::State& state) {
  Room room;
  // 108 pixels to a unit, y turned round and the origin in the middle of the screen: the point (1,
  // 1) lands at (1068, 432).
  const Affine2 view{{108, 0}, {0, -108}, {960, 540}};
  std::vector<Vertex> corners;
  for (auto _ : state) {
    corners.clear();
    for (const SpriteRenderer* renderer : room.renderers) {
      const Sprite& sprite = *renderer->sprite;
      const Placement& world = renderer->transform->World();
      const Affine2 place = view * Affine2{world.x.XY(), world.y.XY(), world.origin.XY()};
      const Rect area = sprite.Bounds();
      // Only one corner goes through the whole transform. The others follow by adding the two
      // edges, which also holds for turned sprites.
      const Vector2 low = place.Point(area.Min()), right = place.x * area.width, up = place.y * area.height;
      const Rect uv = sprite.texture->Area().part;
      const Color32 color(renderer->color);
      // Goes round the quad from its lower left corner. The lower edge gets the larger v, because
      // v grows downwards in the texture while y grows upwards in the world.
      corners.insert(corners.end(), {Vertex{low, color, {uv.x, uv.y + uv.height}},
                                     {low + right, color, uv.Max()},
                                     {low + right + up, color, {uv.x + uv.width, uv.y}},
                                     {low + up, color, uv.Min()}});
    }
    // Nobody reads the corners, so without this the compiler might leave out the work.
    benchmark::DoNotOptimize(corners.data());
  }
}

void PrepareRoom(benchmark::State& state) {
  Room room;
  for (auto _ : state) room.Prepare();
  state.counters["sprites"] = double(room.list.Corners().size() / 4);
  state.counters["draw calls"] = double(room.list.Batches().size());
}

// One thing in a hundred changes its order in each frame, as those do that walk.
void PrepareRoomWhileThingsWalk(benchmark::State& state) {
  Room room;
  for (auto _ : state) {
    // Flipping one bit moves an order to and fro instead of ever further: thing 0 goes from 0 to
    // 64 and back.
    for (int i = 0; i < kThings; i += 100) room.things[i]->sortingOrder ^= 64;
    room.Prepare();
  }
}

BENCHMARK(PlainLoop)->Unit(benchmark::kMicrosecond);
BENCHMARK(PrepareRoom)->Unit(benchmark::kMicrosecond);
BENCHMARK(PrepareRoomWhileThingsWalk)->Unit(benchmark::kMicrosecond);

}  // namespace
