/*
 * Runs one HTTP transfer and turns its outcome into a task that ends or throws. Callbacks count
 * the body and pass it on, while the coroutine waits for the answer they leave or for
 * cancellation.
 */
#include "framework/files/hosted/Download.h"

#include <atomic>

#include "engine/device/HttpClient.h"

Task<> Download(std::string address, std::uint64_t mostBytes,
                std::function<void(std::string_view data)> receive, CancellationToken token,
                std::function<void(std::uint64_t bytes)> expect) {
  // Shared with the callbacks, which may outlive this coroutine when it is cancelled.
  const auto answer = std::make_shared<std::optional<HttpClient::Answer>>();
  const auto received = std::make_shared<std::atomic<std::uint64_t>>(0);
  const auto take = [receive, received, mostBytes](std::string_view data) {
    // Counts before passing on: with a limit of 10, pieces of 6 and 6 make 12, and the second is
    // refused.
    if ((*received += data.size()) > mostBytes) return false;
    receive(data);
    return true;
  };
  HttpClient::Transfer transfer =
      HttpClient::Get({address, expect, take, [answer](const auto& given) { *answer = given; }});
  const auto isOver = [answer, token] { return *answer || token.IsCancelled(); };
  co_await When(isOver);
  if (token.IsCancelled()) {
    transfer.Abort();
    throw OperationCancelled();
  }
  const HttpClient::Answer& given = **answer;
  if (*received > mostBytes) throw std::runtime_error(address + " sends too much");
  if (!given.error.empty()) throw std::runtime_error(given.error);
  if (given.status / 100 != 2) throw std::runtime_error("status " + std::to_string(given.status));
}
