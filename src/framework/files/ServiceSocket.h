#pragma once

#include <sys/time.h>

#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

// Owns an open file as the system knows it.
class Descriptor {
 public:
  Descriptor() = default;
  explicit Descriptor(int descriptor) : _descriptor(descriptor) {}
  Descriptor(Descriptor&& other) noexcept : _descriptor(std::exchange(other._descriptor, -1)) {}
  Descriptor& operator=(Descriptor&& other) noexcept {
    std::swap(_descriptor, other._descriptor);
    return *this;
  }
  ~Descriptor();

  explicit operator bool() const { return _descriptor >= 0; }
  int operator*() const { return _descriptor; }

 private:
  int _descriptor = -1;
};

// The wire between two games of the family on one desktop. It carries lists of words, and open files with
// them, and only between processes of the same user.
class ServiceSocket {
 public:
  struct Message {
    std::vector<std::string> words;
    Descriptor file;
  };

  // None when nobody listens.
  static std::optional<ServiceSocket> Connect(const std::string& address);
  static ServiceSocket Listen(const std::string& address);
  std::optional<ServiceSocket> Accept();

  // Both tell whether the other side is still there. One that says nothing for too long is not.
  bool Send(const std::vector<std::string>& words, int file = -1);
  std::optional<Message> Receive();
  void End();  // for both sides

  int operator*() const { return *_socket; }

 private:
  ServiceSocket(Descriptor socket, const timeval& longestSilence);
  bool IsOfThisUser() const;

  Descriptor _socket;
};
