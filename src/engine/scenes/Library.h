#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"
#include "engine/objects/SceneObject.h"
#include "engine/scenes/ContentFile.h"

// All files of the game's content, and what has been made of them. Each goes by its path in content, without
// ".json".
//
// Files refer to each other, in circles too. So whatever is loaded is entered before it is filled, and what a
// failed load has made is destroyed again.
class Library {
 public:
  static Library& Get();

  void Open(const std::string& folder);
  const std::string& Folder() const { return _folder; }

  // The folder in which the files for a class lie.
  static std::string_view FolderOf(const ClassInfo& type);
  // The path of what somebody calls by its plain name, or by a path, which may leave out "templates" and the
  // like, or the folders within. nullptr when there is none.
  const std::string* Find(std::string_view folder, std::string_view name) const;
  bool HasSeveral(std::string_view folder, std::string_view name) const;
  // What to say when Find answers nothing.
  std::string Missing(std::string_view folder, std::string_view name) const;
  // The same for a file of any kind; empty when there is one.
  std::string Missing(std::string_view name) const;

  // Of a data asset.
  const std::string* FindAsset(std::int32_t nameHash) const;

  // See Resources.
  const std::string* PathOf(const Object* object) const;  // nullptr when it comes from elsewhere
  std::int32_t NumberOf(const Object* object, const ClassInfo& type) const;
  Object* FindNumber(std::int32_t number);

  // What lies in a file: a template's top object, or an asset. The class tells what to make of a picture.
  Object* Load(const std::string& path, const ClassInfo& type);
  std::vector<SceneObject*> LoadScene(const std::string& path);
  // In several frames when it refers to many assets. Nothing until the last one.
  std::optional<std::vector<SceneObject*>> LoadSceneInSteps(const std::string& path);
  // All data assets of a class. It looks into every file, so it takes its time.
  std::vector<Object*> LoadAssets(const ClassInfo& type);
  const ContentFile& Template(const std::string& path);

  // The object itself, or the first of its components that is of this class, or the second and so on. nullptr
  // when there is none.
  static Object* Part(Object* object, const ClassInfo& type, std::size_t number = 1);

  // For what has been made while loading and stands for itself.
  void Enter(Object* made) { _made.push_back(made); }

  // What a template lacks. It can only be a part of something that brings that along.
  void EnterGap(const SceneObject* top, std::string error) { _gaps[top->InstanceId()] = std::move(error); }
  const std::string* GapIn(const Object* top) const;  // nullptr when it is complete

 private:
  template <class Work>
  auto Whole(Work&& work);
  void ReadLayers(const ContentFile& file);
  Object* Make(const std::string& path, const ClassInfo& type);
  std::vector<SceneObject*> LoadScene(const ContentFile& file);
  bool LoadAssetsIn(const Json& json, std::size_t most);

  std::string _folder;
  std::map<std::string, std::string, std::less<>> _files;         // where they are on the disk
  std::map<std::string, const std::string*, std::less<>> _names;  // "sounds/ring"; nullptr when it is two
  std::map<std::int32_t, const std::string*> _assets;             // by the hash of their name
  std::unordered_map<std::string, std::vector<Ref<Object>>> _loaded;
  std::unordered_map<int, const std::string*> _paths;  // of what is loaded, by instance id
  struct Origin {
    const std::string* path;
    const ClassInfo* type;
  };
  std::unordered_map<std::int32_t, Origin> _numbers;  // once somebody has asked for one
  std::unordered_map<std::string, std::unique_ptr<ContentFile>> _templates;
  std::unordered_map<int, std::string> _gaps;  // by instance id

  bool _isLoading = false;
  std::vector<Object*> _made;
  std::vector<DataAsset*> _filled;  // they come to life when everything is loaded
};
