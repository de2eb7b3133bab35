#pragma once

class RuntimeAssetDatabase;
class SaveManager;

// Files of another save, or of another time. Whoever puts a backup over a save, or the town of the old
// computer over that of the new one, replaces what the copy has and leaves the rest. What is left calls
// pictures, doors and things by numbers that mean something else by now.
//
// They wait in a folder of their own, one for each mark (FileMark.h), and are back as soon as the rest of
// their save is: a game may begin while that is still being copied. A reset deletes them with the other
// files.
namespace Strangers {

// Rooms begin anew; people, errands and what was sent to a room are gone. Files of older games, which have no
// mark, get that of this save. Answers whether anything has gone or come back.
bool Sort(const SaveManager& saves, RuntimeAssetDatabase& database);

// Whoever copies a save while a game runs may get numbers that are older than what this game has saved since.
// All of that has the last mark that is listed, and nobody else may get its numbers.
void KeepNumbers(const SaveManager& saves, RuntimeAssetDatabase& database);

}  // namespace Strangers
