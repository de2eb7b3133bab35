#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/SceneObject.h"

// Objects that come and go together. It owns its root objects.
class Scene {
 public:
  std::string name;
  std::string path;  // in content; empty for one made by code
  bool isLoaded = false;

  std::span<SceneObject* const> Roots() const { return _roots; }
  std::string Description() const { return name; }

  // All T in the scene, root by root; templates are never among them.
  template <class T>
  std::vector<T*> All(Inactive inactive = Inactive::Skip) const {
    std::vector<T*> found;
    AddAll(found, inactive);
    return found;
  }
  template <class T>
  void AddAll(std::vector<T*>& found, Inactive inactive) const {
    Visit<T>([&](T* one) { return found.push_back(one), false; }, inactive);
  }
  template <class T>
  T* Get(Inactive inactive = Inactive::Skip) const {
    T* found = nullptr;
    Visit<T>([&](T* one) { return (found = one); }, inactive);
    return found;
  }
  // Calls visit(T*) for each until one answers true. Answers whether one did.
  template <class T, class Visitor>
  bool Visit(Visitor&& visit, Inactive inactive = Inactive::Skip) const {
    for (std::size_t i = 0; i < _roots.size(); ++i) {
      if (_roots[i]->VisitBelow<T>(visit, inactive)) return true;
    }
    return false;
  }

 private:
  friend class World;
  std::vector<SceneObject*> _roots;
};

// A scene on its way in or out.
struct SceneLoad {
  bool isDone = false;
  Scene* scene = nullptr;  // once loaded; nullptr when it could not be
  Event<Scene*> onDone;
};

namespace Scenes {

enum class Mode {
  Single,  // instead of all others; what is marked to survive stays
  Added,
};

// Both happen in a later frame. With the first scene of a game come the start-up hooks of all classes that
// have them, as static public methods: BeforeFirstScene(), and AfterFirstScene() before any OnStart.
std::shared_ptr<SceneLoad> Load(std::string_view nameOrPath, Mode mode = Mode::Single);
std::shared_ptr<SceneLoad> Load(int number, Mode mode = Mode::Single);  // 0 is "loading", 1 is "main"
std::shared_ptr<SceneLoad> Unload(Scene* scene);

bool AreLoading();

Scene* Create(std::string name);
Scene* Find(std::string_view nameOrPath);  // loaded ones only
std::span<Scene* const> All();             // loaded ones, in order of loading

// Where new root objects land.
Scene* Active();
void SetActive(Scene* scene);

void Move(SceneObject* root, Scene* scene);
// The root object outlives scene loads.
void Survive(SceneObject* root);
Scene* Survivors();

SceneObject* FindObject(std::string_view name);  // the first active one in any scene

// Every T in all loaded scenes and among the survivors.
template <class T>
std::vector<T*> All(Inactive inactive = Inactive::Skip) {
  std::vector<T*> found;
  for (Scene* scene : All()) scene->AddAll(found, inactive);
  Survivors()->AddAll(found, inactive);
  return found;
}
template <class T>
T* Get(Inactive inactive = Inactive::Skip) {
  for (Scene* scene : All()) {
    if (T* found = scene->Get<T>(inactive)) return found;
  }
  return Survivors()->Get<T>(inactive);
}

// Reads a scene's objects from wherever content lies: makes them as templates and answers the roots in order,
// or nothing while it needs more frames. Throws when there is no such scene.
using Reader =
    std::function<std::optional<std::vector<SceneObject*>>(std::string_view nameOrPath, Scene& scene)>;
void SetReader(Reader reader);

}  // namespace Scenes
