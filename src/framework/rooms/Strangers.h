#pragma once

class RuntimeAssetDatabase;
class SaveManager;

// Rooms of another save, or of another time. Whoever puts a backup over a save, or the town of the old
// computer over that of the new one, replaces what the copy has and leaves the rest. Pictures, doors and
// things of a room that is left have numbers which mean something else by now.
namespace Strangers {

// They begin anew. Copies of what was in them are kept.
void SetAside(const SaveManager& saves, const RuntimeAssetDatabase& database);

}  // namespace Strangers
