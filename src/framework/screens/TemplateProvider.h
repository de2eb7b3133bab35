#pragma once

#include <optional>
#include <string>
#include <utility>

#include "engine/objects/Copy.h"
#include "engine/objects/DataAsset.h"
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

  // Copies what was loaded: the copy, and its component of this kind, on itself or on an active child.
  // Without one there is no copy either, and an error in the log.
  template <class T>
  static std::pair<SceneObject*, T*> CopyWith(const SceneObject* loaded, std::string_view kind) {
    SceneObject* copy = Copy(loaded);
    if (T* found = copy->GetBelow<T>()) return {copy, found};
    Debug::LogErrorFormat("Game object {0} does not have a {1} on it!", copy, kind);
    Destroy(copy);
    return {};
  }

 private:
  Task<Ref<SceneObject>> Load(CancellationToken token);

  STORED EntryData _fallbackSetup;
  std::optional<Task<Ref<SceneObject>>> _task;
  CancellationSource _loading;
};
