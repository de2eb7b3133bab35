/*
 * Accepts connections on a thread of its own, notes the path each one asks for, and sends the text
 * stored for it. A guest whose path has no answer stays in the list until Set brings one. The test
 * and the thread share answers, guests and requests under one mutex.
 */
#pragma once

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <map>
#include <mutex>
#include <string>
#include <string_view>
#include <thread>
#include <utility>
#include <vector>

// A server on this machine, whose answers are whole texts from the status line on. A path that it does not
// know waits until it does.
class HttpServer {
 public:
  explicit HttpServer(std::map<std::string, std::string> answers = {}) : _answers(std::move(answers)) {
    sockaddr_in address = {};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    bind(_socket, reinterpret_cast<sockaddr*>(&address), size);
    listen(_socket, 8);
    // No port was given, so the system has chosen a free one, which is read back here for the
    // address.
    getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
    root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
    _thread = std::thread([this] { Serve(); });
  }
  ~HttpServer() {
    // Wakes the thread from accept, which then fails and ends Serve. The sockets are closed only
    // after the join, when nobody uses them any more.
    shutdown(_socket, SHUT_RDWR);
    _thread.join();
    for (const Guest& guest : _guests) close(guest.socket);
    close(_socket);
  }

  static std::string Success(std::string_view body) {
    return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" +
           std::string(body);
  }

  void Set(const std::string& path, std::string answer) {
    std::lock_guard lock(_mutex);
    _answers[path] = std::move(answer);
    for (Guest& guest : _guests) Answer(guest);
  }

  // The paths that were asked for since the last call.
  std::vector<std::string> TakeRequests() {
    std::lock_guard lock(_mutex);
    return std::exchange(_requests, {});
  }

  std::string root;

 private:
  struct Guest {
    int socket;
    std::string path;
    bool isServed = false;
  };

  void Serve() {
    while (true) {
      const int guest = accept(_socket, nullptr, nullptr);
      if (guest < 0) return;
      char asked[2048] = "";
      const bool hasAsked = read(guest, asked, sizeof asked - 1) > 4;
      std::lock_guard lock(_mutex);
      // The path starts after the four characters of "GET " and ends at the next space: "GET
      // /hello HTTP/1.1" gives "/hello".
      _guests.push_back(
          {guest, hasAsked ? std::string(asked + 4, std::string_view(asked + 4).find(' ')) : ""});
      _requests.push_back(_guests.back().path);
      Answer(_guests.back());
    }
  }

  // The caller holds the mutex. A guest is served once, however often Set is called.
  void Answer(Guest& guest) {
    const auto answer = _answers.find(guest.path);
    if (guest.isServed || answer == _answers.end()) return;
    guest.isServed = true;
    // Unless told, the client may ask again on a connection that is about to close.
    std::string text = answer->second;
    // Goes in behind the status line, so an answer needs at least one line break.
    text.insert(text.find("\r\n"), "\r\nConnection: close");
    // The flag turns a guest who has already left into an error instead of a signal that would end
    // the program.
    if (send(guest.socket, text.data(), text.size(), MSG_NOSIGNAL) < 0) return;
    // Tells the client that the body is over, which is the only sign of it when there is no
    // Content-Length.
    shutdown(guest.socket, SHUT_WR);
  }

  const int _socket = socket(AF_INET, SOCK_STREAM, 0);
  std::mutex _mutex;
  std::map<std::string, std::string> _answers;
  std::vector<Guest> _guests;
  std::vector<std::string> _requests;
  std::thread _thread;
};
