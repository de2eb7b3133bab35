#pragma once

#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

// Brings objects to life and ends them: the one place that calls hooks. What games call stands in
// SceneObject.h, Scene.h, Copy.h and DataAsset.h; rooms of the engine use this as well.
class World {
 public:
  World();

  static World& Get();

  SceneObject* MakeSceneObject(std::string name, Transform* parent, Scene* scene);
  Component* Add(SceneObject* object, const ClassInfo& type);
  // Makes roots that belong to no scene part of one, or children of somebody who is. All OnCreate of the
  // batch run before any OnEnable.
  void Adopt(std::span<SceneObject* const> roots, Scene* scene);
  // For each copy. Throws where things that come to life make each other without end.
  void RefuseEndlessMaking();

  void SetActive(SceneObject* object, bool active);
  void SetEnabled(Component* component, bool enabled);
  void SetParent(Transform* child, Transform* parent, bool keepWorldPlacement);
  void SetSiblingIndex(Transform* transform, int index);
  void SetScene(SceneObject* root, Scene* scene);

  void DestroyLater(Object* object, float seconds);
  void DestroyNow(Object* object);
  bool IsBeingDestroyed(const Object* object) const;

  Scene* CreateScene(std::string name);
  void UnloadScene(Scene* scene);
  void LoadScenes();

  // An asset is filled between these two.
  DataAsset* MakeAsset(const ClassInfo& type, std::string name);
  void BeginAsset(DataAsset* asset);

  // Contacts and triggers, to all started components of an object, disabled ones included.
  void Tell(SceneObject* object, Hook hook, const ContactReport& report);
  static bool Hears(const SceneObject* object, Hook hook);  // whether it is worth telling
  void TellPause(bool paused);
  void TellFocus(bool focused);

  // Ends all scenes and whatever else is alive.
  void TakeDown();

  struct LoadRequest {
    std::string name;
    Scenes::Mode mode;
    Scene* unload;
    std::shared_ptr<SceneLoad> load;
    std::unique_ptr<Scene> scene;  // once it is read
    std::vector<SceneObject*> roots;
  };
  std::vector<LoadRequest> loads;
  std::vector<std::unique_ptr<Scene>> scenes;
  std::vector<Scene*> loadedScenes;
  std::unique_ptr<Scene> survivors;
  Scene* activeScene = nullptr;
  unsigned hierarchyChanges = 0;  // counts objects that moved to another place in it, or ended
  Scenes::Reader reader;

 private:
  bool Read(LoadRequest& request);
  void Open(LoadRequest& request);

  using Hooks = std::vector<Component*>;
  struct Ending {
    Ref<Object> object;
    double due;
  };

  static std::uint32_t HooksOf(const ClassInfo& type);
  static void Mark(SceneObject* top, std::vector<SceneObject*>& changed);
  void Refresh(std::span<SceneObject* const> tops);
  void Create(Component* component);
  void TurnOn(Component* component);
  void TurnOff(Component* component);
  void Detach(SceneObject* object);
  void AdoptScene(SceneObject* object, Scene* scene);
  void TakePlaceOf(Transform* old, Transform* replacement);
  void DestroyObjects(SceneObject* top);
  void DestroyComponent(Component* component);
  void End(Object* object);
  void TellChildrenChanged(Transform* parent);
  template <void (Component::*hook)()>
  void RunHooks(const Hooks& components, const char* name);
  template <void (Component::*hook)(bool)>
  void TellAll(Hook bit, const char* name, bool value);
  void RunStarts();
  void RunDestructions();
  void Free();

  Hooks _physicsSteps, _updates, _lateUpdates;
  Hooks _starts;
  int _generation = 0;    // of this frame: what has been made may make something again, and so on
  bool _hasMade = false;  // this one has begun to
  std::vector<SceneObject*> _changed;  // empty: kept for its memory, or each blink would take some
  std::vector<Ending> _endings;
  std::vector<Object*> _ended;
  bool _hooksEnded = false;
  bool _hasBegun = false;  // to load scenes
  bool _hasFirstScene = false;
};

// Takes the game down: its world first, then all state per game.
void EndGame();
