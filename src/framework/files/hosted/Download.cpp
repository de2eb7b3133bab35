#include "framework/files/hosted/Download.h"

#include "engine/device/HttpClient.h"

namespace FileInterface {

Task<> Download(std::string address, std::function<void(std::string_view data)> receive,
                CancellationToken token, std::function<void(std::uint64_t bytes)> expect) {
  const auto answer = std::make_shared<std::optional<HttpClient::Answer>>();
  HttpClient::Transfer transfer = HttpClient::Get({address, expect,
                                                   [receive](std::string_view data) {
                                                     receive(data);
                                                     return true;
                                                   },
                                                   [answer](const auto& given) { *answer = given; }});
  const auto isOver = [answer, token] { return *answer || token.IsCancelled(); };
  co_await When(isOver);
  if (token.IsCancelled()) {
    transfer.Abort();
    throw OperationCancelled();
  }
  const HttpClient::Answer& given = **answer;
  if (!given.error.empty()) throw std::runtime_error(given.error);
  if (given.status / 100 != 2) throw std::runtime_error("status " + std::to_string(given.status));
}

}  // namespace FileInterface
