#pragma once

#include <array>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"
#include "framework/utility/NotCopied.h"

// Lets pictures scroll by without end: a river, a moving background. Three copies of each follow one another
// to the same point; the first one stands halfway there, the others at the beginning.
class GraphicAnimation : public Component {
 public:
  class LoopAnimation {
   public:
    MAYBE Ref<GraphicAnimation> owner;
    Ref<Transform> transformToMoveTo;
    Ref<Transform> firstSprite, secondSprite, thirdSprite;
    float duration = 0;                 // seconds of a whole way
    MAYBE Ref<Transform> copyPicture1;  // saves have it

    void Play();
    void Resume();
    void Pause();
    void SetOwner(GraphicAnimation* newOwner) { owner = newOwner; }

   private:
    struct Running {
      std::array<TweenHandle, 3> tweens;
    };
    NotCopied<Running> _running;
  };
  std::vector<LoopAnimation> loopAnimations;

  void PlayAnimation();
  void ResumeAnimation();
  void PauseAnimation();

 private:
  void OnStart() override { PlayAnimation(); }
  void OnEnable() override { ResumeAnimation(); }
  void OnDisable() override { PauseAnimation(); }
};
