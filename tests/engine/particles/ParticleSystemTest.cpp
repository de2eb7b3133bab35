/*
 * Runs particle systems through a stepped game loop and checks their counts, their states and the
 * quads they draw. The clock is fixed at ten frames a second, so a frame is 0.1 s and the expected
 * numbers can be worked out by hand. A test takes a system that is already playing, changes its
 * settings, often clears it so that particles made under the old settings don't count, steps some
 * frames, and then reads its state or the corners in a draw list. The game they share is ended
 * after each test.
 */
#include "engine/particles/ParticleSystem.h"

#include <gtest/gtest.h>

#include "engine/drawing/DrawList.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "tests/support/Allocations.h"

namespace {

constexpr float kPrecision = 1e-3f;

class ParticleSystemTest : public testing::Test {
 public:
  void SetUp() override { FrameLoop::SetFrameRate(10); }
  void TearDown() override { EndGame(); }

  // Ten particles a second, from one place, that stay where they are.
  ParticleSystem* Make(Transform* parent = nullptr) {
    SceneObject* object = SceneObject::Create("steam", parent);
    // The object is inactive while it is set up, so the system first becomes active with these
    // settings. The frame that follows has already run when the caller gets the system, which is
    // why many tests clear it first.
    object->SetActive(false);
    auto* system = object->Add<ParticleSystem>();
    system->shape.enabled = false;
    system->speed = 0;
    system->sprite = Sprite::Create(Texture2D::Create(4, 4));
    object->SetActive(true);
    Frames(1);
    return system;
  }
  static void Frames(int count) {
    for (int i = 0; i < count; ++i) FrameLoop::Step();
  }
  // What is drawn of each particle, from the oldest on.
  struct Drawn {
    Vector2 middle;
    Vector2 right, up;
    Color32 color;
  };
  static std::vector<Drawn> Draw(const ParticleSystem* system) {
    DrawList list;
    list.visible = {-100, -100, 200, 200};
    system->Draw(list);
    std::vector<Drawn> drawn;
    const auto corners = list.Corners();
    for (std::size_t i = 0; i < corners.size(); i += 4) {
      // Four corners in a row make one quad, and b and d are the neighbours of a. The middle of
      // the diagonal from b to d is the centre even if the quad is turned or stretched.
      const Vector2 a = corners[i].position, b = corners[i + 1].position, d = corners[i + 3].position;
      drawn.push_back({(b + d) / 2, b - a, d - a, corners[i].color});
    }
    return drawn;
  }
};

TEST_F(ParticleSystemTest, PlaysAndStops) {
  ParticleSystem* system = Make();
  system->lifetime = 0.5f;
  // Drops the particle that began with the former lifetime. From here on ten a second, living 0.5
  // s each, settle at 5.
  system->Clear();
  Frames(20);
  EXPECT_TRUE(system->IsPlaying());
  EXPECT_EQ(system->ParticleCount(), 5) << "as many come as go";

  system->Pause();
  Frames(10);
  EXPECT_TRUE(system->IsPaused());
  EXPECT_EQ(system->ParticleCount(), 5);
  system->Play();
  Frames(1);
  EXPECT_TRUE(system->IsEmitting());

  system->Stop();
  Frames(2);
  EXPECT_FALSE(system->IsPlaying());
  EXPECT_TRUE(system->IsAlive()) << "they live on to their end";
  // With the two frames before, 0.6 s have passed since the stop, longer than the 0.5 s that the
  // youngest had left at most.
  Frames(4);
  EXPECT_FALSE(system->IsAlive());

  system->Play();
  Frames(3);
  system->Clear();
  EXPECT_EQ(system->ParticleCount(), 0);
  EXPECT_TRUE(system->IsPlaying());
}

TEST_F(ParticleSystemTest, ReachesThoseBelowWhenAsked) {
  ParticleSystem* top = Make();
  ParticleSystem* below = Make(top->transform);
  top->Stop(false);
  EXPECT_TRUE(below->IsPlaying());
  top->Stop();
  EXPECT_FALSE(below->IsPlaying());
  top->Play(false);
  EXPECT_FALSE(below->IsPlaying());
  top->Play();
  EXPECT_TRUE(below->IsPlaying());
}

TEST_F(ParticleSystemTest, EndsOnceAndActs) {
  using End = ParticleSystem::EndAction;
  for (const End action : {End::None, End::Disable, End::Destroy, End::Callback}) {
    ParticleSystem* system = Make();
    // Make returns a playing system, and the duration can't be changed while it plays, so it has
    // to stop before it is set up.
    system->Stop();
    system->Clear();
    system->SetDuration(0.3f);
    system->loop = false;
    system->lifetime = 0.2f;
    system->endAction = action;
    int calls = 0;
    system->onEnd += {this, [&] { ++calls; }};
    Ref<SceneObject> object = system->object;
    system->Play();
    system->SetDuration(9);
    EXPECT_FLOAT_EQ(system->Duration(), 0.3f) << "cannot change meanwhile";
    // After 0.4 s the 0.3 s of emission are over, but a particle born near their end lives 0.2 s
    // more, until about 0.5 s. The system counts as playing until that one is gone.
    Frames(4);
    EXPECT_TRUE(system->IsPlaying());
    EXPECT_FALSE(system->IsEmitting());
    Frames(5);
    EXPECT_EQ(object != nullptr, action != End::Destroy);
    // The reference reads as null once the object is destroyed, so it is tested before IsActive is
    // asked.
    EXPECT_EQ(object && object->IsActive(), action == End::None || action == End::Callback);
    // The bool counts as 0 or 1: the callback runs exactly once for its own action and not at all
    // for the others.
    EXPECT_EQ(calls, action == End::Callback);
  }
}

TEST_F(ParticleSystemTest, ParticlesStayWhereTheirSpaceIs) {
  using Space = ParticleSystem::Space;
  Transform* cart = SceneObject::Create("cart")->transform;
  const struct {
    Space space;
    float x;  // of the first particle once the object has moved by 4 and the cart by 1
  } cases[] = {{Space::Local, 4}, {Space::World, 0}, {Space::Custom, 1}};
  for (const auto& [space, x] : cases) {
    // The cart is left at 1 by the case before. It has to be back at 0 when the particle is born,
    // or the custom space would move by nothing.
    cart->SetPosition({});
    ParticleSystem* system = Make();
    system->Clear();
    system->space = space;
    system->customSpace = cart;
    Frames(1);
    system->transform->SetPosition({4, 0, 0});
    cart->SetPosition({1, 0, 0});
    // No frame runs between the moves and the drawing, so the positions must be worked out from
    // where the spaces are when it is drawn.
    EXPECT_NEAR(Draw(system).front().middle.x, x, kPrecision) << int(space);
  }
}

TEST_F(ParticleSystemTest, ChangesItsParentWithoutARestart) {
  ParticleSystem* system = Make();
  Frames(5);
  const int count = system->ParticleCount();
  system->transform->SetParent(SceneObject::Create("hand")->transform);
  EXPECT_EQ(system->ParticleCount(), count);
  system->object->SetActive(false);
  EXPECT_EQ(system->ParticleCount(), 0);
  system->object->SetActive(true);
  EXPECT_TRUE(system->IsPlaying()) << "on start means whenever it becomes active";
}

TEST_F(ParticleSystemTest, EmitsAlongItsWay) {
  ParticleSystem* system = Make();
  system->space = ParticleSystem::Space::World;
  system->rate = 0;
  system->ratePerDistance = 2;
  system->Clear();
  // Three units at two particles a unit make six. They lie in the middle of their half units, from
  // 2.75 down to 0.25, and world space keeps them from following the object.
  system->transform->SetPosition({3, 0, 0});
  Frames(1);
  const auto drawn = Draw(system);
  ASSERT_EQ(drawn.size(), 6u);
  for (std::size_t i = 0; i < drawn.size(); ++i) EXPECT_NEAR(drawn[i].middle.x, 2.75f - i * 0.5f, kPrecision);
}

TEST_F(ParticleSystemTest, ScalesAsAsked) {
  using Scaling = ParticleSystem::Scaling;
  Transform* parent = SceneObject::Create("parent")->transform;
  parent->SetLocalScale({2, 2, 0});
  const struct {
    Scaling scaling;
    float width, way, spread;
  } cases[] = {{Scaling::Hierarchy, 6, 6, 6}, {Scaling::Local, 3, 3, 3}, {Scaling::Shape, 1, 1, 6}};
  // The parent scales by 2 and the object by 3. Hierarchy multiplies both to 6, Local takes the 3
  // alone, and Shape applies the 6 to where particles are born but not to their size or their way.
  for (const auto& [scaling, width, way, spread] : cases) {
    for (const auto space : {ParticleSystem::Space::Local, ParticleSystem::Space::World}) {
      ParticleSystem* system = Make(parent);
      system->transform->SetLocalScale({3, 3, 0});  // flat, as much is
      // Turns the direction of flight from z to y, where it can be seen. The z scales are 0, and
      // still the way must be as long as the flat scales say.
      system->transform->SetLocalRotation(Quaternion::Euler(-90, 0, 0));
      system->Clear();
      system->space = space;
      system->scaling = scaling;
      system->speed = 1;
      system->shape = {.type = ParticleShape::Type::Box, .scale = {0, 0, 0}};
      Frames(10);
      const auto drawn = Draw(system);
      EXPECT_NEAR(drawn.front().right.x, width, kPrecision) << int(scaling);
      // The oldest and the youngest of ten particles are nine frames apart, which is 0.9 s at
      // speed 1.
      EXPECT_NEAR(drawn.front().middle.y - drawn.back().middle.y, way * 0.9f, 0.01f) << int(scaling);
      system->speed = 0;
      system->rate = 1'000;
      system->shape.scale = {1, 0, 0};
      system->Clear();
      Frames(1);
      // A hundred particles in one frame nearly fill the box at random, hence the tolerance of a
      // tenth. The bounds also hold half a particle at either end, so one width is taken off.
      EXPECT_NEAR(system->WorldBounds().Size().x - width, spread, spread * 0.1f) << int(scaling);
      DestroyNow(system->object);
    }
  }
}

TEST_F(ParticleSystemTest, FallsFadesAndStretches) {
  ParticleSystem* system = Make();
  system->Clear();
  system->color = Color{1, 0.5f, 0};
  system->colorOverLifetime.alphaKeys = {{1, 0}, {0, 1}};
  system->material = MakeObject<Material>();
  system->material->SetColor({0.5f, 1, 1});
  system->lifetime = 1;
  system->gravity = 1;
  system->look = ParticleSystem::Look::Stretch;
  system->lengthScale = 3;
  system->velocityScale = 0.5f;
  Frames(6);
  const Drawn oldest = Draw(system).front();
  // Five frames in which the speed grows by 0.981 before the particle moves: 0.981 * 0.1 * (1 + 2
  // + 3 + 4 + 5) = 9.81 * 0.15.
  EXPECT_NEAR(oldest.middle.y, -9.81f * 0.15f, 0.05f);
  // Colours multiply: red is 1 * 0.5 and green 0.5 * 1, both 127 of 255, and blue stays 0.
  EXPECT_NEAR(oldest.color.r, 127, 1);
  EXPECT_NEAR(oldest.color.g, 127, 1);
  EXPECT_EQ(oldest.color.b, 0);
  EXPECT_NEAR(oldest.color.a, 255 * 0.45f, 5);
  EXPECT_NEAR(oldest.right.Length(), 1, kPrecision);
  // The length is lengthScale plus speed * velocityScale. After five frames of falling the speed
  // is 4.905, half of which is 9.81 * 0.25.
  EXPECT_NEAR(oldest.up.y, -(3 + 9.81f * 0.25f), 0.01f) << "its head is where it goes";
  system->look = ParticleSystem::Look::None;
  EXPECT_TRUE(Draw(system).empty());
}

TEST_F(ParticleSystemTest, ShowsTheTextureOfItsMaterial) {
  ParticleSystem* system = Make();
  system->sprite = nullptr;
  EXPECT_TRUE(Draw(system).empty());
  Texture2D* wide = Texture2D::Create(8, 2);
  system->OwnMaterial()->SetTexture(wide);
  Frames(1);
  // The texture is four times as wide as it is high, so a particle of width 1 is 0.25 high.
  EXPECT_NEAR(Draw(system).front().up.y, 0.25f, kPrecision) << "undistorted";
  system->material->SetTexture(nullptr);
  Frames(1);
  EXPECT_TRUE(Draw(system).empty());
}

TEST_F(ParticleSystemTest, SomeLiveShorterThanAFrame) {
  ParticleSystem* system = Make();
  system->Clear();
  system->rate = 1'000;
  system->lifetime = {0, 0.05f};
  Frames(1);
  const std::size_t count = Draw(system).size();
  // A hundred are born during the frame. Half of them come in its last 0.05 s, and about half of
  // those outlive it, so some 25 are expected.
  EXPECT_GT(count, 5u);
  EXPECT_LT(count, 50u) << "most are gone when the frame is drawn";
}

TEST_F(ParticleSystemTest, TakesNoMemoryOnceItRuns) {
  ParticleSystem* system = Make();
  system->lifetime = {0.5f, 1};
  system->rate = 100;
  // Five seconds let the number of particles level off, about 75 with these lifetimes, so that
  // storage has grown as far as it needs to before counting starts.
  Frames(50);
  const Allocations allocations;
  Frames(10);
  EXPECT_EQ(allocations.Count(), 0u);
}

}  // namespace
