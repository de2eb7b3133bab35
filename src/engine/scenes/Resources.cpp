/*
 * Joins the names that callers use to the files in Library. Open hooks it into two places: Json
 * asks it for data assets by the hash of their name, and Scenes for whole scenes. Most other calls
 * turn a name or number into a path or object through the one Library, so Open must run first for
 * them to find content. Loads run inside Guarded, and their result is set only on success, so a
 * failed one leaves nullptr or an empty list.
 */
#include "engine/scenes/Resources.h"

#include "engine/log/Border.h"
#include "engine/scenes/Library.h"

namespace {

// Part picks the object or component of the wanted class, so a template's path can be loaded as
// one of its components.
Object* LoadGuarded(const std::string& path, const ClassInfo& type) {
  Object* loaded = nullptr;
  Guarded("loading a resource", nullptr,
          [&] { loaded = Library::Part(Library::Get().Load(path, type), type); });
  return loaded;
}

}  // namespace

void Resources::Open(const std::string& folder) {
  Library::Get().Open(folder);
  Json::findAsset = [](std::int32_t nameHash, const ClassInfo& type) {
    const std::string* path = Library::Get().FindAsset(nameHash);
    return path ? LoadGuarded(*path, type) : nullptr;
  };
  // This one throws, for the caller of the reader to handle. An empty result means that the scene
  // is not finished yet.
  Scenes::SetReader([](std::string_view name, Scene& scene) {
    Library& library = Library::Get();
    const std::string* path = library.Find("scenes", name);
    if (!path) throw std::runtime_error(library.Missing("scenes", name));
    scene.name = path->substr(path->rfind('/') + 1);
    scene.path = *path;
    return library.LoadSceneInSteps(*path);
  });
}

const std::string& Resources::Folder() { return Library::Get().Folder(); }

Object* Resources::Load(const ClassInfo& type, std::string_view name) {
  const Library& library = Library::Get();
  const std::string_view folder = Library::FolderOf(type);
  if (const std::string* path = library.Find(folder, name)) return LoadGuarded(*path, type);
  // Asked only after Find fails: a plain name that fits two files is an error, one that fits none
  // is just nullptr.
  if (library.HasSeveral(folder, name)) throw MissingReference(library.Missing(folder, name));
  return nullptr;
}

std::string Resources::Missing(std::string_view name) { return Library::Get().Missing(name); }

std::string Resources::PathOf(const Object* object) {
  const std::string* path = Library::Get().PathOf(object);
  return path ? *path : "";
}

std::vector<SceneObject*> Resources::ReadScene(std::string_view name) {
  std::vector<SceneObject*> roots;
  Library& library = Library::Get();
  const std::string* path = library.Find("scenes", name);
  if (path) Guarded("reading a scene", nullptr, [&] { roots = library.LoadScene(*path); });
  return roots;
}

// The object must not be null here, as its class is asked for at once.
std::int32_t Resources::NumberOf(const Object* object) { return NumberOf(object, object->Class()); }

std::int32_t Resources::NumberOf(const Object* object, const ClassInfo& type) {
  return Library::Get().NumberOf(object, type);
}

Object* Resources::FindNumber(std::int32_t number) {
  Object* found = nullptr;
  Guarded("loading a resource", nullptr, [&] { found = Library::Get().FindNumber(number); });
  return found;
}
