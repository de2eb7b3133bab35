#pragma once

#include <chrono>
#include <limits>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"
#include "framework/files/AndroidCoreAppFileInterface.h"

// Brings this game to the files of another game of the family, which must be running. The connection tells
// when it is lost, and connects again when the other game is back.
class FileInterfaceConnection {
 public:
  enum class ConnectionState { None, Connected, NotConnected };

  explicit FileInterfaceConnection(std::string packageName);
  ~FileInterfaceConnection();
  FileInterfaceConnection(const FileInterfaceConnection&) = delete;
  FileInterfaceConnection& operator=(const FileInterfaceConnection&) = delete;

  // Waits up to 20 seconds for an answer. There is a connection too when the other game refused.
  static bool TryCreate(const std::string& packageName, std::shared_ptr<FileInterfaceConnection>& connection);
  // The same without standing still; none when it does not connect.
  static Task<std::shared_ptr<FileInterfaceConnection>> TryCreateAsync(std::string packageName,
                                                                       CancellationToken token);

  // All other apps that run now.
  static std::vector<std::shared_ptr<FileInterfaceConnection>> GetOthers();
  static std::vector<std::string> GetOthersNames();

  // Raised on the main thread between two frames.
  Event<AndroidCoreAppFileInterface*> OnConnected;
  Event<> OnDisconnected, OnDied, OnNullBinding;

  const std::string PackageName;
  ConnectionState State = ConnectionState::None;
  std::shared_ptr<AndroidCoreAppFileInterface> FileInterface;  // while connected

  void Dispose();

 private:
  friend class ConnectionWatch;

  void Update(std::chrono::milliseconds longest);
  void Lost(const Event<>& event);

  std::shared_ptr<FileServiceConnection> _service;
  double _nextTry = std::numeric_limits<double>::infinity();  // real seconds
};
