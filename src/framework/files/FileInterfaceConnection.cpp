/*
 * Connects to the file services of other games and keeps the connections up to date. Connections
 * register themselves with one watch, which calls Update on them once a frame; Update asks the
 * service for news, sets State and FileInterface and raises the matching event. A loss goes
 * through Lost, which drops the service and plans a new try. TryCreate blocks inside a single
 * Update, whereas TryCreateAsync leaves the work to the watch and only looks at State.
 */
#include "framework/files/FileInterfaceConnection.h"

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/maths/Lists.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

constexpr std::chrono::milliseconds kLongestWait(20'000);
constexpr double kBetweenTries = 1;  // seconds

}  // namespace

// Looks after all connections once a frame.
class ConnectionWatch {
 public:
  ConnectionWatch();

  void Update() {
    // Their events may end any of them.
    for (FileInterfaceConnection* connection : std::vector(connections)) {
      // The loop runs over a copy, so a connection destroyed by an earlier event is still in it.
      // The lookup in the live list keeps its pointer from being used.
      if (Contains(connections, connection)) connection->Update({});
    }
  }

  std::vector<FileInterfaceConnection*> connections;
};

// Made on first use, which also registers the call once a frame.
static PerGame<ConnectionWatch> watch;

ConnectionWatch::ConnectionWatch() {
  FrameLoop::Add(Phase::Posted, [] { watch->Update(); });
}

FileInterfaceConnection::FileInterfaceConnection(std::string packageName)
    : PackageName(std::move(packageName)) {
  watch->connections.push_back(this);
}

FileInterfaceConnection::~FileInterfaceConnection() {
  Dispose();
  // Asks whether the watch exists, so that a connection destroyed late does not make a new one
  // just to leave it.
  if (watch.IfMade()) std::erase(watch->connections, this);
}

bool FileInterfaceConnection::TryCreate(const std::string& packageName,
                                        std::shared_ptr<FileInterfaceConnection>& connection) {
  connection = std::make_shared<FileInterfaceConnection>(packageName);
  connection->_service = FileServiceConnection::GetBound(packageName);
  if (connection->_service) {
    connection->Update(kLongestWait);
    // A refusal is an answer too: the result is false, but the connection stays set and keeps
    // trying. It is reset to nullptr only without a bound service or when the wait runs out.
    if (connection->State != ConnectionState::None) return connection->State == ConnectionState::Connected;
    Log::Error("Waited for connection for " + std::to_string(kLongestWait.count()) +
               " ms but did not connect!");
  }
  connection = nullptr;
  return false;
}

Task<std::shared_ptr<FileInterfaceConnection>> FileInterfaceConnection::TryCreateAsync(
    std::string packageName, CancellationToken token) {
  token.ThrowIfCancelled();
  const auto connection = std::make_shared<FileInterfaceConnection>(packageName);
  connection->_service = FileServiceConnection::GetBound(packageName);
  if (!connection->_service) co_return nullptr;

  // It looks for the answer itself once a frame.
  const double end = Time::RealNow() + std::chrono::duration<double>(kLongestWait).count();
  // Ends on an answer of either kind, on cancellation, or 20 seconds after the start.
  const auto isOver = [connection, token, end] {
    return connection->State != ConnectionState::None || token.IsCancelled() || Time::RealNow() > end;
  };
  co_await When(isOver);
  // Checked again, since a cancellation may arrive together with the connection. A refused
  // connection gives nullptr here, unlike in TryCreate.
  const bool isWanted = connection->State == ConnectionState::Connected && !token.IsCancelled();
  co_return isWanted ? connection : nullptr;
}

std::vector<std::shared_ptr<FileInterfaceConnection>> FileInterfaceConnection::GetOthers() {
  std::vector<std::shared_ptr<FileInterfaceConnection>> others;
  for (const auto& name : GetOthersNames()) {
    if (name == Device::Get().app) continue;
    std::shared_ptr<FileInterfaceConnection> other;
    if (TryCreate(name, other)) {
      others.push_back(std::move(other));
    } else {
      Log::Error("Failed to connect to:" + name);
    }
  }
  return others;
}

std::vector<std::string> FileInterfaceConnection::GetOthersNames() {
  return FileServiceConnection::GetOthers();
}

void FileInterfaceConnection::Dispose() {
  if (FileInterface) FileInterface->Dispose();
  FileInterface = nullptr;
  _service = nullptr;
  // Infinity switches off the tries in Update, so a connection that its owner disposes stays down.
  _nextTry = std::numeric_limits<double>::infinity();
}

void FileInterfaceConnection::Update(std::chrono::milliseconds longest) {
  if (!_service && Time::RealNow() >= _nextTry) {
    // Set before the attempt, so a failed one is repeated a second later and not in the next
    // frame. After a loss at 10.0 the tries come at about 11.0, 12.0 and so on.
    _nextTry = Time::RealNow() + kBetweenTries;
    _service = FileServiceConnection::GetBound(PackageName);
  }
  if (!_service) return;

  using News = FileServiceConnection::News;
  switch (_service->Wait(longest)) {
    case News::None:
      return;
    case News::Connected:
      State = ConnectionState::Connected;
      FileInterface = std::make_shared<AndroidCoreAppFileInterface>(PackageName, _service);
      // Raised last, when State and FileInterface already show the connection to the listeners.
      return OnConnected(FileInterface.get());
    case News::NullBinding:
      return Lost(OnNullBinding);
    case News::Died:
      return Lost(OnDied);
    case News::Disconnected:
      return Lost(OnDisconnected);
  }
}

void FileInterfaceConnection::Lost(const Event<>& event) {
  // Has to come first, since it sets _nextTry to infinity, which the line below replaces with a
  // real time. It also disposes the interface, so whoever still holds it gets exceptions from then
  // on.
  Dispose();
  State = ConnectionState::NotConnected;
  _nextTry = Time::RealNow() + kBetweenTries;
  event();
}
