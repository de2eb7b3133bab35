#include "game/playgrounds/arcades/Nimbra1SlicoraLineCollision.h"

#include "engine/time/Time.h"
#include "game/playgrounds/arcades/Nimbra1SlicoraFruit.h"

namespace {

constexpr double kBetweenSounds = 0.3;  // seconds

}  // namespace

void Nimbra1SlicoraLineCollision::Cut(Nimbra1SlicoraFruit& fruit) {
  if (!fruit.Slice() || fruit.isBomb) return;
  ++collisionNumber;
  if (Time::Now() < _nextSound) return;
  _nextSound = Time::Now() + kBetweenSounds;
  Switch(Controller()->sliceSound, true);
}

void Nimbra1SlicoraLineCollision::CalculateScore() {
  const int count = std::exchange(collisionNumber, 0);
  auto* controller = Controller();
  if (count && controller) controller->AddScore(count * count);
}
