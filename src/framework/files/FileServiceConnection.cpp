/*
 * Connects to the file service of another app and exchanges one request and one answer at a time
 * with it. GetBound only opens the socket; Wait has to take the service's greeting before the
 * first Call, which would otherwise read it as its answer. From then on Wait watches for the end
 * of the connection.
 */
#include "framework/files/FileServiceConnection.h"

#include <poll.h>

#include <filesystem>

#include "engine/device/Device.h"
#include "framework/files/FileService.h"

FileServiceConnection::FileServiceConnection(std::string address, ServiceSocket socket)
    : _address(std::move(address)), _socket(std::move(socket)) {}

std::shared_ptr<FileServiceConnection> FileServiceConnection::GetBound(const std::string& packageName) {
  const std::string address = FileService::AddressOf(packageName);
  auto socket = ServiceSocket::Connect(address);
  if (!socket) return nullptr;
  return std::shared_ptr<FileServiceConnection>(new FileServiceConnection(address, std::move(*socket)));
}

std::vector<std::string> FileServiceConnection::GetOthers() {
  std::vector<std::string> apps;
  std::error_code none;
  for (const auto& entry : std::filesystem::directory_iterator(Device::Get().runTime, none)) {
    // Keeps only names that AddressOf would make: a.files gives a and matches, while a.files.lock
    // gives a.files, whose address would be a.files.files.
    const std::string app = entry.path().stem();
    // A game that was killed leaves its address behind.
    if (entry.path() == FileService::AddressOf(app) && ServiceSocket::Connect(entry.path())) {
      apps.push_back(app);
    }
  }
  return apps;
}

FileServiceConnection::News FileServiceConnection::Wait(std::chrono::milliseconds longest) {
  // The service speaks first, and later only when it is asked.
  pollfd wait{*_socket, static_cast<short>(_isConnected ? POLLRDHUP : POLLIN | POLLRDHUP), 0};
  // Running out of time and being interrupted by a signal both count as no news.
  if (poll(&wait, 1, int(longest.count())) <= 0) return News::None;
  // A service that ends in order removes its address before it closes its connections, so an
  // address that is still there means a crash.
  if (_isConnected) return std::filesystem::exists(_address) ? News::Died : News::Disconnected;
  _isConnected = _socket.Receive().has_value();
  return _isConnected ? News::Connected : News::NullBinding;
}

std::optional<ServiceSocket::Message> FileServiceConnection::Call(const std::vector<std::string>& request) {
  // Keeps a request and its answer together when several threads call.
  std::lock_guard lock(_calling);
  std::optional<ServiceSocket::Message> answer;
  if (_socket.Send(request)) answer = _socket.Receive();
  if (!answer) _socket.End();  // or an answer that comes late would be taken for that to the next request
  return answer;
}
