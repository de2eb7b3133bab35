#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Routine.h"

// Something from content on its way in.
struct ResourceLoad {
  bool isDone = false;
  Ref<Object> resource;  // once loaded; none when there is no such thing
  Event<Object*> onDone;
};
inline auto operator co_await(std::shared_ptr<ResourceLoad> load) {
  return Until([load = std::move(load)] { return load->isDone; });
}

// Templates, data assets, pictures, sounds and texts from content, by class and plain name ("apple"), or by
// path ("templates/apple"). One name always gives the same instance, until somebody destroys that: the
// next one who asks gets a new one. docs/content.md tells how the files are written.
namespace Resources {

// Takes a folder as the content of this game: scenes are read from it too.
void Open(const std::string& folder);

// nullptr when there is none; what is wrong with it is logged.
Object* Load(const ClassInfo& type, std::string_view name);
template <class T>
T* Load(std::string_view name) {
  return As<T>(Load(ClassOf<T>::info, name));
}
// The same in a later frame.
std::shared_ptr<ResourceLoad> LoadLater(const ClassInfo& type, std::string_view name);
template <class T>
std::shared_ptr<ResourceLoad> LoadLater(std::string_view name) {
  return LoadLater(ClassOf<T>::info, name);
}

}  // namespace Resources
