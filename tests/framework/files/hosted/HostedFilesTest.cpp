/*
 * Drives a web file client against an HTTP server inside the test and checks what it fetches,
 * stores on disk and falls back to. Host and HostAll set the configuration and the files the
 * server offers, while Wait steps the frame loop until a task is over. Restart ends the game and
 * begins another over the same folder and server, so files that are still known without a net come
 * from disk. TakeRequests empties the server's list, so a check sees the requests since the last
 * call. Later tests try the downloader, the wrapper and the directory client as well.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/device/Device.h"
#include "engine/drawing/PictureFile.h"
#include "engine/json/Json.h"
#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "framework/files/hosted/DirectoryFileClient.h"
#include "framework/files/hosted/FileClientExtensions.h"
#include "framework/files/hosted/FileClientWrapper.h"
#include "framework/files/hosted/ScriptableWebFileClient.h"
#include "framework/files/hosted/StreamDownloader.h"
#include "tests/engine/device/HttpServer.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

namespace {

using namespace FileClientExtensions;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

// The slash makes the key a path below the base URL, /files/CrossPromo/icon.png, and gives the
// listing and wrapper tests a prefix to work with.
constexpr char kKey[] = "CrossPromo/icon.png";

class TestDevice : public Device {
 public:
  explicit TestDevice(const TestFolder& folder) { KeepFoldersIn(folder.path); }
  bool IsInternetReachable() const override { return isReachable; }
  bool isReachable = true;
};

struct HostedFilesTest : testing::Test {
  HostedFilesTest() { Start(); }
  // A destructor's body runs before the members go, so the folder and the server still exist while
  // the game is taken down.
  ~HostedFilesTest() override { EndGame(); }

  // The device belongs to Device::Use after the move, and the pointer is kept to flip isReachable.
  // A new device is reachable again, so a test that goes offline has to say so after each Restart.
  void Start() {
    auto made = std::make_unique<TestDevice>(folder);
    device = made.get();
    Device::Use(std::move(made));
    client = MakeAsset<ScriptableWebFileClient>("HostedFiles");
    client->OverrideConfigFileUrl(server.root + "/config");
  }
  // Pointers taken from the client or the device before this call must not be used after it, as
  // both are made anew.
  void Restart() {
    EndGame();
    Start();
  }

  // One file in the hosting configuration, as version `hash`. Without an answer the server stays silent.
  void Host(const std::string& hash, const std::string& answer = {}) {
    server.Set("/config",
               HttpServer::Success(R"({"BaseUrl": ")" + server.root + R"(/files", "FileInfos": [{"Key": ")" +
                                   kKey + R"(", "Hash": ")" + hash + R"("}]})"));
    // Without an answer this path is left as it was, so one set by an earlier call is not taken
    // back.
    if (!answer.empty()) server.Set(std::string("/files/") + kKey, answer);
  }

  // Each letter is a file.
  void HostAll(std::string_view keys) {
    // "ab" becomes two entries with the keys a and b, both of version 1. The base URL is the root
    // here, so a is asked for at /a and not below /files.
    std::string files;
    for (const char key : keys) {
      files += (files.empty() ? "" : ",") + (R"({"Key": ")" + std::string(1, key)) + R"(", "Hash": "1"})";
    }
    server.Set("/config",
               HttpServer::Success(R"({"BaseUrl": ")" + server.root + R"(", "FileInfos": [)" + files + "]}"));
  }

  template <class T>
  static T Wait(Task<T> task) {
    // Tasks move on as frames are stepped, so a plain sleep would not do. The bound of 20'000
    // rounds of 200 microseconds, some 4 seconds of sleep, keeps a stuck task from hanging the
    // test.
    for (int i = 0; i < 20'000 && !task.IsOver(); ++i) {
      FrameLoop::Step();
      usleep(200);
    }
    // A failed task throws here, which the checks for exceptions rely on.
    return task.Result();
  }
  std::string Fetch(const std::string& key = kKey) {
    // An empty path is how the client says that it has no such file, and becomes "none". A failed
    // download comes through as an exception instead.
    const std::string path = Wait(client->GetFileAsync(GetFileParameters(key), {}));
    return path.empty() ? "none" : ReadText(path);
  }

  TestFolder folder;
  HttpServer server;
  TestDevice* device;
  ScriptableWebFileClient* client;
};

TEST_F(HostedFilesTest, ArriveOnceAndStay) {
  // The second fetch is answered without a request, so the list holds one configuration and one
  // file.
  Host("1", HttpServer::Success("old"));
  EXPECT_EQ(Fetch(), "old");
  EXPECT_EQ(Fetch(), "old");
  EXPECT_THAT(server.TakeRequests(), ElementsAre("/config", "/files/CrossPromo/icon.png"));

  // A new client reads the configuration again, but the hash is still 1, so the stored file will
  // do.
  Restart();
  EXPECT_EQ(Fetch(), "old");
  EXPECT_THAT(server.TakeRequests(), ElementsAre("/config"));

  // The hash goes from 1 to 2, which makes the stored file outdated and has it downloaded again.
  Restart();
  Host("2", HttpServer::Success("new"));
  EXPECT_EQ(Fetch(), "new");
  EXPECT_THAT(server.TakeRequests(), ElementsAre("/config", "/files/CrossPromo/icon.png"));

  Restart();
  // Offline, the stored file is served though no configuration was loaded, and a key that was
  // never stored gives an empty path.
  device->isReachable = false;
  EXPECT_EQ(Fetch(), "new");
  EXPECT_EQ(Fetch("CrossPromo/other.png"), "none");
  EXPECT_EQ(client->InitState(), InitializationState::NotInitialized);
  EXPECT_THAT(Wait(client->ListFilesAsync("CrossPromo/", {})), ElementsAre(kKey));
  EXPECT_THAT(server.TakeRequests(), IsEmpty());
}

TEST_F(HostedFilesTest, TwoClientsShareAFolder) {
  Host("1", HttpServer::Success("icon"));
  server.Set("/others", HttpServer::Success(R"({"BaseUrl": ")" + server.root +
                                            R"(", "FileInfos": [{"Key": "text", "Hash": "1"}]})"));
  server.Set("/text", HttpServer::Success("hello"));
  // Two configurations are read in both rounds. The first round downloads two files as well, which
  // makes 4 requests; the second finds them on disk and stays at 2.
  for (const std::size_t downloads : {2, 0}) {
    auto* other = MakeAsset<ScriptableWebFileClient>("OtherFiles");
    other->OverrideConfigFileUrl(server.root + "/others");
    // Both tasks are started before either is waited for, so the two clients are at work on the
    // shared folder together.
    const auto icon = client->GetFileAsync(GetFileParameters(kKey), {});
    const auto text = other->GetFileAsync(GetFileParameters("text"), {});
    EXPECT_EQ(ReadText(Wait(icon)) + ReadText(Wait(text)), "iconhello");
    EXPECT_EQ(server.TakeRequests().size(), 2 + downloads);
    Restart();
  }
}

TEST_F(HostedFilesTest, FailedDownloadsLeaveTheOldFile) {
  Host("1", HttpServer::Success("old"));
  EXPECT_EQ(Fetch(), "old");
  // Error codes, a redirect without a target, 4 bytes where 50 were promised, an empty body and a
  // redirect to a local file: each has to count as a failed download.
  const char* const answers[] = {
      "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\noops",
      "HTTP/1.1 500 Internal Server Error\r\nContent-Length: 4\r\n\r\noops",
      "HTTP/1.1 300 Multiple Choices\r\nContent-Length: 4\r\n\r\noops",
      "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhalf",
      "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n",
      "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n",
  };
  for (const char* answer : answers) {
    Restart();
    Host("2", answer);
    // Online, the client throws rather than pass off version 1 as version 2. The state still tells
    // that there is an old file to update.
    EXPECT_ANY_THROW(Fetch()) << answer;
    EXPECT_EQ(Wait(client->GetFileState(kKey, {})), FileState::RequireUpdate);
    Restart();
    device->isReachable = false;
    EXPECT_EQ(Fetch(), "old") << answer;
  }
  // The hash is 2 as in the failed rounds, so this also shows that a failure does not mark that
  // version as stored.
  Restart();
  Host("2", HttpServer::Success("new"));
  EXPECT_EQ(Fetch(), "new");
}

TEST_F(HostedFilesTest, DamagedConfigurationLeavesTheOldOne) {
  Host("1", HttpServer::Success("old"));
  EXPECT_EQ(Fetch(), "old");
  const std::string twice = R"({"BaseUrl": "x", "FileInfos": [{"Key": "a"}, {"Key": "a"}]})";
  // The JSON at the end is whole, but 1 MiB of spaces stands before it, so length is the reason to
  // refuse this one.
  const std::string endless = std::string(1 << 20, ' ') + R"({"BaseUrl": "x", "FileInfos": []})";
  for (const std::string& answer :
       {HttpServer::Success("no JSON"), HttpServer::Success(twice), HttpServer::Success(endless),
        std::string("HTTP/1.1 500 Broken\r\nContent-Length: 0\r\n\r\n")}) {
    server.Set("/config", answer);
    // With true, the client reads the configuration again although the fetch has already
    // initialized it.
    Wait(client->InitializeAsync(true, {}));
    EXPECT_EQ(client->InitState(), InitializationState::Failed) << answer;
    EXPECT_EQ(Fetch(), "old");
    EXPECT_THAT(Wait(client->ListFilesAsync("", {})), ElementsAre(kKey));
    Restart();
    EXPECT_THAT(Wait(client->ListFilesAsync("", {})), ElementsAre(kKey)) << "as without a net";
  }
  // Mends the configuration alone; the new client has not failed yet, so false is enough.
  Host("1");
  Wait(client->InitializeAsync(false, {}));
  EXPECT_EQ(client->InitState(), InitializationState::Initialized);
}

TEST_F(HostedFilesTest, FourAtATimeAndEachOnce) {
  HostAll("abcde");
  Wait(client->InitializeAsync(false, {}));
  // Drops the request for the configuration, so that the lists below hold files only.
  server.TakeRequests();

  std::vector<Task<std::string>> tasks;
  // The doubled a must share one download: six tasks, but five files.
  for (const char* key : {"a", "a", "b", "c", "d", "e"}) {
    tasks.push_back(client->GetFileAsync(GetFileParameters(key), {}));
  }
  std::vector<std::string> requests;
  // Steps frames for at least 100 ms and gathers the requests, long enough for a fifth download to
  // show up if one were started.
  const auto look = [&] {
    for (int i = 0; i < 100; ++i) {
      FrameLoop::Step();
      usleep(1000);
      for (auto& request : server.TakeRequests()) requests.push_back(request);
    }
  };
  look();
  // The server has no answers yet, so four downloads stay open and e has to wait for a place.
  EXPECT_THAT(requests, UnorderedElementsAre("/a", "/b", "/c", "/d"));
  EXPECT_EQ(Wait(client->GetFileState("a", {})), FileState::Downloading);
  requests.clear();
  // Each body is its own path, such as "/a", hence the size of 2 below. The answers end the open
  // downloads, and /e is the one request still to come.
  for (const char* path : {"/a", "/b", "/c", "/d", "/e"}) server.Set(path, HttpServer::Success(path));
  look();
  EXPECT_THAT(requests, ElementsAre("/e"));
  for (const auto& task : tasks) EXPECT_EQ(ReadText(task.Result()).size(), 2u);
}

TEST_F(HostedFilesTest, StopWhenTheyAreCancelled) {
  // The file gets no answer, so its download stays open until it is cancelled.
  Host("1");
  CancellationSource source;
  const auto task = client->GetFileAsync(GetFileParameters(kKey), source);
  const auto hasBegun = [&] { return client->IsClientCreated() && !server.TakeRequests().empty(); };
  Wait(When(hasBegun));  // with the configuration
  // TakeRequests emptied the list the first time, so this waits for a new request, the one for the
  // file. Cancelling earlier would miss the download.
  Wait(When(hasBegun));
  source.Cancel();
  EXPECT_THROW(Wait(task), OperationCancelled);
  EXPECT_EQ(Wait(client->GetFileState(kKey, {})), FileState::None);
}

TEST_F(HostedFilesTest, TellHowFarTheyAre) {
  struct Bar {
    void Show(std::uint64_t received, std::uint64_t total) {
      shown = std::to_string(received) + "/" + std::to_string(total);
      // A listener that throws must not break the download. The text is set before the throw, so
      // the last report can still be checked.
      throw std::runtime_error("a failure of its own");
    }
    std::string shown;
  } bar;
  server.Set("/film", HttpServer::Success(std::string(100'000, 'x')));
  const auto film = std::make_shared<Stream>(folder / "film", "w+");
  const auto downloader = std::make_shared<StreamDownloader>(film);
  downloader->Progress += {&bar, &Bar::Show};
  Wait(downloader->SendAsync(server.root + "/film"));
  EXPECT_EQ(bar.shown, "100000/100000");
  EXPECT_EQ(downloader->GetProgress(), 1);
  EXPECT_EQ(film->Length(), 100'000);
}

TEST_F(HostedFilesTest, AreWorkedOnBeforeTheyAreHandedOut) {
  Host("1", HttpServer::Success("raw"));
  GetFileParameters parameters(kKey);
  int runs = 0;
  parameters.Preprocess = [&](std::string path, CancellationToken) -> Task<std::string> {
    if (++runs == 1) throw std::runtime_error("burnt");
    const std::string processed = folder / "processed";
    std::ofstream(processed) << ReadText(path) << " and cooked";
    co_return processed;
  };
  // The first run throws and its result is not kept, so the next call runs the step again. The
  // call after that gets the stored result, which leaves runs at 2.
  EXPECT_ANY_THROW(Wait(client->GetFileAsync(parameters, {})));
  for (int i = 0; i < 2; ++i) {
    EXPECT_EQ(ReadText(Wait(client->GetFileAsync(parameters, {}))), "raw and cooked");
  }
  EXPECT_EQ(runs, 2);
  // ProcessFile works on what is stored now, so the text that was cooked once is cooked again. For
  // a key without a file it returns false.
  EXPECT_TRUE(Wait(client->ProcessFile(kKey, parameters.Preprocess, {})));
  EXPECT_EQ(Fetch(), "raw and cooked and cooked");
  EXPECT_FALSE(Wait(client->ProcessFile("other", parameters.Preprocess, {})));

  Host("2", HttpServer::Success("new"));
  Wait(client->InitializeAsync(true, {}));
  // Makes the next run throw like the very first one. Version 2 is downloaded but not processed,
  // so it must not replace version 1.
  runs = 0;
  EXPECT_ANY_THROW(Wait(client->GetFileAsync(parameters, {})));
  Restart();
  device->isReachable = false;
  EXPECT_EQ(Fetch(), "raw and cooked and cooked") << "the old one stays";
}

TEST_F(HostedFilesTest, BecomeRecordsAndPictures) {
  constexpr unsigned char kPicture[] = {
      0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, 0x00, 0x00, 0x00, 0x0D, 0x49, 0x48,
      0x44, 0x52, 0x00, 0x00, 0x00, 0x01, 0x00, 0x00, 0x00, 0x01, 0x08, 0x06, 0x00, 0x00,
      0x00, 0x1F, 0x15, 0xC4, 0x89, 0x00, 0x00, 0x00, 0x0D, 0x49, 0x44, 0x41, 0x54, 0x78,
      0x9C, 0x63, 0x60, 0x60, 0x60, 0xF8, 0x0F, 0x00, 0x01, 0x04, 0x01, 0x00, 0x5F, 0xE5,
      0xC3, 0x4B, 0x00, 0x00, 0x00, 0x00, 0x49, 0x45, 0x4E, 0x44, 0xAE, 0x42, 0x60, 0x82};
  // The bytes contain zeros, at which a plain C string would end, so the length is given too.
  Host("1", HttpServer::Success({reinterpret_cast<const char*>(kPicture), sizeof kPicture}));
  const auto picture = Wait(CreateTextureFromKeyAsync(*client, kKey, false, {}));
  ASSERT_TRUE(picture);
  EXPECT_EQ(picture->width, 1);
  EXPECT_FALSE(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, kKey, {})));

  // A UTF-8 byte order mark stands before the JSON and must not keep it from being read.
  Host("2", HttpServer::Success("\xEF\xBB\xBF{\"BaseUrl\": \"here\"}"));
  Wait(client->InitializeAsync(true, {}));
  for (const bool trySync : {false, true}) {
    EXPECT_EQ(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, kKey, {}, trySync))->BaseUrl, "here");
  }
  EXPECT_EQ(Wait(CreateTextureFromKeyAsync(*client, kKey, false, {})), nullptr);
  EXPECT_FALSE(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, "other", {})));
}

TEST_F(HostedFilesTest, TooLargeOnesAreNoneAndAreNotLogged) {
  // Each file needs a version of its own, or the client would go on serving the stored one.
  const auto host = [&](const char* version, const std::string& file) {
    Host(version, HttpServer::Success(file));
    Wait(client->InitializeAsync(true, {}));
  };
  // 4096 by 512 is 2,097,152 pixels and still loads. One more row makes 2,101,248 and gives no
  // picture.
  host("1", PictureFile::Png(Bitmap(4096, 512)));
  EXPECT_NE(Wait(CreateTextureFromKeyAsync(*client, kKey, false, {})), nullptr);
  host("2", PictureFile::Png(Bitmap(4096, 513)));
  EXPECT_EQ(Wait(CreateTextureFromKeyAsync(*client, kKey, false, {})), nullptr);

  const Heard log(Log::Kind::Warning);
  // Half a MiB of letters. Version 3 holds them twice and is over 1 MiB, version 4 is shorter but
  // breaks off inside a string, and version 5 has text where a list belongs, which costs that
  // field but not the record.
  const std::string letters(1 << 19, 'a');
  host("3", R"({"BaseUrl": "here", "more": ")" + letters + letters + R"("})");
  EXPECT_FALSE(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, kKey, {})));
  host("4", R"({"BaseUrl": ")" + letters);
  EXPECT_FALSE(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, kKey, {})));
  host("5", R"({"BaseUrl": "here", "FileInfos": ")" + letters + R"("})");
  EXPECT_TRUE(Wait(LoadObjectFromJsonAsync<DataHostingConfig>(*client, kKey, {})));
  EXPECT_EQ(log.Lines().size(), 3u);
  // The texts run to half a million letters and more, so a warning must not quote them whole.
  for (const std::string& line : log.Lines()) EXPECT_LT(line.size(), 1000u);
}

TEST_F(HostedFilesTest, WrapperPutsItsPrefixBeforeEachKey) {
  Host("1", HttpServer::Success("icon"));
  FileClientWrapper wrapper(static_cast<IFileClient*>(client), "CrossPromo/");
  const GetFileParameters parameters("icon.png");
  for (int i = 0; i < 2; ++i) EXPECT_EQ(ReadText(Wait(wrapper.GetFileAsync(parameters, {}))), "icon");
  EXPECT_EQ(Wait(wrapper.GetFileState("icon.png", {})), FileState::Ready);
  // The prefix is put before "ic" for the search, but the keys that come back are whole and still
  // carry it.
  EXPECT_THAT(Wait(wrapper.ListFilesAsync("ic", {})), ElementsAre(kKey));
  EXPECT_EQ(wrapper.InitState(), InitializationState::Initialized);
  EXPECT_THROW(FileClientWrapper(nullptr, ""), std::invalid_argument);
}

TEST_F(HostedFilesTest, DirectoryServesOnlyItsOwnFiles) {
  auto* directory = MakeAsset<DirectoryFileClient>();
  Json::Read(R"({"_basePath": ")" + folder / "hosted" + R"("})", *directory);
  std::filesystem::create_directories(folder / "hosted/a/b");
  std::ofstream(folder / "hosted/a/b/c.json") << "{}";
  // The file exists one level above the base folder, so an empty path below means refused and not
  // missing.
  std::ofstream(folder / "secret") << "";
  const auto get = [&](const char* key) { return Wait(directory->GetFileAsync(GetFileParameters(key), {})); };
  EXPECT_EQ(get("a/b/c.json"), folder / "hosted/a/b/c.json");
  EXPECT_EQ(get("../secret"), "");
  // Starts inside the base folder and climbs out of it: up from a to hosted, then up once more.
  EXPECT_EQ(get("a/../../secret"), "");
  EXPECT_FALSE(Wait(directory->ProcessFile("../secret", {}, {})));
  EXPECT_THAT(Wait(directory->ListFilesAsync("a", {})), ElementsAre("a/b/c.json"));
  EXPECT_THAT(Wait(directory->ListFilesAsync("none", {})), IsEmpty());
  EXPECT_THAT(Wait(directory->ListFilesAsync("..", {})), IsEmpty());
}

TEST_F(HostedFilesTest, TheLastUsedOnesStay) {
  HostAll("abcd");
  const auto use = [&](const char* key) { return Wait(client->GetFileAsync(GetFileParameters(key), {})); };
  for (const char* key : {"a", "b", "c", "d"}) {
    server.Set(std::string("/") + key, HttpServer::Success(key));
    // Grows the stored file to 20 MiB behind the client's back, 80 MiB for the four.
    std::filesystem::resize_file(use(key), 20 << 20);
  }
  // Leaves b and c as the ones unused for longest. Two files make 40 MiB, three would make 60, so
  // with a bound of 50 just a and d can stay.
  use("d");
  use("a");
  Restart();
  device->isReachable = false;
  EXPECT_THAT(Wait(client->ListFilesAsync("", {})), ElementsAre("a", "d"));
  std::uintmax_t bytes = 0;
  for (const auto& file :
       std::filesystem::directory_iterator(device->persistentData / "WebFileClient/CacheFilesV2")) {
    bytes += file.file_size();
  }
  EXPECT_LT(bytes, 50u << 20);
}

TEST_F(HostedFilesTest, CacheKeepsWhatItCan) {
  // The first four bytes are turned round, then two pairs, and the rest keeps its order: 0 1 2 3
  // gives 03020100, 4 5 gives 0504, 8 9 gives 0809.
  const FileCacheService::CacheEntry entry{"", "", {0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15}};
  EXPECT_EQ(entry.FileName(), "03020100-0504-0706-0809-0a0b0c0d0e0f");

  Host("1", HttpServer::Success("old"));
  EXPECT_EQ(Fetch(), "old");
  const std::filesystem::path cache = device->persistentData / "WebFileClient/CacheFilesV2";
  const auto files = [&] {
    return std::distance(std::filesystem::directory_iterator(cache), std::filesystem::directory_iterator());
  };
  Wait(client->DeleteCache());
  EXPECT_EQ(files(), 1) << "only the index";
  EXPECT_EQ(Fetch(), "old");

  Restart();
  // Spoils the index before the new client's first fetch. The file must then be downloaded again
  // and a sound index written, which the next restart proves by asking for the configuration
  // alone.
  std::ofstream(cache / "CacheFile.json") << "damaged";
  EXPECT_EQ(Fetch(), "old");
  server.TakeRequests();
  Restart();
  EXPECT_EQ(Fetch(), "old");
  EXPECT_THAT(server.TakeRequests(), ElementsAre("/config"));
  // The index and one file. The copy that the damaged index had named no longer counts and has
  // been removed.
  EXPECT_EQ(files(), 2) << "what no index names is gone";
}

}  // namespace
