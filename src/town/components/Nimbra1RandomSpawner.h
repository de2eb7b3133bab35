#pragma once

#include "town/components/SimpleSpawner.h"

// Lets a spawner work again and again, each time at any of its places: apples fall from a tree.
class Nimbra1RandomSpawner : public Component {
 public:
  std::vector<Ref<Transform>> positions;
  float timeToWait = 20;  // seconds
  MAYBE Ref<SimpleSpawner> spawner;

 private:
  void OnStart() override { Invoke(&Nimbra1RandomSpawner::Spawn, timeToWait, timeToWait); }
  void Spawn();
};
