#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

// Fetches files over http and https.
class HttpClient {
 public:
  struct Answer {
    int status = 0;     // 0 when there was no answer
    std::string error;  // empty when all of the body has arrived
  };

  struct Request {
    std::string address;
    // These two run on a worker. The body of an answer that reports a failure is not handed over.
    std::function<void(std::uint64_t bytes)> onLength;  // when the server tells it, before the first data
    std::function<bool(std::string_view data)> onData;  // false ends the transfer
    // In a later frame, on the main thread, always once unless the game ends first.
    std::function<void(const Answer&)> onDone;
  };

  // Ends a transfer from any thread. It may be let go before.
  class Transfer {
   public:
    void Abort() { *_isAborted = true; }

   private:
    friend HttpClient;
    std::shared_ptr<std::atomic<bool>> _isAborted = std::make_shared<std::atomic<bool>>(false);
  };

  static Transfer Get(Request request);
};
