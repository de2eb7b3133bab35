#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/actions/ActionSpriteAnimator.h"

// Whatever lies in a tube.
class MinigameBallBase : public Component {
 public:
  enum class BallColor { DEFAULT = 0, Brick = 1, Blue = 2, Pink = 3, Yellow = 4, Green = 5, Rainbow = 6 };

  BallColor color = BallColor::DEFAULT;

  bool IsBrick() const { return color == BallColor::Brick; }
  void ShakeMenacingly();  // a move that is not allowed
};

// One to be sorted.
class MinigameBall : public MinigameBallBase {
 public:
  static constexpr int kOfAColor = 4;  // in each level

  FrameworkEvent OnChangeToStarSprite;
  Ref<SceneObject> StarShape, CircleShape;           // the first one is what help turns it into
  Ref<SceneObject> SmokePS;                          // template
  NOT_STORED std::vector<Ref<SceneObject>> rainbow;  // what covers both shapes of a rainbow ball

  void TryToChangeStarSprite();
  void ChangeMaterialColorRainbow();

 private:
  void Smoke();

 public:
  // Kept for files.
  KEPT_BEFORE(SmokePS) MAYBE Ref<SpriteRenderer> mainRender;
  KEPT_BEFORE(SmokePS) Ref<Material> RainbowMaterial;
};

// The brick that lies on a tube, and the bomb that breaks it.
class MinigameUnmovableBall : public MinigameBallBase {
 public:
  Ref<ActionSpriteAnimator> actionSpriteAnimator;  // how it ends

  void PlayDestroyAnimation() { actionSpriteAnimator->Execute(); }

 private:
  void OnCreate() override;
  void Vanish() { Destroy(object); }
};
