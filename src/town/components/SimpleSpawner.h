#pragma once

#include <limits>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/input/IInput.h"

class AudioController;
class Draggable;
class ParticleSystemEntity;

// Puts copies of templates into the room: receipts, ice cream, tickets.
class SimpleSpawner : public Component {
 public:
  enum class SpawnerMode { Simple = 0, Multi = 1 };
  enum class IndexSpawnOptions {
    Random = 0,
    InOrderAscending = 1,  // from the one behind lastSpawnedIndex to the last, with which it stays
    InOrderDescending = 2,
    Custom = 3,  // as SpawnItem(index) says
  };

  bool showEvents = false;  // kept for saves, as the next one
  SpawnerMode mode = SpawnerMode::Simple;
  MAYBE Ref<SceneObject> item;          // the template
  MAYBE Ref<Transform> spawnTransform;  // where its copies go
  bool spawnAtStart = false;
  std::vector<Ref<SceneObject>> items;  // in place of the one above
  std::vector<Ref<Transform>> spawnTransforms;
  bool linkedRandom = false;  // each template has the place with its number
  bool onlySpawnInEmptyTransforms = true;
  IndexSpawnOptions itemOrderSpawnOptions = IndexSpawnOptions::Random;
  float spawnTimeLimit = 10;       // seconds between two copies
  bool generateInPointer = false;  // the finger that presses the spawner gets the copy; leave the place empty
  Vector2 offset;                  // from the place
  bool destroyForever = true;
  float destroyAfterSeconds = 180;
  bool doNotDestroy = false;
  bool beginFallAfter = true;  // or it stays in the air
  Ref<AudioClip> spawnAudio;
  MAYBE Ref<ParticleSystemEntity> spawnParticle;
  FrameworkEventTransform ItemSpawned;
  FrameworkEventTransform LastSpawnedRemoved;  // the last copy was dragged away
  int lastSpawnedIndex = 0;

  Event<SceneObject*> OnItemSpawned;         // with the copy
  Event<SceneObject*> OnLastSpawnedRemoved;  // with the spawner
  RUNTIME Ref<SceneObject> LastSpawned;

  virtual void SpawnItem();
  virtual void SpawnItem(INDEX_OF(items) int index);
  void SetItem(SceneObject* newItem) { item = newItem; }
  void SetItems(std::vector<Ref<SceneObject>> newItems) { items = std::move(newItems); }

 protected:
  void OnStart() override;

  void WatchLastSpawned();
  virtual void TellRemoved(DragInputData inputData);
  float SecondsLeft() const;  // until the next copy may come
  bool IsWaiting() const { return SecondsLeft() > 0; }
  Transform* LastPlace() const { return _lastPlace; }
  std::vector<Ref<Transform>> Places() const;

  double lastSpawnedTime = -std::numeric_limits<double>::infinity();

 private:
  bool MaySpawn() const;
  void SpawnItemInternal();
  SceneObject* PickTemplate();
  Transform* GetSpawnTransform() const;
  Transform* GetEmptyRandomTransform() const;
  void SetupSpawnedDraggable(Draggable* copy);
  void AddEventDelayerComponent(SceneObject* copy) const;
  void PlaySound();

  Ref<AudioController> _audioController;
  Ref<Transform> _lastPlace;
};

// Always has a copy ready.
class ConstantSimpleSpawner : public SimpleSpawner {
 public:
  enum class SpawnOptions {
    InstantSpawn = 0,  // a new one as soon as the last one is taken
    AutoSpawn = 1,     // one each time the time limit is over
  };
  SpawnOptions spawnOptions = SpawnOptions::InstantSpawn;

 protected:
  void OnStart() override;
  void TellRemoved(DragInputData inputData) override;

 private:
  void SpawnNext();
  void SpawnInTurn();
  void LookAgain();
};

// Gives its copies to the socket in which they appear.
class HoldingSimpleSpawner : public SimpleSpawner {
 protected:
  void OnStart() override;

 private:
  void Hold(SceneObject* copy);
};
