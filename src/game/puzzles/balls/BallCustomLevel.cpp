#include "game/puzzles/balls/BallCustomLevel.h"

#include "framework/utility/ListExtensions.h"

namespace {

constexpr int kLevelWithBrick = 3;

}  // namespace

bool BallCustomLevel::HasBrick() const { return level >= kLevelWithBrick; }

std::vector<MinigameBallBase*> BallCustomLevel::DrawBalls(std::vector<Ref<MinigameBall>> colors,
                                                          MinigameBallBase* brick) const {
  Shuffle(colors);
  if (Count(colors) > colorCount) colors.resize(std::size_t(colorCount));
  std::vector<MinigameBallBase*> balls;
  for (MinigameBall* ball : colors) balls.insert(balls.end(), MinigameBall::kOfAColor, ball);
  Shuffle(balls);
  if (HasBrick()) balls.push_back(brick);
  return balls;
}
