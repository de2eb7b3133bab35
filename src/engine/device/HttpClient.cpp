#include "engine/device/HttpClient.h"

#include <curl/curl.h>
#include <strings.h>

#include <utility>

#include "engine/log/Border.h"
#include "engine/time/MainThread.h"

namespace {

constexpr long kConnectTimeout = 20;  // seconds
constexpr long kSilenceTimeout = 30;  // seconds without a byte
constexpr long kMostRedirects = 10;

struct Running {
  HttpClient::Request request;
  std::shared_ptr<std::atomic<bool>> isAborted;
  CURL* curl = nullptr;
  bool hasBegun = false;
};

std::size_t Receive(const char* data, std::size_t, std::size_t size, void* context) {
  Running& running = *static_cast<Running*>(context);
  const HttpClient::Request& request = running.request;
  bool goesOn = true;
  const bool cameThrough = Guarded("a transfer", nullptr, [&] {
    curl_off_t length = -1;
    if (!std::exchange(running.hasBegun, true)) {
      curl_easy_getinfo(running.curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    }
    if (length >= 0 && request.onLength) request.onLength(std::uint64_t(length));
    if (request.onData) goesOn = request.onData({data, size});
  });
  return cameThrough && goesOn ? size : CURL_WRITEFUNC_ERROR;
}

int IsOver(void* context, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
  return *static_cast<Running*>(context)->isAborted || Workers::AreEnding();
}

HttpClient::Answer Run(Running& running) {
  static const CURLcode isReady = curl_global_init(CURL_GLOBAL_DEFAULT);
  const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> curl(
      isReady == CURLE_OK ? curl_easy_init() : nullptr, &curl_easy_cleanup);
  if (!curl) return {0, "no network library"};
  running.curl = curl.get();
  const auto set = [&](CURLoption option, auto value) { curl_easy_setopt(running.curl, option, value); };
  char error[CURL_ERROR_SIZE] = "";
  set(CURLOPT_ERRORBUFFER, error);
  set(CURLOPT_URL, running.request.address.c_str());
  set(CURLOPT_PROTOCOLS_STR, "http,https");
  const bool isSecure = strncasecmp(running.request.address.c_str(), "https:", 6) == 0;
  set(CURLOPT_REDIR_PROTOCOLS_STR, isSecure ? "https" : "http,https");  // never on in the clear
  set(CURLOPT_FOLLOWLOCATION, 1L);
  set(CURLOPT_MAXREDIRS, kMostRedirects);
  set(CURLOPT_FAILONERROR, 1L);
  set(CURLOPT_CONNECTTIMEOUT, kConnectTimeout);
  set(CURLOPT_LOW_SPEED_LIMIT, 1L);
  set(CURLOPT_LOW_SPEED_TIME, kSilenceTimeout);
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_QUICK_EXIT, 1L);  // waits for no name server
  set(CURLOPT_WRITEFUNCTION, &Receive);
  set(CURLOPT_WRITEDATA, &running);
  set(CURLOPT_NOPROGRESS, 0L);
  set(CURLOPT_XFERINFOFUNCTION, &IsOver);
  set(CURLOPT_XFERINFODATA, &running);

  const CURLcode result = curl_easy_perform(running.curl);
  long status = 0;
  curl_easy_getinfo(running.curl, CURLINFO_RESPONSE_CODE, &status);
  if (result == CURLE_OK) return {int(status), {}};
  return {int(status), *error ? error : curl_easy_strerror(result)};
}

}  // namespace

HttpClient::Transfer HttpClient::Get(Request request) {
  Transfer transfer;
  auto running = std::make_shared<Running>(Running{std::move(request), transfer._isAborted});
  Workers::Run([running]() mutable {
    const Answer answer = Run(*running);
    // What the request holds is let go on the main thread.
    MainThread::Post([running = std::move(running), answer] {
      if (running->request.onDone) running->request.onDone(answer);
    });
  });
  return transfer;
}
