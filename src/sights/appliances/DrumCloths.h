#pragma once

#include "framework/actions/ActionSpriteTint.h"

// Cloths in a drum that stand for what is washed: there are as many as there is room for.
class RUNTIME DrumCloths {
 public:
  void Find(const Transform* heap);  // they lie below it

  bool IsEmpty() const;
  void Add(const Color& color);
  bool TakeLast();  // false when none was there

 private:
  std::vector<Ref<ActionSpriteTint>> _cloths;
};

// Of clothes, as one sees it from afar.
Color ColorOfClothes(const SceneObject* clothes);
