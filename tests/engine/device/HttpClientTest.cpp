/*
 * Fetches from a server on this machine and checks what reaches the callbacks: the length, the
 * body piece by piece, and one final answer with status and error. The transfer runs on a worker,
 * while the final answer waits for the next frame on the main thread. So the tests wait for the
 * workers, then step one frame, and only then look at the answer.
 */
#include "engine/device/HttpClient.h"

#include <gmock/gmock.h>

#include <chrono>
#include <optional>
#include <stdexcept>
#include <thread>

#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"
#include "tests/engine/device/HttpServer.h"

using testing::HasSubstr;

namespace {

class HttpClientTest : public testing::Test {
 protected:
  void TearDown() override { GameState::End(); }

  HttpClient::Answer Fetch(const std::string& address) {
    // A test fetches several times, and a failed transfer must not be judged by the body or length
    // of the one before.
    body.clear();
    length.reset();
    std::optional<HttpClient::Answer> answer;
    HttpClient::Get({address, [this](std::uint64_t bytes) { length = bytes; },
                     [this](std::string_view data) {
                       body += data;
                       return true;
                     },
                     [&](const HttpClient::Answer& given) { answer = given; }});
    Workers::WaitUntilIdle();
    // The workers are done, but no frame has passed, so an answer at this point would have come
    // from a worker.
    EXPECT_FALSE(answer) << "answered off the main thread";
    FrameLoop::Step();
    return answer.value();
  }

  HttpServer server{{
      {"/hello", "HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello"},
      {"/endless", "HTTP/1.1 200 OK\r\n\r\nuntil the end"},
      {"/short", "HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhello"},
      {"/missing", "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\noops"},
      {"/moved", "HTTP/1.1 302 Found\r\nLocation: /hello\r\nContent-Length: 3\r\n\r\nbye"},
      {"/local", "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n"},
      {"/circle", "HTTP/1.1 302 Found\r\nLocation: /circle\r\nContent-Length: 0\r\n\r\n"},
  }};
  std::string body;
  std::optional<std::uint64_t> length;
};

TEST_F(HttpClientTest, HandsOverTheBodyAndTellsWhatFailed) {
  // "/short" promises 50 bytes and sends 5, so 45 are missing, yet those 5 are handed over. The
  // bodies of a 404 or a redirect are not, and their lengths are not reported either. A redirect
  // to a file is not followed.
  const struct {
    const char* path;
    int status;
    const char *body, *error;
    std::optional<std::uint64_t> length;
  } cases[] = {{"/hello", 200, "hello", "", 5},          {"/endless", 200, "until the end", "", {}},
               {"/short", 200, "hello", "45 bytes", 50}, {"/missing", 404, "", "404", {}},
               {"/moved", 200, "hello", "", 5},          {"/local", 302, "", "file", {}},
               {"/circle", 302, "", "redirects", {}}};
  for (const auto& expected : cases) {
    const HttpClient::Answer answer = Fetch(server.root + expected.path);
    EXPECT_EQ(answer.status, expected.status) << expected.path;
    EXPECT_EQ(body, expected.body) << expected.path;
    EXPECT_EQ(length, expected.length) << expected.path;
    EXPECT_EQ(answer.error.empty(), !*expected.error) << expected.path << ": " << answer.error;
    EXPECT_THAT(answer.error, HasSubstr(expected.error)) << expected.path;
  }
  EXPECT_NE(Fetch("file:///etc/passwd").error, "");
  EXPECT_EQ(body, "");
  EXPECT_NE(Fetch("http://127.0.0.1:1/").error, "");
}

TEST_F(HttpClientTest, EndsWhenItIsToldTo) {
  std::string error;
  const auto remember = [&](const HttpClient::Answer& answer) { error = answer.error; };
  HttpClient::Get({server.root + "/hello", {}, [](std::string_view) { return false; }, remember});
  Workers::WaitUntilIdle();
  FrameLoop::Step();
  EXPECT_NE(error, "");

  error.clear();
  // An exception from the callback ends the transfer like a refusal and arrives as an error, not
  // as a crash of the worker.
  HttpClient::Get({server.root + "/hello",
                   {},
                   [](std::string_view) -> bool { throw std::runtime_error("disk full"); },
                   remember});
  Workers::WaitUntilIdle();
  FrameLoop::Step();
  EXPECT_NE(error, "");

  error.clear();
  HttpClient::Transfer silent = HttpClient::Get({server.root + "/silence", {}, {}, remember});
  // Gives the transfer time to get under way. The server does not know the path and stays silent,
  // so only Abort can end it.
  std::this_thread::sleep_for(std::chrono::milliseconds(50));
  silent.Abort();
  Workers::WaitUntilIdle();
  FrameLoop::Step();
  EXPECT_THAT(error, HasSubstr("abort"));

  HttpClient::Get({server.root + "/silence", {}, {}, remember});
  GameState::End();  // would wait for ever if the transfer did
}

}  // namespace
