#pragma once

class RuntimeAssetDatabase;
class SaveManager;

// Files of another save, or of another time. Whoever puts a backup over a save, or the town of the old
// computer over that of the new one, replaces what the copy has and leaves the rest. What is left calls
// pictures, doors and things by numbers that mean something else by now.
namespace Strangers {

// Rooms begin anew; people, errands and what was sent to a room are gone. Copies of all files are kept. Those
// of older games, which have no mark, get that of this save: see FileMark.
void SetAside(const SaveManager& saves, RuntimeAssetDatabase& database);

}  // namespace Strangers
