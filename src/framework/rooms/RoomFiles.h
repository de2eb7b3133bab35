#pragma once

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <unordered_set>
#include <vector>

#include "engine/objects/Scene.h"

class RuntimeAssetDatabase;

// The files of all rooms, most of which are not loaded. They lie in one folder, named after their rooms:
//
//   5.room     what stands in the room, and behind it what other rooms have sent there since
//   5.append   what was sent to a room that nobody has entered yet
//   5.ids      whose home the room is: the numbers of all that stood there at first
//   5.before   the same of a room that is going to begin anew
//
// Every saved object has one number in all files of the family, and stands in one of them.
namespace RoomFiles {

inline constexpr const char* BeforeExtension = ".before";

using Identifiers = std::unordered_set<std::int32_t>;

// What a damaged file still lists is kept.
void SaveInitialIdentifiers(const std::string& path, const Scene& scene, RuntimeAssetDatabase& database);
Identifiers LoadInitialIdentifiers(const std::string& path);  // none when there is no such file
Identifiers Standing(const std::string& folder);              // the numbers of all that stands in some room
// For a room that begins anew: its things get the numbers that they had before, and what had left it is not
// there a second time. False when the room has changed since.
bool TakeInitialIdentifiers(const std::string& path, const Scene& scene, RuntimeAssetDatabase& database);
bool AreInitialIdentifiersDamaged(const std::string& path);
// The .ids file that lists it. Throws when none does, but one of them cannot be read or is damaged.
std::optional<std::string> GetInitialIdentifiersFileFromIdentifier(const std::string& folder,
                                                                   std::int32_t identifier);

// Takes an object with all below it out of whichever files it is in, and puts it into those of one room.
// Both happen, or neither. `shareables` are the files of things that travel in which it may lie.
void MoveSceneObject(SceneObject* object, const std::string& roomFile,
                     std::span<const std::string> shareables, RuntimeAssetDatabase& database);
// What came from other rooms and lies in a file that is given up.
void SendHome(const std::string& path, RuntimeAssetDatabase& database);
// Strikes out what belongs to another room by now.
void DeleteIdentifiers(const std::string& roomFile, const Identifiers& identifiers);

// Whose numbers are in a file of any kind, also in one for things that travel.
struct Content {
  Identifiers things;
  bool isWhole = false;  // nothing is missing at the end
};
Content Look(const std::string& path);
bool IsList(const std::string& path);  // it has nothing but numbers

std::vector<std::string> Saved(const std::string& folder);  // files for things of any room

// One that is larger than any room counts as damaged, and is not read into memory: std::out_of_range.
std::vector<std::uint8_t> Read(const std::string& path);
void Write(const std::string& path, std::span<const std::uint8_t> bytes);  // within a SaveStage

// Keeps a damaged file beside the others, where nobody reads it.
void SetAside(const std::string& path, const std::exception& damage);
// The same for one of which the rest is used, and written anew.
void KeepCopy(const std::string& path, std::span<const std::uint8_t> bytes);

}  // namespace RoomFiles
