// Each pair is to be read as a ratio within one run.

#include <benchmark/benchmark.h>
#include <box2d/b2_distance.h>
#include <box2d/box2d.h>
#include <malloc.h>

#include <random>

#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"

namespace {

constexpr float kStep = 1.0f / 30;

// Or whoever comes first pays for a heap that grows and shrinks in every step.
[[maybe_unused]] const bool keepsHeap =
    mallopt(M_MMAP_THRESHOLD, 1 << 30) && mallopt(M_TRIM_THRESHOLD, 1 << 30);

// --- 500 bodies that fall into a pit and never sleep ---

constexpr int kBodies = 500;
// A fixed number, because the cost changes while the crates fall and pile up. Both benches must
// cover the same stretch from the start, or their ratio would mean nothing.
constexpr int kFrames = 600;

// The place is the middle and the size the full width and height. Box2D's SetAsBox wants halves,
// hence the divisions by 2.
struct Piece {
  Vector2 place, size;
};
// A floor with its top at y = 0 and two walls, whose inner sides stand at x = -5 and 5 and reach
// up to 20.
constexpr Piece kPit[] = {{{0, -1}, {14, 2}}, {{-6, 10}, {2, 20}}, {{6, 10}, {2, 20}}};
constexpr Vector2 kCrate{0.4f, 0.4f};

// 16 crates to a row, with gaps between them as they are 0.4 wide: crate 17 starts at (-3.5, 1.6).
// The last row is at 19.6, still between the walls.
Vector2 StartOf(int crate) { return {-4 + float(crate % 16) * 0.5f, 1 + float(crate / 16) * 0.6f}; }

// The same pit and crates as in Fall, made with Box2D alone; only the world's step is timed.
void FallBare(benchmark::State& state) {
  b2World world({0, -9.81f});
  const auto add = [&world](const Piece& piece, b2BodyType type) {
    b2BodyDef body;
    body.type = type;
    body.allowSleep = false;
    body.position.Set(piece.place.x, piece.place.y);
    b2PolygonShape box;
    box.SetAsBox(piece.size.x / 2, piece.size.y / 2);
    b2FixtureDef fixture;
    fixture.shape = &box;
    fixture.density = 1;
    fixture.friction = 0.4f;
    world.CreateBody(&body)->CreateFixture(&fixture);
  };
  for (const Piece& piece : kPit) add(piece, b2_staticBody);
  for (int i = 0; i < kBodies; ++i) add({StartOf(i), kCrate}, b2_dynamicBody);
  for (auto _ : state) world.Step(kStep, 8, 3);
}

BoxCollider2D* AddBox(const Piece& piece) {
  SceneObject* object = SceneObject::Create("box");
  object->transform->SetPosition(piece.place);
  auto* box = object->Add<BoxCollider2D>();
  box->SetSize(piece.size);
  return box;
}

// Pieces of the pit get a collider but no Rigidbody2D, so only the crates fall. A whole frame of
// the engine is timed, not just its physics.
void Fall(benchmark::State& state) {
  for (const Piece& piece : kPit) AddBox(piece);
  for (int i = 0; i < kBodies; ++i) {
    auto* body = AddBox({StartOf(i), kCrate})->object->Add<Rigidbody2D>();
    // These settings match the bare crates: no sleep, a mass that comes from the box, and no
    // angular drag, which is Box2D's default, too.
    body->sleepMode = SleepMode::Never;
    body->useAutoMass = true;
    body->angularDrag = 0;
  }
  for (auto _ : state) FrameLoop::Step();
  EndGame();
}

BENCHMARK(FallBare)
    ->Name("500 falling bodies, bare library")
    ->Iterations(kFrames)
    ->Unit(benchmark::kMicrosecond);
BENCHMARK(Fall)->Name("500 falling bodies")->Iterations(kFrames)->Unit(benchmark::kMicrosecond);

// --- the questions of a frame in a full room ---

constexpr int kThings = 1000;
constexpr int kTriggers = 300;
constexpr int kPoints = 1000;
constexpr int kCasts = 100;

// The fixed seed gives both benches the same places, as long as they ask in the same order: first
// the things, then in each round triggers, points and casts. Whoever changes the order in one must
// change it in the other.
class Room {
 public:
  Vector2 Place() { return {_x(_random), _y(_random)}; }
  std::vector<Piece> Things() {
    std::vector<Piece> things(kThings);
    for (Piece& thing : things) thing = {Place(), {0.8f, 0.6f}};
    return things;
  }

 private:
  std::mt19937 _random{1};
  std::uniform_real_distribution<float> _x{-30, 30}, _y{-5, 5};
};

// Those that a box around something touches.
template <class Visit>
struct Finder : b2QueryCallback {
  explicit Finder(Visit found) : visit(found) {}
  bool ReportFixture(b2Fixture* fixture) override {
    visit(fixture);
    // True lets the query go on; false would end it at the first fixture.
    return true;
  }
  Visit visit;
};

void AskBare(benchmark::State& state) {
  Room room;
  b2World world({0, 0});
  std::vector<b2Body*> bodies;
  for (const Piece& thing : room.Things()) {
    b2BodyDef body;
    body.type = b2_kinematicBody;
    body.position.Set(thing.place.x, thing.place.y);
    b2PolygonShape box;
    box.SetAsBox(thing.size.x / 2, thing.size.y / 2);
    bodies.push_back(world.CreateBody(&body));
    bodies.back()->CreateFixture(&box, 1);
  }
  int found = 0;
  for (auto _ : state) {
    // All triggers move before the first is tested, so that each test sees the others at their new
    // places. SetTransform also updates the boxes that QueryAABB searches, so no step of the world
    // is needed.
    for (int i = 0; i < kTriggers; ++i) {
      const Vector2 place = room.Place();
      bodies[i]->SetTransform({place.x, place.y}, 0);
    }
    for (int i = 0; i < kTriggers; ++i) {
      b2Fixture* trigger = bodies[i]->GetFixtureList();
      // The query finds candidates by their bounding boxes, the trigger itself among them, so it
      // is left out and the shapes are tested exactly. Two triggers that overlap count twice, once
      // from each side.
      Finder overlap([&](b2Fixture* other) {
        found +=
            other != trigger && b2TestOverlap(trigger->GetShape(), 0, other->GetShape(), 0,
                                              bodies[i]->GetTransform(), other->GetBody()->GetTransform());
      });
      world.QueryAABB(&overlap, trigger->GetAABB(0));
    }
    for (int i = 0; i < kPoints; ++i) {
      const Vector2 place = room.Place();
      const b2Vec2 point(place.x, place.y);
      Finder contain([&](b2Fixture* other) { found += other->TestPoint(point); });
      // A box without extent finds the candidates around the point; TestPoint then decides.
      world.QueryAABB(&contain, {point, point});
    }
    for (int i = 0; i < kCasts; ++i) {
      const Vector2 place = room.Place();
      b2PolygonShape box;
      // Half sizes again: this is the box of 0.5 by 0.5 that Ask casts, and it goes down by 10 as
      // there.
      box.SetAsBox(0.25f, 0.25f);
      b2ShapeCastInput input;
      input.proxyB.Set(&box, 0);
      input.transformB.Set({place.x, place.y}, 0);
      input.translationB.Set(0, -10);
      // Only the side of the other fixture is replaced for each candidate, while the moving box
      // stays as set above. Each one that it meets adds 1.
      Finder meet([&](b2Fixture* other) {
        input.proxyA.Set(other->GetShape(), 0);
        input.transformA = other->GetBody()->GetTransform();
        b2ShapeCastOutput output;
        found += b2ShapeCast(&output, &input);
      });
      // Covers the whole way of the box: from the origin it reaches from -10.25 up to 0.25 and
      // 0.25 to either side.
      world.QueryAABB(&meet, {{place.x - 0.25f, place.y - 10.25f}, {place.x + 0.25f, place.y + 0.25f}});
    }
  }
  benchmark::DoNotOptimize(found);
}

void Ask(benchmark::State& state) {
  Room room;
  std::vector<BoxCollider2D*> boxes;
  for (const Piece& thing : room.Things()) {
    boxes.push_back(AddBox(thing));
    boxes.back()->object->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
    // The box is already in the list here, so the size runs from 1 and the first 300 become
    // triggers, the same ones that move in each round.
    boxes.back()->isTrigger = boxes.size() <= kTriggers;
  }
  int found = 0;
  for (auto _ : state) {
    for (int i = 0; i < kTriggers; ++i) boxes[i]->transform->SetPosition(room.Place());
    // Played between the moves and the questions, so its cost is part of the time.
    FrameLoop::Step();
    for (int i = 0; i < kPoints; ++i) found += Physics::AtPoint(room.Place()).size();
    for (int i = 0; i < kCasts; ++i) {
      found += Physics::CastBox(room.Place(), {0.5f, 0.5f}, 0, Vector2::kDown, 10).size();
    }
  }
  benchmark::DoNotOptimize(found);
  EndGame();
}

BENCHMARK(AskBare)
    ->Name("1,000 points, 100 casts, 300 triggers, bare library")
    ->Unit(benchmark::kMicrosecond);
BENCHMARK(Ask)->Name("1,000 points, 100 casts, 300 triggers")->Unit(benchmark::kMicrosecond);

}  // namespace
