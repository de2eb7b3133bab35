/*
 * Scenes come and go by way of a queue: Load and Unload only append a request to World's `loads`,
 * and LoadScenes works through it later, reading, opening or unloading, and then reports through
 * the SceneLoad that the caller holds. Create skips the queue and gives a loaded scene at once.
 * World's `scenes` owns the scenes, while `loadedScenes` and `activeScene` merely point at those
 * in use. The survivors' scene is kept apart, so the searches ask it last and UnloadScene leaves
 * it alone.
 */
#include "engine/objects/Scene.h"

#include <algorithm>
#include <array>

#include "engine/log/Border.h"
#include "engine/objects/World.h"

namespace {

// The owner check lets a class run only the hook it declares itself, so one in a base class is not
// run again for each class derived from it. Each call is guarded on its own: a hook that throws
// does not keep the others from running.
void CallEach(std::string_view method) {
  for (const ClassInfo* type : Classes::All()) {
    const ClassInfo::Call call = type->FindMethod(method, {});
    if (call && call.owner == type && call->isStatic)
      Guarded("a start-up hook", nullptr, [&] { call(nullptr, nullptr); });
  }
}

}  // namespace

// To read a scene and to open it is too much for one frame. Before the first one nothing can stand still.
void World::LoadScenes() {
  // Once set, this request and those behind it go back into the queue, so none overtakes one that
  // still waits.
  bool isLater = false;
  // The queue is emptied first because hooks and onDone may call Load, which appends to `loads`
  // during the loop.
  for (LoadRequest& request : std::exchange(loads, {})) {
    if (!isLater && !request.unload && !request.scene && Read(request)) {
      // Read without error but with no scene means that the reader needs another frame. A finished
      // scene waits for the next call too, unless it is the first, which opens right away.
      isLater = _hasFirstScene || !request.scene;
    }
    if (isLater) {
      loads.push_back(std::move(request));
      continue;
    }
    if (request.unload) {
      UnloadScene(request.unload);
    } else if (request.scene) {
      Open(request);
    }
    // A failed read gets here as well, with `load->scene` still nullptr, so whoever waits hears of
    // it.
    request.load->isDone = true;
    request.load->onDone(request.load->scene);
  }
}

// False when it cannot be read.
bool World::Read(LoadRequest& request) {
  // The flag is set before the hooks run, so they run once even if this first read fails.
  if (!std::exchange(_hasBegun, true)) CallEach("BeforeFirstScene");
  auto scene = std::make_unique<Scene>();
  scene->name = request.name;
  return Guarded("loading a scene", scene.get(), [&] {
    if (!reader) throw std::runtime_error("there is no content to load \"" + request.name + "\" from");
    auto roots = reader(request.name, *scene);
    // The half-read Scene is dropped here, and the next attempt hands the reader a new one.
    // LoadScenes recognises this case by the empty `request.scene`.
    if (!roots) return;
    request.roots = std::move(*roots);
    request.scene = std::move(scene);
  });
}

void World::Open(LoadRequest& request) {
  Guarded("loading a scene", request.scene.get(), [&] {
    // With A (active) and B loaded, a Single load of C unloads B, then A, which leaves no active
    // scene, so C becomes it below. With Added, A stays active. The loop ends only because
    // UnloadScene takes each scene off `loadedScenes`.
    if (request.mode == Scenes::Mode::Single) {
      while (!loadedScenes.empty()) UnloadScene(loadedScenes.back());
    }
    Scene* scene = request.load->scene = request.scene.get();
    loadedScenes.push_back(scene);
    scenes.push_back(std::move(request.scene));
    if (!activeScene) activeScene = scene;
    scene->isLoaded = true;
    Adopt(request.roots, scene);
    if (!std::exchange(_hasFirstScene, true)) CallEach("AfterFirstScene");
  });
}

Scene* World::CreateScene(std::string name) {
  auto scene = std::make_unique<Scene>();
  scene->name = std::move(name);
  scene->isLoaded = true;
  loadedScenes.push_back(scene.get());
  if (!activeScene) activeScene = scene.get();
  scenes.push_back(std::move(scene));
  return loadedScenes.back();
}

// The scene itself stays, empty and not loaded, for whoever still points at it.
void World::UnloadScene(Scene* scene) {
  // A second unload of the same scene does nothing. The loop below relies on DestroyNow taking the
  // root off `_roots`, and it goes from the back.
  if (!scene->isLoaded || scene == survivors.get()) return;
  while (!scene->_roots.empty()) DestroyNow(scene->_roots.back());
  scene->_roots.shrink_to_fit();
  scene->isLoaded = false;
  std::erase(loadedScenes, scene);
  // The scene that has been loaded longest takes over.
  if (activeScene == scene) activeScene = loadedScenes.empty() ? nullptr : loadedScenes.front();
}

namespace Scenes {

std::shared_ptr<SceneLoad> Load(std::string_view nameOrPath, Mode mode) {
  auto load = std::make_shared<SceneLoad>();
  World::Get().loads.push_back({std::string(nameOrPath), mode, nullptr, load, nullptr, {}});
  return load;
}

// Any number but 0 and 1 makes `at` throw std::out_of_range, negative ones too, and nothing is
// queued.
std::shared_ptr<SceneLoad> Load(int number, Mode mode) {
  constexpr std::array<std::string_view, 2> kNames{"loading", "main"};
  return Load(kNames.at(number), mode);
}

// The scene must not be nullptr, since LoadScenes tells an unload from a load by that pointer.
// onDone is called with nullptr.
std::shared_ptr<SceneLoad> Unload(Scene* scene) {
  auto load = std::make_shared<SceneLoad>();
  World::Get().loads.push_back({{}, Mode::Added, scene, load, nullptr, {}});
  return load;
}

// Requests that LoadScenes has just taken out do not count, so a call from within onDone sees only
// those put back or newly added.
bool AreLoading() { return !World::Get().loads.empty(); }

Scene* Create(std::string name) { return World::Get().CreateScene(std::move(name)); }

Scene* Find(std::string_view nameOrPath) {
  const auto& scenes = World::Get().loadedScenes;
  const auto found = std::ranges::find_if(
      scenes, [&](const Scene* scene) { return scene->name == nameOrPath || scene->path == nameOrPath; });
  return found == scenes.end() ? nullptr : *found;
}

std::span<Scene* const> All() { return World::Get().loadedScenes; }

// Never nullptr: without an active scene it makes one, which CreateScene then also sets as active.
Scene* Active() {
  World& world = World::Get();
  return world.activeScene ? world.activeScene : world.CreateScene("Untitled");
}

void SetActive(Scene* scene) { World::Get().activeScene = scene; }

void Move(SceneObject* root, Scene* scene) { World::Get().SetScene(root, scene); }
void Survive(SceneObject* root) { Move(root, Survivors()); }
Scene* Survivors() { return World::Get().survivors.get(); }

SceneObject* FindObject(std::string_view name) {
  const auto below = [&](auto&& self, SceneObject* object) -> SceneObject* {
    // An inactive object hides everything below it. The search goes depth-first, so a match deep
    // under the first root wins over a second root of that name.
    if (!object->IsActive()) return nullptr;
    if (object->name == name) return object;
    for (Transform* child : object->transform->Children()) {
      if (SceneObject* found = self(self, child->object)) return found;
    }
    return nullptr;
  };
  const auto among = [&](const Scene* scene) -> SceneObject* {
    for (SceneObject* root : scene->Roots()) {
      if (SceneObject* found = below(below, root)) return found;
    }
    return nullptr;
  };
  for (const Scene* scene : All()) {
    if (SceneObject* found = among(scene)) return found;
  }
  return among(Survivors());
}

void SetReader(Reader reader) { World::Get().reader = std::move(reader); }

}  // namespace Scenes
