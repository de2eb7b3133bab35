#include "main/Rooms.h"

#include "engine/objects/Scene.h"

void OpenRoom(const std::string& name) {
  Scenes::Load("main");
  Scenes::Load(name + "Scenery", Scenes::Mode::Added);
  Scenes::Load(name, Scenes::Mode::Added);
}
