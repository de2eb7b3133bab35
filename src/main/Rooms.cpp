#include "main/Rooms.h"

#include "engine/device/Device.h"
#include "engine/scenes/Resources.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/rooms/RoomManager.h"

void OpenRoom(const std::string& name) {
  using namespace FileInterface;
  using namespace Framework::Core;
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
  auto* room = Resources::Load<Room>(name);
  if (!room) throw std::invalid_argument("no room is called " + name);
  Resources::Load<Managers::RoomManager>("RoomManager")->StartRoom = room;
  Scenes::Load("main");
}
