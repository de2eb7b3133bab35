#pragma once

#include <optional>
#include <string>
#include <utility>

#include "engine/objects/Copy.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Task.h"
#include "framework/utility/Debug.h"

// Names a template that is loaded when somebody wants to show it: a question, a banner, a large screen.
class TemplateProvider : public DataAsset {
 public:
  struct EntryData {
    std::string ResourcesKey = "ExampleName";
  };

  // Whoever asks until Unload shares one load. nullptr, and an error in the log, when there is no such
  // template.
  Task<Ref<SceneObject>> LoadTemplateAsync(CancellationToken token = {});
  void Unload();  // a load that still runs is cancelled

  // A copy of it that outlives the rooms, and its component of this kind, on itself or on an active child.
  // Without one there is no copy either, and an error in the log. `use` tells there what it is for.
  template <class T>
  Task<std::pair<SceneObject*, T*>> CopyAsync(std::string_view kind, std::string_view use,
                                              CancellationToken token = {}) {
    const Ref<SceneObject> loaded = co_await LoadTemplateAsync(token);
    token.ThrowIfCancelled();
    Unload();
    std::pair<SceneObject*, T*> made;
    if (!loaded) {
      Debug::LogErrorFormat("Could not load {0} template!", use);
      co_return made;
    }
    SceneObject* copy = Copy(loaded);
    if (T* found = copy->GetBelow<T>()) {
      Scenes::Survive(copy);
      made = {copy, found};
    } else {
      Debug::LogErrorFormat("Game object {0} does not have a {1} on it!", copy, kind);
      Destroy(copy);
    }
    co_return made;
  }

 private:
  Task<Ref<SceneObject>> Load(CancellationToken token);

  STORED EntryData _fallbackSetup;
  std::optional<Task<Ref<SceneObject>>> _task;
  CancellationSource _loading;
};
