#pragma once

#include <string>

#include "engine/objects/Ref.h"
#include "engine/objects/Scene.h"
#include "engine/time/PerGame.h"

// A service that lives as long as the game. The first of its kind is the one that everybody asks:
//
//   class Weather : public BaseManager<Weather> { ... };
//   if (auto* weather = Weather::Instance()) weather->Ask();
//
// Others, as they come when the loading scene is played again, live and die with their scene. So does one
// whose object has a parent.
template <class T>
class BaseManager : public Component {
 public:
  static T* Instance() { return *_instance; }

  RUNTIME bool IsInitialized = false;  // for derived services to set
  RUNTIME std::string Tag;             // begins the lines that the service logs

  virtual void Initialize() {
    IsInitialized = false;
    Tag = std::string(Class().name) + ": ";
  }

 protected:
  void OnCreate() override {
    if (*_instance) return;
    if (!transform->Parent()) Scenes::Survive(object);
    *_instance = dynamic_cast<T*>(this);  // saves may hold one that is no more than this
  }

 private:
  static inline PerGame<Ref<T>> _instance;
};
