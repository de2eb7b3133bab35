#include "town/phonegames/PhoneJukeObstacles.h"

#include "engine/animation/Animator.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/Lists.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"

namespace {

constexpr float kSpeed = 1;       // units a second
constexpr float kOverlap = 0.1f;  // units, of neighbours
constexpr float kPointsASecond = 10;
constexpr Vector3 kParked{100, 100, 0};
constexpr float kFingertip = 0.4f;  // units around a touch

bool IsObstacle(const SceneObject* met) { return met->GetAbove<PhoneJukeObstaclesObstacleBlock>(); }

}  // namespace

float PhoneJukeObstaclesObstacleBlock::Extent() const {
  return object->GetBelow<SpriteRenderer>(Inactive::Include)->WorldBounds().extents.x;
}

void PhoneJukeObstaclesCharacter::OnTriggerEnter(const ContactReport& contact) {
  if (IsObstacle(contact.object)) object->GetAbove<PhoneJukeObstacles>()->StopGame();
}

void PhoneJukeObstacles::OnStart() {
  OnPointerDown += {this, &PhoneJukeObstacles::PointerDown};
  OnPointerHold += {this, &PhoneJukeObstacles::PointerHold};
  OnPointerUp += {this, &PhoneJukeObstacles::EndRun};
  _characterStart = character->LocalPosition();
  ResetGame();
}

// --- the child's finger ---

void PhoneJukeObstacles::PointerDown(Vector2 position) {
  // The collider is smaller than the picture, to be fair to those who only just get through.
  Hold(std::ranges::any_of(Physics::InCircle(position, kFingertip), [this](const Physics::Hit& hit) {
    return hit.collider->object == character->object;
  }));
}

void PhoneJukeObstacles::Hold(bool isHeld) {
  _isHeld = isHeld;
  if (auto* animator = character->Get<Animator>()) animator->Play(isHeld ? "Held" : "Waits");
}

void PhoneJukeObstacles::PointerHold(Vector2 position) {
  if (!_isHeld) return;
  if (!MoveCharacter(position)) return StopGame();
  _heldTime += Time::Frame();
  SetScore(int(_heldTime * kPointsASecond));
  MoveBlocks();
}

// A quick finger leaps over an obstacle from one frame to the next. The character does not: it stops there.
bool PhoneJukeObstacles::MoveCharacter(Vector2 position) {
  const Vector2 from = character->Position().XY();
  const Vector2 way = position - from;
  for (const auto& hit : character->Get<BoxCollider2D>()->Cast(way, way.Length())) {
    if (!IsObstacle(hit.collider->object)) continue;
    character->SetPosition(from + way.Normalized() * hit.distance);
    return false;
  }
  character->SetPosition(position);
  return true;
}

// --- the strip ---

// The first block, one to its left, and the others to its right.
void PhoneJukeObstacles::ResetGame() {
  _heldTime = 0;
  character->SetLocalPosition(_characterStart);
  for (Block* block : obstacleBlocks) Park(block);
  startingObstacleBlock->transform->SetLocalPosition({});
  startingObstacleBlock->isActive = true;
  _strip = {startingObstacleBlock};
  MakeBlockActive(PickParked(), true);
  while (Count(_strip) < maxNumberOfActiveBlocks) MakeBlockActive(PickParked(), false);
}

void PhoneJukeObstacles::MakeBlockActive(Block* block, bool putInFirstPosition) {
  if (!block) throw std::runtime_error("there are too few obstacle blocks");
  const Block* neighbour = putInFirstPosition ? _strip.front() : _strip.back();
  const float distance = neighbour->Extent() + block->Extent() - kOverlap;
  if (distance <= 0) throw std::runtime_error("the picture of an obstacle block tells how long it is");
  const float x = neighbour->transform->LocalPosition().x + (putInFirstPosition ? -distance : distance);
  block->transform->SetLocalPosition({x, 0, 0});
  block->isActive = true;
  _strip.insert(putInFirstPosition ? _strip.begin() : _strip.end(), block);
}

void PhoneJukeObstacles::Park(Block* block) {
  block->transform->SetLocalPosition(kParked);
  block->isActive = false;
}

PhoneJukeObstacles::Block* PhoneJukeObstacles::PickParked() const {
  std::vector<Ref<Block>> parked = obstacleBlocks;
  std::erase_if(parked, &Block::isActive);
  return Random::Pick(parked);
}

void PhoneJukeObstacles::MoveBlocks() {
  for (Block* block : _strip) block->transform->Move({-kSpeed * Time::Frame(), 0, 0});
  while (_strip.size() > 1 && _strip.front()->transform->LocalPosition().x < blockXLocalPositionLimit) {
    Park(_strip.front());
    _strip.erase(_strip.begin());
    MakeBlockActive(PickParked(), false);
  }
}
