#pragma once

#include "town/components/SimpleSpawner.h"

// A mailbox that gets something every now and then: first two folded animals, then those or plain letters.
class Nimbra1LetterSpawner : public Component {
 public:
  std::vector<Ref<SimpleSpawner>> origamiSpawners, simpleLetterSpawners;
  float waitTime = 0;  // seconds
  int timesSpawned = 0;

 private:
  void OnStart() override { Invoke(&Nimbra1LetterSpawner::Spawn, waitTime, waitTime); }
  void Spawn();
};
