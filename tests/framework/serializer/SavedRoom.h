/*
 * Gives a test a temporary folder, a file interface rooted there and a locked asset database, so
 * that scene objects can be written to one file and read back. SetUp and TearDown frame the test
 * with Begin and End; Reload calls both in between, which keeps the files and replaces the
 * database. Errors logged meanwhile gather in one list, across such restarts.
 */
#pragma once

#include <gmock/gmock.h>

#include <cstdlib>
#include <filesystem>

#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"

// A game whose save lies in a folder of its own; it can end, and begin again on the same save.
class SavedRoom : public testing::Test {
 protected:
  void SetUp() override {
    std::string name = (std::filesystem::temp_directory_path() / "hierarchy-XXXXXX").string();
    // mkdtemp writes the real name over the XXXXXX, so it needs a string it may change.
    folder = mkdtemp(name.data());
    Begin();
    // Set after the first Begin, whose errors are therefore not collected; those of a Begin within
    // Reload are.
    Log::SetListener([this](const Log::Entry& entry) {
      if (entry.kind >= Log::Kind::Error) errors.push_back(entry.text);
    });
  }
  void TearDown() override {
    // The listener holds this, so it has to go before the fixture does.
    Log::SetListener({});
    End();
    std::filesystem::remove_all(folder);
  }
  void Begin() {
    AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(folder));
    SerializationMappings::WaitUntilInitialized();
    database =
        std::make_unique<RuntimeAssetDatabase>(folder + "/DiskAssets.asset", folder + "/DiskAssets.lock");
    // A failed assertion leaves only Begin; its caller goes on, without LoadChanges.
    ASSERT_TRUE(database->TryLockDatabaseFile());
    database->LoadChanges();
  }
  void End() {
    database.reset();
    EndGame();
  }

  std::string RoomFile() const { return folder + "/kitchen.room"; }
  void Save(std::vector<SceneObject*> roots) {
    const auto stream = AppFileInterface::FileInterface()->CreateFile(RoomFile());
    SerializationWriter writer;
    HierarchySerializer::SerializeSceneObjects(*stream, writer, *database, roots);
  }
  std::vector<std::uint8_t> Bytes() const {
    const auto stream = AppFileInterface::FileInterface()->OpenFile(RoomFile());
    return StreamInterfaceExtensions::ReadAllBytes(*stream);
  }
  std::vector<SceneObject*> Load(std::vector<std::uint8_t> bytes,
                                 std::vector<SceneObject*>* unlinked = nullptr) {
    SerializationReader reader(bytes);
    return HierarchySerializer::DeserializeSceneObjects(reader, *database, unlinked).roots;
  }

  // Saves them, begins the game anew and answers what comes back.
  std::vector<SceneObject*> Reload(std::vector<SceneObject*> roots) {
    Save(std::move(roots));
    const auto bytes = Bytes();
    End();
    Begin();
    return Load(bytes);
  }

  std::string folder;
  std::unique_ptr<RuntimeAssetDatabase> database;
  std::vector<std::string> errors;
};
