/*
 * Sets up the device, the window and the services in a fixed order, opens the first room and runs
 * the app until it ends. An exception on the way, be it from a wrong option or an unknown room,
 * ends in main as a message and exit code 1.
 */
#include <iostream>

#include "backstage/Backstage.h"
#include "backstage/Rooms.h"
#include "engine/app/App.h"
#include "engine/device/Device.h"
#include "engine/log/Border.h"
#include "engine/time/Random.h"
#include "framework/files/FileService.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "main/StartOptions.h"
#include "market/advertising/networks/simulated/SimulatedKits.h"

namespace {

// The other games of the family, "harbour" and "lighthouse", are called so.
std::string Title(const std::string& app) { return app == "town" ? "The little town" : "The " + app; }

void Play(const StartOptions& options, std::vector<std::string> arguments) {
  auto device = std::make_unique<Device>(options.app);
  if (!options.data.empty()) device->KeepFoldersIn(options.data);
  device->isDevelopmentBuild = options.isDevelopmentBuild;
  // Gives the device away, so its folders and build kind are set above. From here on it is reached
  // through Device::Get.
  Device::Use(std::move(device));
  if (options.seed) Random::Seed(*options.seed);

  // Declared before app but filled only after the window is open. Locals are destroyed in reverse
  // order of declaration, which is why app goes first and the service after it.
  std::optional<FileService> service;  // ends last: a newer window waits for that
  App app(options.content);
  app.OpenWindow(Title(options.app), !options.isInWindow);
  Guarded("the file service", nullptr, [&] { service.emplace(Device::Get().files); });
  Device::Get().Install(std::move(arguments), CoreAppConnectionHandler::IsCoreApp());
  Backstage::Begin();
  // The simulated networks have to be chosen before the room is opened and the loop runs.
  if (options.hasAds) UseSimulatedKits();
  OpenRoom(options.room);
  app.Run();
}

}  // namespace

int main(int count, char** words) {
  try {
    // The options are built inside the try, so that their exceptions are caught too. The list
    // beside them leaves out the program's name.
    Play(StartOptions(count, words), {words + 1, words + count});
  } catch (const std::exception& error) {
    std::cerr << "town: " << error.what() << '\n';
    return 1;
  }
}
