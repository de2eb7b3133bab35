#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/objects/SceneObject.h"
#include "engine/objects/Task.h"

// Templates, data assets, pictures, sounds and texts from content, by class and plain name ("apple"), or by
// path ("templates/apple"). One name always gives the same instance, until somebody destroys that: the
// next one who asks gets a new one. docs/content/ tells how the files are written.
namespace Resources {

// Takes a folder as the content of this game: scenes are read from it too.
void Open(const std::string& folder);
const std::string& Folder();

// nullptr when there is none; what is wrong with it is logged. Throws MissingReference when the plain name
// fits several files.
Object* Load(const ClassInfo& type, std::string_view name);
template <class T>
T* Load(std::string_view name) {
  return As<T>(Load(ClassOf<T>::info, name));
}
// The same in a later frame.
template <class T>
Task<Ref<T>> LoadLater(std::string name) {
  co_await Delay(0);
  co_return Load<T>(name);
}

// What to say where nothing is called so; empty when something is.
std::string Missing(std::string_view name);

// "pictures/bakery/loaf.svg"; empty for what is not from content.
std::string PathOf(const Object* object);

// A scene's root objects as its file has them, as templates. The caller destroys them. None for a scene that
// cannot be read.
std::vector<SceneObject*> ReadScene(std::string_view name);

// How saves name what comes from content: a number that stays the same as long as the file keeps its path,
// and a data asset its name. 0 for anything else.
std::int32_t NumberOf(const Object* object);
std::int32_t NumberOf(const Object* object, const ClassInfo& type);  // of its file as something else
Object* FindNumber(std::int32_t number);                             // loads it; nullptr when there is none

}  // namespace Resources
