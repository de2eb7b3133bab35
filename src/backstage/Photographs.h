#pragma once

#include <filesystem>

class SceneObject;

// Pictures of single things, without the room around them.
namespace Photographs {

void Take(SceneObject* thing, const std::filesystem::path& file);

// From now on the camera key takes one of everything that a finger holds, for the folder "pictures" among
// the game's own files.
void ListenToKey();

}  // namespace Photographs
