#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/drawing/Texture2D.h"
#include "framework/rooms/RoomFiles.h"
#include "framework/rooms/Shareable.h"

class SerializationReader;
class SerializationTree;

// The files of things that travel. They lie in one folder, whichever room or game wrote them:
//
//   1234.share   a character, a wagon: named by its number, and written anew with its room
//   Taxi.task    an errand of the phone's vehicles, which stays whatever the rooms do
//   Taxi.tex2d   its picture
namespace ShareableFiles {

inline constexpr const char* ShareableExtension = ".share";
inline constexpr const char* TaskExtension = ".task";
inline constexpr const char* TextureExtension = ".tex2d";

// What a file begins with: enough to tell whether anybody wants what lies behind it.
struct Head {
  std::string path;
  std::int32_t room = 0;        // whose file holds the thing too; 0 for none
  std::int32_t identifier = 0;  // of the thing
  std::int32_t category = 0;    // of a character; below 0 is something else
  std::uint32_t favorite = 0;
  std::optional<std::string> tag = {};
};
inline constexpr std::int32_t kNoCategory = -1;  // of a thing that just travels

// Damaged files are set aside, here as in the rest.
std::vector<Head> ReadHeads(const std::string& folder, const char* extension);
std::optional<Head> ReadHead(const std::string& path);
bool HasHead(const std::string& path);
void SkipHead(SerializationReader& reader);

// A thing that has come from its file.
struct LoadedShareableData {
  struct Part {
    Ref<SceneObject> object;  // that of a component has its object
    std::int32_t holder = 0;  // below which it hung in the file; 0 for the thing itself
  };
  Ref<SceneObject> RootSceneObject;
  std::int32_t WriterGameIdentifier = 0;  // the room in the head
  std::string OriginalFile;
  std::map<std::int32_t, Part> parts = {};  // by number
};
// Into the active scene. None for a damaged file.
std::optional<LoadedShareableData> Load(const Head& head, RuntimeAssetDatabase& database);

void Save(const Shareable& shareable, std::int32_t room, const std::string& folder, SerializationTree& tree);

// Strikes out what lies somewhere else by now. A .share file goes with its thing.
void DeleteIdentifiers(const std::string& path, const RoomFiles::Identifiers& identifiers);

// For a room that begins anew: what it wrote in another life is nobody's until some room takes it over.
void Orphan(const std::string& path);

// nullptr for a damaged file.
Texture2D* LoadTexture(const std::string& path);

// Names come from records that all games write: only a plain one becomes a file, for others this is empty.
std::string PathOf(const std::string& folder, const std::string& fileName);

}  // namespace ShareableFiles
