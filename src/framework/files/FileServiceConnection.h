#pragma once

#include <chrono>
#include <memory>
#include <mutex>

#include "framework/files/ServiceSocket.h"

// This game's end of the wire to the file service of another one.
class FileServiceConnection {
 public:
  enum class News { None, Connected, NullBinding, Died, Disconnected };

  // None when that app does not run.
  static std::shared_ptr<FileServiceConnection> GetBound(const std::string& packageName);
  // The apps that host the service now, perhaps this one among them.
  static std::vector<std::string> GetOthers();

  // What has become of the connection since the last call. Waits for it if need be.
  News Wait(std::chrono::milliseconds longest);

  // A request is the operation, the path and what else it needs; see FileService. The first word of the
  // answer is an error text or empty. None when the service is gone, which Wait tells from then on.
  std::optional<ServiceSocket::Message> Call(const std::vector<std::string>& request);

 private:
  FileServiceConnection(std::string address, ServiceSocket socket);

  std::string _address;
  ServiceSocket _socket;
  bool _isConnected = false;
  std::mutex _calling;
};
