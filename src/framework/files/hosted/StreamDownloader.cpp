/*
 * Writes a download into a stream while counting its bytes. The data callbacks only update
 * counters, and Report turns these into events whenever the wait looks whether the download is
 * over.
 */
#include "framework/files/hosted/StreamDownloader.h"

#include "framework/files/hosted/Download.h"

StreamDownloader::StreamDownloader(std::shared_ptr<Stream> stream) : _stream(std::move(stream)) {
  if (!_stream) throw std::invalid_argument("stream");
}

Task<> StreamDownloader::SendAsync(std::string address, CancellationToken token) {
  // The callbacks hold this pointer too, so stream and counters last as long as the download may
  // use them.
  const auto self = shared_from_this();
  const auto receive = [self](std::string_view data) {
    self->_stream->Write(BytesOf(data));
    self->_received += data.size();
  };
  const auto expect = [self](std::uint64_t bytes) { self->_contentLength = bytes; };
  const Task<> download = Download(address, kLongestFile, receive, token, expect);
  const auto isOver = [self, download] {
    self->Report();
    return download.IsOver();
  };
  // Waits without the token: a cancelled download is still followed until it has ended by itself.
  co_await When(isOver);
  // Comes before the await that hands on a failure, so subscribers are let go then too.
  Progress.Clear();
  co_await download;
}

void StreamDownloader::Report() {
  const std::uint64_t received = _received;
  // Silent unless bytes have come: after 300 was told, a second look at 300 tells nothing, and 450
  // is told next.
  if (std::exchange(_reported, received) != received) Progress(received, _contentLength);
}
