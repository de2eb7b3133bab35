#pragma once

#include <array>

#include "engine/objects/Routine.h"
#include "town/characters/CharacterController.h"

class BoxCollider2D;

// Who eats this seed floats, gets tiny or shines for a while. On the seed it watches who that is; the effect
// itself is a second one, on her body, which gives her back as she was when it ends.
class SpecialSeeds : public Component {
 public:
  enum class SpecialEffects { none = 0, floating = 1, minimizing = 2, tinting = 3 };

  SpecialEffects effect = SpecialEffects::none;
  Color tintColor;
  MAYBE Ref<Transform> target;  // the mouth that eats it; for an effect, who ate it

 private:
  // A collider as it was before she shrank.
  struct Box {
    Ref<BoxCollider2D> collider;
    Vector2 size, offset;
  };

  void OnStart() override;
  void Eating(Transform* mouth) { target = mouth; }
  void Eaten();

  void StartEffect();
  Routine Float();
  Routine Shrink();
  Routine Shine();
  void ResetEffects();

  void ScaleTo(float scale);
  void TintTo(const Color& color);
  CharacterController* Character() const { return target->Get<CharacterController>(); }

  RoutineHandle _running;
  Color _skin;
  float _scale = 1;
  float _height = 0;  // of her hips above her feet, at full size
  std::array<Box, 2> _boxes;
};
