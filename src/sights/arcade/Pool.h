#pragma once

#include <vector>

#include "engine/objects/Ref.h"
#include "engine/time/Random.h"

// Cars and UFOs take turns. Any that is not on its way, or nullptr when all are.
template <class T>
T* PickFree(const std::vector<Ref<T>>& pool) {
  std::vector<T*> free;
  for (T* one : pool) {
    if (!one->IsUsed) free.push_back(one);
  }
  return Random::Pick(free);
}
