#include "engine/scenes/Resources.h"

#include "engine/device/Border.h"
#include "engine/scenes/Library.h"
#include "engine/time/MainThread.h"

void Resources::Open(const std::string& folder) {
  Library::Get().Open(folder);
  Json::findAsset = [](std::int32_t nameHash, const ClassInfo&) {
    return Library::Get().LoadAsset(nameHash);
  };
  Scenes::SetReader([](std::string_view name, Scene& scene) {
    Library& library = Library::Get();
    const std::string* path = library.Find("scenes", name);
    if (!path) throw std::runtime_error(library.Missing("scenes", name));
    scene.name = path->substr(path->rfind('/') + 1);
    scene.path = *path;
    return library.LoadScene(*path);
  });
}

Object* Resources::Load(const ClassInfo& type, std::string_view name) {
  Library& library = Library::Get();
  const std::string* path = library.Find(Library::FolderOf(type), name);
  Object* loaded = nullptr;
  if (path)
    Guarded("loading a resource", nullptr, [&] { loaded = Library::Part(library.Load(*path, type), type); });
  return loaded;
}

std::shared_ptr<ResourceLoad> Resources::LoadLater(const ClassInfo& type, std::string_view name) {
  auto load = std::make_shared<ResourceLoad>();
  MainThread::Post([load, &type, name = std::string(name)] {
    load->resource = Load(type, name);
    load->isDone = true;
    load->onDone(load->resource);
  });
  return load;
}
