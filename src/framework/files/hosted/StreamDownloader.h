#pragma once

#include <atomic>
#include <memory>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"
#include "framework/files/Stream.h"

// Puts what it downloads into a stream, and tells how far it is. Held by a shared pointer.
class StreamDownloader : public std::enable_shared_from_this<StreamDownloader> {
 public:
  explicit StreamDownloader(std::shared_ptr<Stream> stream);

  // While data arrives, at most once a frame: the bytes that are there and those that are expected, 0 when
  // the server does not tell. Subscribers are let go at the end.
  Event<std::uint64_t, std::uint64_t> Progress;
  float GetProgress() const { return float(_received) / float(_contentLength); }

  Task<> SendAsync(std::string address, CancellationToken token = {});

 private:
  void Report();

  std::shared_ptr<Stream> _stream;
  std::atomic<std::uint64_t> _received = 0;
  std::atomic<std::uint64_t> _contentLength = 0;
  std::uint64_t _reported = 0;
};
