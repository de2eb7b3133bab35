#pragma once

#include "engine/audio/AudioClip.h"
#include "framework/identity/KeyTag.h"
#include "town/particles/ParticleSystemEntity.h"

class Draggable;
struct DraggableEventData;
class Socket;
class SocketHandlerBase;
class Zone;
struct ZoneEventData;

// A workbench: a toy comes of what lies on it and of the tools that are brought.
class RecyclingManufacture : public Component {
 public:
  class ManufactureTutorials {
   public:
    // A recipe: by numbers of tools, and a toy for each thing that the bench knows.
    struct Tutorial {
      std::vector<Ref<SceneObject>> finalProducts;
      std::vector<int> toolsIndexes;
    };
    std::vector<Tutorial> tutorialsByFinalProducts;

    SceneObject* GetToyByToolsIndex(int recyclable, const std::vector<int>& tools) const;
    static bool CheckIfListsCoincides(const std::vector<int>& all, const std::vector<int>& in);
  };

  Ref<Socket> recyclablesSocket;
  Ref<Zone> toolsZone;
  std::vector<Ref<KeyTag>> recyclableKeys, toolsKeys;
  ManufactureTutorials tutorial;
  int minNumberOfTools = 2;     // with so many a recipe is tried
  float zoneCoolDown = 1;       // seconds after a tool in which no other counts
  float timeToRecicleItem = 3;  // seconds
  MAYBE Ref<ParticleSystemEntity> recycleItemEntity;
  Ref<AudioClip> goodToolClip, badToolClip;

  void ResetManufactureMachine();

 private:
  void OnStart() override;
  void Receive(SocketHandlerBase* item);
  void Remove(SocketHandlerBase* item);
  void ListenToTools(bool listen);
  void TakeTool(ZoneEventData*, DraggableEventData* event);
  void EndCooling() { _isZoneCooling = false; }
  void TryToy();
  void MakeToy();
  void ThrowOut(Draggable* toy);

  STORED NAMED("_recyclableObjectIndex") int _recyclableObjectIndex = -1;
  STORED NAMED("_currentRecyclableItem") Ref<Draggable> _currentRecyclableItem;

  Ref<SceneObject> _toyToSpawn;
  std::vector<int> _tools;  // brought so far
  bool _isZoneCooling = false, _isToySpawning = false, _isListening = false;
  bool _isToLeft = false;  // went the last toy

 public:
  // Kept for files.
  KEPT_BEFORE(goodToolClip) Ref<AudioClip> recycleItemClip;
};
