/*
 * Indexes the files of a content folder and turns them into objects when they are asked for. Open
 * has to run first: it fills the tables that all lookups by name, path or number use. Find and
 * FindNumber lead from a name or a number to a path, and Load returns what was already made from
 * that path or has Make read it through ContentReader. Loads nest, since reading one file can load
 * others; Whole ties them together, so that a failure undoes them and assets begin after the
 * outermost load is done.
 */
#include "engine/scenes/Library.h"

#include <filesystem>

#include "engine/json/JsonReader.h"
#include "engine/objects/AssetKinds.h"
#include "engine/objects/Layers.h"
#include "engine/objects/World.h"
#include "engine/reflection/Hash.h"
#include "engine/scenes/ContentReader.h"

namespace {

PerGame<Library> library;

constexpr std::string_view kEnding = ".json";

// FolderOf climbs from a class to its bases, so a class without a row here gets the folder of its
// nearest listed ancestor.
constexpr std::pair<std::string_view, std::string_view> kFolders[] = {
    {"SceneObject", "templates"},
    {"Component", "templates"},
    {"DataAsset", "assets"},
    {"Texture", "pictures"},
    {"Sprite", "pictures"},
    {"AudioClip", "sounds"},
    {"Font", "fonts"},
    {"TextAsset", "texts"},
};

bool IsIn(std::string_view path, std::string_view folder) {
  // The slash keeps "assets2/lid" from counting as a path in "assets".
  return path.starts_with(folder) && path.substr(folder.size()).starts_with('/');
}

std::string WithFolder(std::string_view folder, std::string_view name) {
  return name.find('/') == name.npos ? std::string(folder) + "/" + std::string(name) : std::string(name);
}

std::string PlainName(const std::string& path) { return std::filesystem::path(path).stem(); }

// "sounds/ring" for "sounds/town/ring.wav"
std::string ShortPath(const std::string& path, const std::string& file) {
  // For a file outside any folder, find gives npos, and npos + 1 is 0: the prefix is empty and
  // "layers" stays "layers".
  return path.substr(0, path.find('/') + 1) + PlainName(file);
}

}  // namespace

Library& Library::Get() { return *library; }

void Library::Open(const std::string& folder) {
  *this = {};
  _folder = folder;
  constexpr auto kShared = std::filesystem::directory_options::follow_directory_symlink;  // with other games
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, kShared)) {
    if (!entry.is_regular_file()) continue;
    std::string path = entry.path().lexically_relative(folder);
    // Other files keep their ending in the path, so "pictures/lid.png" and "pictures/lid.json"
    // stay two entries.
    if (path.ends_with(kEnding)) path.resize(path.size() - kEnding.size());
    _files.emplace(std::move(path), entry.path());
  }
  for (const auto& [path, file] : _files) {
    const auto [known, isNew] = _names.emplace(ShortPath(path, file), &path);
    // Null marks a short path that several files share. "sounds/town/ring.wav" and
    // "sounds/wood/ring.wav" both give "sounds/ring", which then names neither of them.
    if (!isNew) known->second = nullptr;
    if (!IsIn(path, "assets")) continue;
    // An asset is known by the hash of its plain name alone, so subfolders do not keep two of the
    // same name apart. Different names with the same hash are refused here too.
    const auto [asset, isAlone] = _assets.emplace(GetInt32Hash(PlainName(file)), &path);
    if (!isAlone) throw std::runtime_error(*asset->second + " and " + path + " need different names");
  }
  // This comes last because the reader is handed this library, whose tables are complete by now. A
  // folder without such a file is fine.
  if (const auto layers = _files.find("layers"); layers != _files.end())
    ReadLayers(ContentFile(layers->second));
}

void Library::ReadLayers(const ContentFile& file) {
  Layers::Table table;
  ContentReader(*this).ReadRecord(file, &table, ClassOf<Layers::Table>::info);
  file.Check([&] {
    try {
      Layers::Set(table);
    } catch (const std::invalid_argument& error) {
      // A plain invalid_argument knows no place in the file, so it is passed on as an error at the
      // root.
      throw JsonError(file.Root(), error.what());
    }
  });
}

std::string_view Library::FolderOf(const ClassInfo& type) {
  for (const ClassInfo* at = &type; at; at = at->Base()) {
    for (const auto& [name, folder] : kFolders) {
      if (at->name == name) return folder;
    }
  }
  return {};
}

// Tries the full path, then the short name, then a path below the folder: "town/ring.wav" in
// "sounds" is found as "sounds/town/ring.wav" by the last step. A short name that several files
// share ends the search with null, just like an unknown one; HasSeveral tells the two apart.
const std::string* Library::Find(std::string_view folder, std::string_view name) const {
  if (name.ends_with(kEnding)) name.remove_suffix(kEnding.size());
  if (const auto file = _files.find(name); file != _files.end()) return &file->first;
  if (const auto found = _names.find(WithFolder(folder, name)); found != _names.end()) return found->second;
  const auto below = _files.find(std::string(folder) + "/" + std::string(name));
  return below == _files.end() ? nullptr : &below->first;
}

bool Library::HasSeveral(std::string_view folder, std::string_view name) const {
  const auto found = _names.find(WithFolder(folder, name));
  return found != _names.end() && !found->second;
}

std::string Library::Missing(std::string_view folder, std::string_view name) const {
  const std::string quoted = '"' + std::string(name) + '"';
  const std::string plain = PlainName(std::string(name));  // it may lie in another folder
  if (HasSeveral(folder, plain)) {
    std::vector<std::string_view> paths;
    for (const auto& [path, file] : _files) {
      if (ShortPath(path, file) == WithFolder(folder, plain)) paths.push_back(path);
    }
    return "several files are called " + quoted + ": " + Listed(paths) + "; name the folder too";
  }
  // The search is repeated without folder and ending, so a wrong subfolder still leads to the file
  // that was probably meant.
  const std::string* sameName = Find(folder, plain);
  if (const auto text = _names.find(WithFolder(folder, plain) + ".json"); !sameName && text != _names.end()) {
    sameName = text->second;  // "lid.json.txt": some computers hide the ending
  }
  if (sameName) return "there is no " + quoted + " in content; did you mean \"" + *sameName + "\"?";
  // Full paths, short paths and bare names are all candidates, because a name may be written in
  // each of these ways.
  std::vector<std::string_view> known;
  for (const auto& [path, file] : _files) known.push_back(path);
  for (const auto& [path, file] : _names) {
    known.push_back(path);
    if (IsIn(path, folder)) known.push_back(std::string_view(path).substr(folder.size() + 1));
  }
  return "there is no " + quoted + " in content" + Suggestion(name, known);
}

// Empty if at least one folder knows the name, even if several files there share it. Otherwise the
// message is worded as for a picture.
std::string Library::Missing(std::string_view name) const {
  const auto isIn = [&](const auto& folder) {
    return Find(folder.second, name) || HasSeveral(folder.second, name);
  };
  return std::ranges::any_of(kFolders, isIn) ? "" : Missing("pictures", name);
}

// Loads everything or nothing: what has been made before `work` fails is destroyed.
template <class Work>
auto Library::Whole(Work&& work) {
  // These sizes mark where this call began. A nested call that fails takes back its own part, and
  // the outer one takes back the rest if the exception reaches it.
  const std::size_t made = _made.size();
  const std::size_t filled = _filled.size();
  const bool isFirst = !std::exchange(_isLoading, true);
  try {
    auto result = work();
    if (isFirst) {
      // The state is reset before assets begin, and the list is swapped for an empty one, so that
      // a load started by a beginning asset counts as a first one and does not change the list
      // being walked.
      _isLoading = false;
      _made.clear();
      for (DataAsset* asset : std::exchange(_filled, {})) World::Get().BeginAsset(asset);
    }
    return result;
  } catch (...) {
    for (; _made.size() > made; _made.pop_back()) DestroyNow(_made.back());
    _filled.resize(filled);
    if (isFirst) _isLoading = false;
    throw;
  }
}

Object* Library::Load(const std::string& path, const ClassInfo& type) {
  // A template or an asset is one object whatever type is asked for, so the result may be the top
  // object when a component was wanted; Part picks that out. Other files can be held as several
  // objects, such as a Texture and a Sprite of one picture.
  const bool isOne = IsIn(path, "templates") || IsIn(path, "assets");
  for (const Ref<Object>& known : _loaded[path]) {
    if (known && (isOne || type.fromObject(known))) return known;
  }
  return Whole([&] { return Make(path, type); });
}

Object* Library::Make(const std::string& path, const ClassInfo& type) {
  const std::string& file = _files.at(path);
  const std::string name = PlainName(file);
  // Templates and assets are remembered before their content is read. Files that refer to each
  // other thus find the object that is under way, instead of making it again without end. The path
  // kept for an object is the key in _loaded, which outlives the argument.
  const auto remember = [&](auto* made) {
    Enter(made);
    const auto known = _loaded.try_emplace(path).first;
    known->second.push_back(made);
    _paths[made->InstanceId()] = &known->first;
    return made;
  };
  if (IsIn(path, "templates")) {
    const ContentFile& json = Template(path);
    SceneObject* top = remember(SceneObject::CreateTemplate(name));
    ContentReader(*this).ReadTemplate(json, top);
    return top;
  }
  if (IsIn(path, "assets")) {
    const ContentFile json(file);
    DataAsset* asset = remember(World::Get().MakeAsset(ContentReader::AssetClass(json), name));
    ContentReader(*this).ReadRecord(json, asset, asset->Class());
    // Added once its fields are read, so assets that were loaded during the reading stand before
    // it and begin earlier.
    _filled.push_back(asset);
    return asset;
  }
  try {
    Asset* asset = remember(::LoadAsset(type, file));
    asset->name = name;
    return asset;
  } catch (const std::exception& error) {
    throw std::runtime_error(file + ": " + error.what());
  }
}

const std::string* Library::GapIn(const Object* top) const {
  const auto found = _gaps.find(top->InstanceId());
  return found == _gaps.end() ? nullptr : &found->second;
}

const std::string* Library::FindAsset(std::int32_t nameHash) const {
  const auto found = _assets.find(nameHash);
  return found == _assets.end() ? nullptr : found->second;
}

namespace {

// The file says what an asset is, and its name is enough. Elsewhere one file may be several things. The
// number of a component is made of its template's, so that this can be told from it.
std::int32_t NumberOf(const std::string& path, const ClassInfo& type) {
  if (type.Is(ClassOf<Component>::info)) {
    // XOR can be undone: FindNumber applies the hash of the class name again and gets the
    // template's number back.
    return NumberOf(path, ClassOf<SceneObject>::info) ^ GetInt32Hash(type.name);
  }
  return GetInt32Hash(path + ":" + std::string(type.name));
}

}  // namespace

const std::string* Library::PathOf(const Object* object) const {
  const auto* part = As<const Component>(object);
  const auto path = _paths.find(part ? part->object->InstanceId() : object->InstanceId());
  return path == _paths.end() ? nullptr : path->second;
}

// Gives 0 for an object that has no path. For an asset the type plays no part, as its name alone
// makes the number that FindAsset looks up.
std::int32_t Library::NumberOf(const Object* object, const ClassInfo& type) const {
  const std::string* path = PathOf(object);
  if (!path) return 0;
  return IsIn(*path, "assets") ? GetInt32Hash(object->Name()) : ::NumberOf(*path, type);
}

Object* Library::FindNumber(std::int32_t number) {
  if (const std::string* asset = FindAsset(number)) return Load(*asset, ClassOf<DataAsset>::info);
  // Built at the first search, from paths and classes alone: nothing is loaded until a number
  // matches.
  if (_numbers.empty()) {
    for (const ClassInfo* type : Classes::All()) {
      const std::string_view folder = FolderOf(*type);
      if (folder.empty() || folder == "assets" || type->Is(ClassOf<Component>::info)) continue;
      for (const auto& [path, file] : _files) {
        if (IsIn(path, folder)) _numbers.emplace(::NumberOf(path, *type), Origin{&path, type});
      }
    }
  }
  if (const auto found = _numbers.find(number); found != _numbers.end()) {
    return Load(*found->second.path, *found->second.type);
  }
  for (const ClassInfo* type : Classes::All()) {  // or a component of a template
    if (!type->Is(ClassOf<Component>::info)) continue;
    const auto top = _numbers.find(number ^ GetInt32Hash(type->name));
    if (top == _numbers.end() || top->second.type != &ClassOf<SceneObject>::info) continue;
    for (Component* part : As<SceneObject>(Load(*top->second.path, *top->second.type))->Components()) {
      // The class must match exactly, because the number was made of its name; a derived class has
      // another one.
      if (&part->Class() == type) return part;
    }
  }
  return nullptr;
}

// Counts from 1, and the object itself comes first if it fits. With 2, the first fitting component
// lowers the number to 1 and the second to 0, which returns it. A 0 wraps around and finds
// nothing.
Object* Library::Part(Object* object, const ClassInfo& type, std::size_t number) {
  if (number == 1 && type.fromObject(object)) return object;
  const auto* owner = As<SceneObject>(object);
  if (!owner) return nullptr;
  for (Component* component : owner->Components()) {
    if (type.fromObject(component) && --number == 0) return component;
  }
  return nullptr;
}

std::vector<SceneObject*> Library::LoadScene(const std::string& path) {
  return LoadScene(ContentFile(_files.at(path)));
}

// Scenes are not remembered as templates and assets are: each call makes new objects.
std::vector<SceneObject*> Library::LoadScene(const ContentFile& file) {
  return Whole([&] { return ContentReader(*this).ReadScene(file); });
}

// Returns nothing while assets remain to be loaded, and is to be called again with the same path.
// If a scene needs 450 new files, one per load, the first call stops at 200, the second at 400,
// and the third loads the last 50 and the scene.
std::optional<std::vector<SceneObject*>> Library::LoadSceneInSteps(const std::string& path) {
  constexpr std::size_t kFilesAtOnce = 200;  // take some 15 ms
  const ContentFile file(_files.at(path));
  if (!LoadAssetsIn(file.Root(), _loaded.size() + kFilesAtOnce)) return {};
  return LoadScene(file);
}

// False once so many files are loaded.
bool Library::LoadAssetsIn(const Json& json, std::size_t most) {
  const std::string* asset = IsIn(json.text, "assets") ? Find("assets", json.text) : nullptr;
  if (asset) Load(*asset, ClassOf<DataAsset>::info);
  // The size is checked after each load, so one asset that brings many others along can exceed the
  // limit. Files loaded earlier do not add to it, which is why repeated calls get further.
  return _loaded.size() < most &&
         std::ranges::all_of(json.items, [&](const Json& item) { return LoadAssetsIn(item, most); });
}

std::vector<Object*> Library::LoadAssets(const ClassInfo& type) {
  std::vector<Object*> found;
  for (const auto& [nameHash, path] : _assets) {
    // The class is read from the file first, so that assets of other classes are not loaded just
    // to be left out.
    if (ContentReader::AssetClass(ContentFile(_files.at(*path))).Is(type)) found.push_back(Load(*path, type));
  }
  return found;
}

const ContentFile& Library::Template(const std::string& path) {
  // The pointer keeps a template's file in place while the table grows, so references handed out
  // stay valid. If reading fails, the entry stays null and the next call tries again.
  std::unique_ptr<ContentFile>& file = _templates[path];
  if (!file) file = std::make_unique<ContentFile>(_files.at(path));
  return *file;
}
