/*
 * Feeds bytes to readers of outside data: pictures, JSON records, shared files and requests to a
 * service. The last two work in a folder of their own, set before anything is opened there, and
 * let the ordinary code pick the bytes up from a file or a socket.
 */
#include "tests/framework/fuzz/targets/OutsideTargets.h"

#include <sys/socket.h>
#include <unistd.h>

#include "engine/device/Device.h"
#include "engine/drawing/Texture2D.h"
#include "engine/json/Json.h"
#include "engine/log/Border.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileService.h"
#include "framework/files/ServiceSocket.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/ShareableFiles.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/engine/device/TestFolder.h"

void OutsideTargets::ReadPictures(std::span<const std::uint8_t> bytes) {
  Guarded("a picture", nullptr, [&] { Texture2D::Create(std::as_bytes(bytes)); });
}

void OutsideTargets::ReadRecords(std::span<const std::uint8_t> bytes) {
  const std::string text(bytes.begin(), bytes.end());
  // Each record comes by value and starts fresh; WriteOver then works with whatever Read has left
  // in it.
  const auto read = [&text](auto record) {
    Guarded("a record", nullptr, [&] { Json::Read(text, record); });
    Json::WriteOver(text, record);
  };
  read(CommonData());
  read(SaveManager::FreemiumFeatureData());
}

void OutsideTargets::ReadTravellers(std::span<const std::uint8_t> bytes) {
  const TestFolder folder;
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(folder.path));
  Stream(folder / "1.share", "w").Write(bytes);
  RuntimeAssetDatabase database(folder / "DiskAssets.asset", folder / "DiskAssets.lock");
  database.TryLockDatabaseFile();
  for (const auto& head : ShareableFiles::ReadHeads(folder.path, ShareableFiles::ShareableExtension)) {
    ShareableFiles::Load(head, database);
    // Load may leave no file behind, so there may be nothing to delete identifiers from.
    if (std::filesystem::exists(head.path)) ShareableFiles::DeleteIdentifiers(head.path, {2, 3});
  }
}

void OutsideTargets::ReadRequests(std::span<const std::uint8_t> bytes) {
  const TestFolder folder;
  Device::Get().KeepFoldersIn(folder.path);
  std::filesystem::create_directories(folder / "hub/Rooms");
  const FileService service(folder / "hub");
  const auto game = ServiceSocket::Connect(FileService::AddressOf(Device::Get().app));
  std::ignore = write(**game, bytes.data(), bytes.size());
  // Tells the service that the request is over. Otherwise it could wait for more bytes while the
  // loop below waits for its answer to end.
  shutdown(**game, SHUT_WR);
  for (char answer[4096]; read(**game, answer, sizeof answer) > 0;) {
  }
}
