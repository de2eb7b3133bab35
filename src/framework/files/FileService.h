#pragma once

#include <string>
#include <thread>

#include "framework/files/ServiceSocket.h"
#include "framework/files/SimpleFileInterface.h"

// Lets the other games of the family on this desktop work in this game's folder, as long as it lives. They
// find it by the app's name in the folder for sockets, see FileServiceConnection.
//
// A game runs once: two windows would write over what the other one has earned. So the service of a newer one
// asks the older one to end, as the system does with SIGTERM. No service ends in the middle of a save.
class FileService {
 public:
  explicit FileService(std::string rootPath);  // fails when this app runs already with other files
  ~FileService();

  // Where the service of an app listens.
  static std::string AddressOf(const std::string& app);

 private:
  void Serve();
  bool IsInUse();
  bool Answer(ServiceSocket& game);
  std::vector<std::string> CarryOut(const std::vector<std::string>& request, std::unique_ptr<Stream>& file);

  SimpleFileInterface _files;
  std::string _address;
  ServiceSocket _listener;
  Descriptor _end;
  std::thread _thread;
};
