/*
 * Checks a service through which games work in the folder of another one, the hub. StartHub forks
 * the hub and returns once its service stands; the test process plays the game and gets at the
 * hub's files through Connect. Use decides which app a process is, and both keep their folders
 * below the same temporary one, which is how they find each other. Tests then kill, stop or end
 * the hub, or replace it by something that misbehaves, and watch what the game notices.
 */
#include <gmock/gmock.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <thread>

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"
#include "framework/files/FileInterfaceConnection.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/FileInterfaceSandbox.h"
#include "framework/files/FileService.h"
#include "tests/engine/device/TestFolder.h"

namespace {

using namespace FileInterfaceExtensions;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::ThrowsMessage;

// Two games on one desktop: this one, and the hub in a process of its own.
struct FileServiceTest : testing::Test {
  FileServiceTest() { Use("game"); }
  ~FileServiceTest() override {
    // Also reaches a hub that a test has stopped, since SIGKILL works on stopped processes too.
    EndHub(SIGKILL);
    GameState::End();
  }

  void Use(const std::string& app) {
    auto device = std::make_unique<Device>(app);
    device->KeepFoldersIn(folder.path);
    device->files = folder / (app + "_files");
    device->runTime = folder / std::string(150, 'x');  // longer than the address of a socket
    Device::Use(std::move(device));
  }

  // SIGTERM lets the hub end as usual, SIGKILL kills it.
  void StartHub() {
    int ready[2];
    ASSERT_EQ(pipe(ready), 0);
    hub = fork();
    if (hub == 0) {
      sigset_t end;
      sigemptyset(&end);
      sigaddset(&end, SIGTERM);
      // Done before the service exists, because its threads inherit the mask. A SIGTERM then waits
      // for sigwait instead of ending the process at once.
      sigprocmask(SIG_BLOCK, &end, nullptr);
      Use("hub");
      {
        // Lives in a block of its own so that it is destroyed before _exit, which runs no
        // destructors.
        FileService service(Device::Get().files);
        std::ignore = write(ready[1], "", 1);
        int signal;
        sigwait(&end, &signal);
      }
      _exit(0);
    }
    char signal;
    // Blocks until the hub has its service, so a test can connect right away.
    ASSERT_EQ(read(ready[0], &signal, 1), 1);
    close(ready[0]);
    close(ready[1]);
  }
  void EndHub(int signal) {
    if (!hub) return;
    kill(hub, signal);
    waitpid(hub, nullptr, 0);
    // Keeps the destructor from sending a signal to a process number that is no longer ours.
    hub = 0;
  }

  std::shared_ptr<AndroidCoreAppFileInterface> Connect() {
    EXPECT_TRUE(FileInterfaceConnection::TryCreate("hub", connection));
    // The caller shares ownership, so it can still hold the old interface after the connection has
    // dropped it.
    return connection->FileInterface;
  }

  TestFolder folder;
  std::shared_ptr<FileInterfaceConnection> connection;
  pid_t hub = 0;
};

TEST_F(FileServiceTest, WorksInTheHubsFolder) {
  StartHub();
  const auto files = Connect();
  files->CreateDirectory("Root/Rooms/old");
  WriteAllText(*files, "Root/Rooms/a.room", "a child's things");
  WriteAllText(*files, "Root/Rooms/b.room", "b");
  EXPECT_EQ(ReadAllText(*files, "Root/Rooms/a.room"), "a child's things");
  EXPECT_THAT(files->GetFiles("Root/Rooms"), ElementsAre("Root/Rooms/a.room", "Root/Rooms/b.room"));
  EXPECT_THAT(files->GetDirectories("Root", {}, SearchOption::AllDirectories),
              ElementsAre("Root/Rooms", "Root/Rooms/old"));
  EXPECT_GE(files->LastModified("Root/Rooms/b.room"), files->LastModified("Root/Rooms/a.room"));

  // Looks at the same folder on disk without the service: "Root" stands for hub_files.
  SimpleFileInterface hubs(folder / "hub_files");
  EXPECT_EQ(ReadAllText(hubs, folder / "hub_files/Rooms/b.room"), "b");
  // Creating a file that exists empties it.
  files->CreateFile("Root/Rooms/b.room");
  EXPECT_EQ(ReadAllText(hubs, folder / "hub_files/Rooms/b.room"), "");
  files->DeleteFile("Root/Rooms/b.room");
  EXPECT_FALSE(files->FileExists("Root/Rooms/b.room"));

  const auto mine = files->CreateLockFile("Root/lock");
  // One lock is taken through the service and one directly on disk; they have to shut each other
  // out both ways.
  const auto theirs = hubs.CreateLockFile(folder / "hub_files/lock");
  theirs->Lock();
  EXPECT_THAT([&] { mine->Lock(); }, ThrowsMessage<IOException>("Cannot lock file"));
  theirs->Unlock();
  mine->Lock();
  EXPECT_THAT([&] { theirs->Lock(); }, ThrowsMessage<IOException>("Cannot lock file"));
  mine->Dispose();
  theirs->Lock();
}

TEST_F(FileServiceTest, ANewerWindowOfAGameTakesOverWhenAllIsSaved) {
  StartHub();
  // From here on this process is a second window of the same game.
  Use("hub");
  EXPECT_THAT([&] { FileService(folder / "other files"); },
              ThrowsMessage<IOException>(HasSubstr("runs already")));
  // Zero means that the child still runs: a window with another folder is turned away and the
  // first one stays.
  EXPECT_EQ(waitpid(hub, nullptr, WNOHANG), 0) << "it has another save";

  SimpleFileInterface files(folder / "hub_files");
  std::jthread player([lock = files.CreateLockFile(folder / "hub_files/player.lock")]() mutable {
    lock->Lock();
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    lock->Dispose();
  });
  // Gives the player time to take the lock, which is then held for about 200 ms more. The new
  // service has to wait for that; 150 ms leaves room for slow timing.
  usleep(100'000);
  const auto start = std::chrono::steady_clock::now();
  const FileService service(folder / "hub_files");
  EXPECT_GT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(150));
  int status = -1;
  // A status of 0 means a plain exit with code 0, not death by a signal. The exchange tells the
  // fixture that there is no hub left to end.
  EXPECT_EQ(waitpid(std::exchange(hub, 0), &status, 0) > 0 ? status : -1, 0) << "it ended by itself";
  EXPECT_THAT(FileServiceConnection::GetOthers(), ElementsAre("hub"));
}

// The system tells both to end at the same time.
TEST_F(FileServiceTest, AHubThatEndsWaitsForWhoeverPlaysInItsFolder) {
  StartHub();
  const auto files = Connect();
  const auto lock = files->CreateLockFile("Root/player.lock");
  lock->Lock();
  kill(hub, SIGTERM);
  usleep(200'000);  // until the room has come to rest
  // The hub has been told to end but still serves, because the player lock is held.
  WriteAllText(*files, "Root/a.room", "a child's things");
  lock->Dispose();
  // Measured from the release of the lock, after which the hub should not linger.
  const auto start = std::chrono::steady_clock::now();
  waitpid(std::exchange(hub, 0), nullptr, 0);
  EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(1));
}

TEST_F(FileServiceTest, ServesOnlyWhatIsBelowTheHubsRoot) {
  StartHub();
  SimpleFileInterface outside(folder.path);
  // Lies right beside hub_files, so a path that climbs out would find a real file and not merely
  // fail for want of one.
  WriteAllText(outside, folder / "secret", "");
  const auto files = Connect();
  EXPECT_THROW(files->OpenFile("Root/none"), AndroidNativeIOException);
  EXPECT_THAT([&] { files->OpenFile(""); }, ThrowsMessage<std::invalid_argument>("path is empty"));
  // "Rooted" only begins like the root, and "root/a" differs in case.
  for (const std::string path : {"Root/../secret", "Rooted", "root/a", "Other/a"}) {
    EXPECT_THAT([&] { files->OpenFile(path); },
                ThrowsMessage<std::invalid_argument>(path + " does not start with root"));
  }
  // Others may ask without asking this class.
  const auto service = FileServiceConnection::GetBound("hub");
  service->Wait(std::chrono::seconds(1));
  // These go straight to the service, so it has to refuse them itself. The second one goes down
  // one folder and up two.
  for (const char* path : {"/../secret", "/Rooms/../../secret", "/..", "secret"}) {
    EXPECT_EQ(service->Call({"OpenFile", path})->words.front(), "Using bad path");
  }
  // A request without its path is answered with an error as well, and the next line shows that the
  // service goes on.
  EXPECT_FALSE(service->Call({"OpenFile"})->words.front().empty());
  EXPECT_TRUE(files->DirectoryExists("Root"));
}

TEST_F(FileServiceTest, TellsWhenTheHubGoesAndComesBack) {
  struct Listener {
    void OnConnected(AndroidCoreAppFileInterface*) { heard += "connected "; }
    void OnDied() { heard += "died "; }
    void OnDisconnected() { heard += "disconnected "; }
    std::string heard;
  } listener;
  const auto hears = [&](const std::string& expected) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(2);
    while (listener.heard != expected && std::chrono::steady_clock::now() < end) FrameLoop::Step();
    // Compares all that was heard, so an additional event before the expected one fails too.
    // Clearing it lets the next step start from nothing.
    EXPECT_EQ(listener.heard, expected);
    listener.heard.clear();
  };
  StartHub();
  const auto files = Connect();
  connection->OnConnected += {&listener, &Listener::OnConnected};
  connection->OnDied += {&listener, &Listener::OnDied};
  connection->OnDisconnected += {&listener, &Listener::OnDisconnected};
  // Opened while the hub lives, to be written to after its death.
  const auto open = files->CreateFile("Root/a");

  EndHub(SIGKILL);
  hears("died ");
  EXPECT_EQ(connection->State, FileInterfaceConnection::ConnectionState::NotConnected);
  EXPECT_EQ(connection->FileInterface, nullptr);
  EXPECT_THAT([&] { files->FileExists("Root/a"); }, ThrowsMessage<std::logic_error>("Object was disposed"));
  // A file that is already open does not need the hub any more.
  open->Write(std::vector<std::uint8_t>{1});

  StartHub();
  hears("connected ");
  // The connection comes back by itself, but with a new interface; the old one stays disposed.
  EXPECT_TRUE(connection->FileInterface->FileExists("Root/a"));
  // A hub that ends in order is heard as disconnected, one that was killed as died.
  EndHub(SIGTERM);
  hears("disconnected ");
}

// It has begun to ask for something, and sits in the background from then on.
TEST_F(FileServiceTest, AGameThatStandsStillHoldsNobodyUp) {
  StartHub();
  const auto files = Connect();
  const auto other = ServiceSocket::Connect(FileService::AddressOf("hub"));
  ASSERT_TRUE(other);
  // The start of a request and no more. The socket stays open, so the service cannot take this for
  // a game that left.
  ASSERT_EQ(write(**other, "\x05\0", 2), 2);
  const auto before = std::chrono::steady_clock::now();
  EXPECT_TRUE(files->DirectoryExists("Root"));
  EXPECT_LT(std::chrono::steady_clock::now() - before, std::chrono::seconds(4));
}

TEST_F(FileServiceTest, ASignalIsNoLostHub) {
  StartHub();
  const auto files = Connect();
  struct sigaction action {};
  // Does nothing but has to be there, since SIGALRM ends a process by default. Without SA_RESTART,
  // many blocking calls return early with EINTR, and with a signal every 50 microseconds the 2000
  // requests meet plenty of them.
  action.sa_handler = [](int) {};
  sigaction(SIGALRM, &action, nullptr);
  const itimerval often{{0, 50}, {0, 50}};
  setitimer(ITIMER_REAL, &often, nullptr);
  for (int i = 0; i < 2000; ++i) ASSERT_TRUE(files->DirectoryExists("Root"));
  // A timer of zero switches the alarm off.
  setitimer(ITIMER_REAL, std::array<itimerval, 1>{}.data(), nullptr);
}

// Or the game would go on without ever saving again.
TEST_F(FileServiceTest, LeavesAHubThatAnswersNonsense) {
  std::filesystem::create_directories(Device::Get().runTime);
  // Listen runs while the lambda is made, in this thread, so the address exists before Connect
  // looks for it.
  std::thread nonsense([listener = ServiceSocket::Listen(FileService::AddressOf("hub"))]() mutable {
    auto game = listener.Accept();
    game->Send({"Connected"});
    game->Receive();
    // An empty answer to the first request. The Receive after it keeps the socket open, so the
    // game has to leave because of the answer and not because the line is dead.
    game->Send({});
    game->Receive();
  });
  const auto files = Connect();
  EXPECT_THAT([&] { files->FileExists("Root/a"); }, ThrowsMessage<std::logic_error>("Object was disposed"));
  FrameLoop::Step();
  EXPECT_EQ(connection->State, FileInterfaceConnection::ConnectionState::NotConnected);
  nonsense.join();
}

TEST_F(FileServiceTest, ConnectsWithoutStandingStill) {
  const auto connect = [](CancellationToken token) {
    const auto task = FileInterfaceConnection::TryCreateAsync("hub", token);
    // Frames go on while the task runs, and the bound turns a task that hangs into a failure
    // instead of an endless test.
    for (int i = 0; i < 1000 && !task.IsOver(); ++i) {
      FrameLoop::Step();
      usleep(1000);
    }
    return task.Result();
  };
  EXPECT_EQ(connect({}), nullptr);
  StartHub();
  EXPECT_TRUE(connect({})->FileInterface->DirectoryExists("Root"));

  // A stopped process still has its listening socket, so connecting can succeed while no answer
  // comes. Only the cancellation ends the wait, and the result is null.
  kill(hub, SIGSTOP);
  waitpid(hub, nullptr, WUNTRACED);  // until all its threads stand still
  CancellationSource source;
  source.CancelAfter(0.1f);
  EXPECT_EQ(connect(source), nullptr);
}

TEST_F(FileServiceTest, FindsTheGamesThatRun) {
  EXPECT_FALSE(FileInterfaceConnection::TryCreate("hub", connection));
  EXPECT_EQ(connection, nullptr);
  StartHub();
  // A killed hub cannot clean up after itself, and what it leaves must not count as a running
  // game.
  EndHub(SIGKILL);
  EXPECT_THAT(FileInterfaceConnection::GetOthersNames(), IsEmpty());

  StartHub();  // before this process has threads, which a fork cuts off
  const FileService own(Device::Get().files);
  EXPECT_THAT(FileInterfaceConnection::GetOthersNames(), testing::UnorderedElementsAre("game", "hub"));
  // The names above include this game, the connections leave it out.
  const auto others = FileInterfaceConnection::GetOthers();
  ASSERT_EQ(others.size(), 1u);
  EXPECT_EQ(others[0]->PackageName, "hub");
  EXPECT_FALSE(others[0]->FileInterface->IsLocal());

  EndHub(SIGKILL);
  EXPECT_THAT(FileInterfaceConnection::GetOthers(), IsEmpty());
}

// The hub finishes what a game that was killed had begun.
TEST_F(FileServiceTest, KilledGamesLeaveWholeSaves) {
  constexpr int kRuns = 40;
  constexpr int kFiles = 8;
  StartHub();
  const auto files = Connect();
  files->CreateDirectory("Root/Rooms");
  for (int i = 0; i < kFiles; ++i) WriteAllText(*files, "Root/Rooms/" + std::to_string(i), "");
  for (int run = 0; run < kRuns; ++run) {
    const pid_t game = fork();
    if (game == 0) {
      Use("other");
      const auto own = Connect();
      // Each save fills all eight files with one letter and the next save uses the other, so a
      // half save shows as a mixture. The loop has no end; only the kill stops this child.
      for (char content = 'a';; content = content == 'a' ? 'b' : 'a') {
        FileInterfaceSandbox sandbox(own);
        sandbox.CreateDirectories();
        for (int i = 0; i < kFiles; ++i) {
          WriteAllText(sandbox, "Root/Rooms/" + std::to_string(i), std::string(20'000, content));
        }
        sandbox.Finish();
      }
    }
    // The delay grows from 20 ms to 39.5 ms over the 40 runs, so that the kill strikes at
    // different points of a save.
    usleep(20'000 + 500 * run);
    kill(game, SIGKILL);
    waitpid(game, nullptr, 0);
    // While this folder exists the hub is still finishing a save; the wait ends after about two
    // seconds at the latest.
    for (int i = 0; i < 2000 && files->DirectoryExists("Root/commit~"); ++i) usleep(1000);
    const std::string first = ReadAllText(*files, "Root/Rooms/0");
    for (int i = 1; i < kFiles; ++i) EXPECT_EQ(ReadAllText(*files, "Root/Rooms/" + std::to_string(i)), first);
  }
}

}  // namespace
