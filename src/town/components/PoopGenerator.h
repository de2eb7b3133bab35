#pragma once

#include <vector>

#include "engine/objects/SceneObject.h"

// Once a day something lies there, at one of its places, as long as all are empty.
class PoopGenerator : public Component {
 public:
  int indexDay = 0;                                  // saves have it
  int lastDay = -1;                                  // of the year, when it last looked
  std::vector<Ref<SceneObject>> sceneObjectToSpawn;  // templates, any of them
  std::vector<Ref<Transform>> transformToSpawnArray;

  void UpdateDate();

 private:
  void OnStart() override { UpdateDate(); }
  void OnFocus(bool isPlayed) override {
    if (isPlayed) UpdateDate();
  }
  void GeneratePoop();
};
