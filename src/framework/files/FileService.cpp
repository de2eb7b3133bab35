/*
 * Answers requests of other processes for files below one root folder, and sees to it that one
 * process at a time does so for an app. Construction takes over the app's address, ending an older
 * holder if need be, and then starts a thread that runs Serve. There each request goes through
 * Answer to CarryOut, and what that returns or throws goes back as words, with an open file beside
 * them where one was asked for. Destruction gives a running save some time, removes the address
 * and then stops the thread.
 */
#include "framework/files/FileService.h"

#include <poll.h>
#include <sys/eventfd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <filesystem>

#include "engine/device/Device.h"
#include "engine/time/MainThread.h"
#include "framework/files/Commit.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/NativeLockFile.h"
#include "framework/files/Stream.h"

namespace {

using namespace std::chrono_literals;
using SteadyClock = std::chrono::steady_clock;

constexpr auto kLongestSave = 3s;
constexpr auto kLongestEnd = 15s;  // on a slow machine
constexpr auto kBetweenLooks = 20ms;

// Milliseconds since the epoch, with the rest cut off: 12 s and 345'678'901 ns give 12345.
std::int64_t LastModified(const std::string& path) {
  struct stat status;
  if (stat(path.c_str(), &status) != 0) throw FileNotFoundException("Could not find file " + path);
  return status.st_mtim.tv_sec * 1000 + status.st_mtim.tv_nsec / 1'000'000;
}

// It saves, and the connection ends with it.
void EndOlder(const std::string& address, const std::string& rootPath) {
  auto older = ServiceSocket::Connect(address);
  if (!older) return;
  older->Receive();  // it greets
  const auto answer = older->Send({"End", "", rootPath}) ? older->Receive() : std::nullopt;
  const bool willEnd = answer && answer->words.front().empty();
  const auto last = SteadyClock::now() + kLongestEnd;
  // Looks for the address with a new connection each time. An older one that did not agree to end
  // makes this throw if it is still there; otherwise the Receive below waits for the old
  // connection to close, up to its time limit, before the next look.
  while (ServiceSocket::Connect(address)) {
    if (!willEnd || SteadyClock::now() > last)
      throw IOException("This app runs already and serves its files");
    older->Receive();  // nothing more comes
  }
}

ServiceSocket Listen(const std::string& address, const std::string& rootPath) {
  MakeOwnFolder(Device::Get().runTime);
  // Held until this function returns: ServiceSocket::Listen removes whatever lies at the address,
  // so two starts at once could otherwise take it from each other.
  NativeLockFile turn(address + ".lock", "w+");  // a child taps twice
  FileInterfaceExtensions::WaitAndLock(turn, kLongestEnd);
  EndOlder(address, rootPath);
  return ServiceSocket::Listen(address);
}

}  // namespace

// The thread has to be the last member, because Serve uses the files, the listener and _end at
// once. When Listen throws, no thread has begun.
FileService::FileService(std::string rootPath)
    : _files(std::move(rootPath)),
      _address(AddressOf(Device::Get().app)),
      _listener(Listen(_address, _files.RootPath())),
      _end(eventfd(0, EFD_CLOEXEC)),
      _thread(&FileService::Serve, this) {}

// When somebody logs out all games are told to end, and the one that is played saves in this game's folder.
FileService::~FileService() {
  // The thread goes on serving meanwhile, so a game can still send the requests that complete its
  // save.
  const auto last = SteadyClock::now() + kLongestSave;
  while (IsInUse() && SteadyClock::now() < last) std::this_thread::sleep_for(kBetweenLooks);
  std::error_code isGone;                     // with its disk
  std::filesystem::remove(_address, isGone);  // first, which tells the other games that this is no crash
  // Wakes the poll in Serve, which then returns. The join must come before the members go, since
  // the thread works with them.
  eventfd_write(*_end, 1);
  _thread.join();
}

std::string FileService::AddressOf(const std::string& app) {
  return Device::Get().runTime / (app + ".files");
}

void FileService::Serve() {
  std::vector<ServiceSocket> games;
  for (;;) {
    // Built anew in each round: 0 is the end, 1 the listener, and game i has the entry i + 2.
    std::vector<pollfd> waits{{*_end, POLLIN, 0}, {*_listener, POLLIN, 0}};
    for (const auto& game : games) waits.push_back({*game, POLLIN, 0});
    poll(waits.data(), waits.size(), -1);
    if (waits[0].revents) return;

    // Backwards, so that erasing one game moves none that is still to be looked at, and i + 2
    // stays right. A new game is added after this loop because it has no entry in waits yet. A
    // closed connection also shows in revents; Answer then receives nothing and returns false.
    for (std::size_t i = games.size(); i-- > 0;) {
      if (!waits[i + 2].revents || Answer(games[i])) continue;
      games.erase(games.begin() + std::ptrdiff_t(i));
      // It may have been killed in the middle of a save. Whoever reads next finds it whole.
      Workers::Run([files = _files]() mutable { Commit::FinishInterrupted(files); });
    }
    if (!waits[1].revents) continue;
    if (auto game = _listener.Accept(); game && game->Send({"Connected"})) games.push_back(std::move(*game));
  }
}

// Whoever plays with the save has locked a file in it, and lets go when all is saved.
bool FileService::IsInUse() {
  try {
    for (const auto& path : _files.GetFiles(_files.RootPath(), ".lock", SearchOption::AllDirectories)) {
      // Tries each lock without waiting. A refusal comes as an IOException, and the first one
      // settles the answer.
      _files.CreateLockFile(path)->Lock();
    }
  } catch (const IOException&) {
    return true;
  } catch (const std::exception&) {
    // Nobody saves in a folder that is gone.
  }
  return false;
}

bool FileService::Answer(ServiceSocket& game) {
  const auto request = game.Receive();
  if (!request) return false;
  std::unique_ptr<Stream> file;
  std::vector<std::string> answer{""};
  try {
    // The empty first word stands for success and the results follow it, as in {"", "yes"} for
    // Exists. An exception replaces the whole answer by its text, and the connection stays.
    std::ranges::move(CarryOut(request->words, file), std::back_inserter(answer));
  } catch (const std::exception& exception) {
    answer = {exception.what()};
  }
  return game.Send(answer, file ? file->FileDescriptor() : -1);
}

std::vector<std::string> FileService::CarryOut(const std::vector<std::string>& request,
                                               std::unique_ptr<Stream>& file) {
  const std::string root = _files.RootPath();
  const auto local = [&](const std::string& path) {
    // Paths in a request are relative to the root, and each one that is handed to _files has to
    // pass here first. A word that is not there makes at() throw, which Answer reports like any
    // other error.
    if (!FileInterfaceExtensions::PathBelow(root, root + path)) throw IOException("Using bad path");
    return root + path;
  };
  const std::string& operation = request.at(0);
  const std::string path = local(request.at(1));

  if (operation == "CreateFile") {
    file = _files.CreateFile(path);
  } else if (operation == "OpenFile") {
    file = _files.OpenFile(path);
  } else if (operation == "Exists") {
    return {_files.FileExists(path) || _files.DirectoryExists(path) ? "yes" : "no"};
  } else if (operation == "Delete") {
    _files.DeleteDirectory(path);
  } else if (operation == "CreateDirectory") {
    _files.CreateDirectory(path);
  } else if (operation == "ReplaceFile") {
    _files.ReplaceFile(path, local(request.at(2)));
  } else if (operation == "End") {
    // Compares the folders themselves and not their names, so another spelling of the same folder
    // is accepted.
    if (!std::filesystem::equivalent(root, request.at(2))) throw IOException("It has other files");
    kill(getpid(), SIGTERM);
  } else if (operation == "GetLastModified") {
    return {std::to_string(LastModified(path))};
  } else if (operation == "ListFiles" || operation == "ListDirectories") {
    const auto list = operation == "ListFiles" ? &IFileInterface::GetFiles : &IFileInterface::GetDirectories;
    const auto depth = request.at(3) == "yes" ? SearchOption::AllDirectories : SearchOption::TopDirectoryOnly;
    auto found = (static_cast<IFileInterface&>(_files).*list)(path, request.at(2), depth);
    // Back to the form that requests use: with the root /a/b, the entry /a/b/c/d becomes /c/d.
    for (auto& entry : found) entry.erase(0, root.size());
    return found;
  } else {
    throw IOException("Unknown operation " + operation);
  }
  return {};
}
