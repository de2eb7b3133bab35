#pragma once

#include "engine/objects/Scene.h"

// Loads and unloads rooms' scenes, and knows whether one is still on its way.
namespace SceneLoadUtils {
std::shared_ptr<SceneLoad> LoadSceneAsync(std::string_view nameOrPath, Scenes::Mode mode);
std::shared_ptr<SceneLoad> UnloadSceneAsync(Scene* scene);
bool IsDoingWork();
}  // namespace SceneLoadUtils
