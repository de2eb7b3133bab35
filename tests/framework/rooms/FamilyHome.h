/*
 * Builds a tiny game on real managers and a folder of its own, for tests to inherit. Begin points
 * the device, the files and the scene reader at the fixture, then puts managers, loading screen
 * and camera into the world. The constructor goes on to the kitchen, so a test starts there with
 * one change of room behind it. The helpers speak to the two managers that the latest Begin made,
 * and Restart plays another session over the same files.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/log/Log.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/rooms/LoadingScreenHandler.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/engine/device/TestFolder.h"

using namespace FileInterfaceExtensions;

// A small family home: a menu, a kitchen with a cup in a cupboard and a ball, and an empty playroom.
class FamilyHome : public testing::Test {
 protected:
  FamilyHome() {
    Begin();
    Go("Kitchen");
  }
  ~FamilyHome() override {
    // The listener holds this fixture, so it is taken off before the members go.
    Log::SetListener({});
    EndGame();
  }

  void Begin(int frames = 15) {
    Log::SetListener([this](const Log::Entry& entry) {
      if (entry.kind >= Log::Kind::Error) errors.push_back(entry.text);
    });
    Device::Get().KeepFoldersIn(folder.path);
    AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
    Scenes::SetReader(ReadScene);

    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {saves = MakeAsset<SaveManager>(),
                                                      rooms = MakeAsset<RoomManager>()};
    saves->saveEnabled = true;
    rooms->Rooms = {rooms->StartRoom = MakeRoom("Menu", Room::RoomTypes::MainMenu),
                    MakeRoom("Kitchen", Room::RoomTypes::Entrance), MakeRoom("Playroom")};
    SceneObject::Create("loading screen")->Add<LoadingScreenHandler>();
    Copy(managers);
    SceneObject* camera = SceneObject::Create("camera");
    camera->tag = "MainCamera";
    camera->Add<Camera>();
    Wait(frames);
  }
  // No pause comes before the end, so a bare Restart is a game that was killed. Rooms and managers
  // are new afterwards: fetch pointers and add listeners again. Files and collected errors stay.
  void Restart() {
    EndGame();
    Begin();
  }

  static Room* MakeRoom(const char* name, Room::RoomTypes type = Room::RoomTypes::Default) {
    auto* room = MakeAsset<Room>(name);
    room->RoomType = type;
    room->RightLimit = 20;
    room->SaveHierarchy.Parse(std::string("scenes/") + name);
    return room;
  }
  static std::vector<SceneObject*> ReadScene(std::string_view name, Scene& scene) {
    scene.path = name;
    if (name == "scenes/Album") return {};
    if (name != "scenes/Kitchen") return {SceneObject::CreateTemplate("floor")};
    // Only roots are returned; the cup comes along as a child of the cupboard.
    SceneObject* cupboard = SceneObject::CreateTemplate("cupboard");
    SceneObject::CreateTemplate("cup", cupboard->transform);
    return {cupboard, SceneObject::CreateTemplate("ball")};
  }

  // Workers finish what they have before a frame runs, so its outcome does not hang on thread
  // timing. What the last frame hands them may still be under way on return.
  void Wait(int frames = 15) {
    for (; frames > 0; --frames) {
      Workers::WaitUntilIdle();
      FrameLoop::Step();
    }
  }
  // The whole change has to fit into 15 frames. For the room one is already in, nothing happens
  // and the checks pass.
  void Go(const char* room) {
    rooms->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
    Wait();
    EXPECT_EQ(rooms->CurrentRoom()->name, room);
    EXPECT_FALSE(rooms->IsLoadingRoom());
  }
  void Pause() { World::Get().TellPause(true); }
  void Resume() {
    World::Get().TellPause(false);
    Wait();
  }

  std::string File(const char* room, const char* extension) const {
    return saves->GetRoomFilePath(rooms->FindRoom(room)->RoomIdentifier(), extension);
  }
  std::vector<std::uint8_t> Bytes(const std::string& path) const {
    return ReadAllBytes(*AppFileInterface::FileInterface(), path);
  }
  // Names of all that stands in the present room, one in the other by indentation.
  std::vector<std::string> Things() const {
    const auto all = rooms->CurrentRoom()->SaveScene()->All<Transform>(Inactive::Include);
    std::vector<std::string> names;
    // One space for whatever has a parent, however deep it hangs.
    for (const Transform* one : all) names.push_back((one->Parent() ? " " : "") + one->object->name);
    return names;
  }

  TestFolder folder;
  SaveManager* saves = nullptr;
  RoomManager* rooms = nullptr;
  std::vector<std::string> errors;
};
