/*
 * Carries messages, each a list of words and perhaps an open file, between processes of one user
 * over a Unix socket. Connect and Accept give sockets for talking, Listen gives one for accepting,
 * and each has a time limit for both directions. Send and Receive must agree on the format: a
 * length of four bytes, then the words. A failure in either may leave half a message on the wire,
 * so the connection is of no use after it.
 */
#include "framework/files/ServiceSocket.h"

#include <fcntl.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <sys/un.h>
#include <unistd.h>

#include <cerrno>
#include <cstdint>
#include <cstring>
#include <filesystem>

#include "framework/files/Stream.h"

namespace {

// Seconds. An answer takes its time, since the disk may be busy; a request comes in one piece.
constexpr timeval kLongestAnswer{5, 0}, kLongestRequest{1, 0};
// 16'777'216, checked by Receive before it makes room for the message.
constexpr std::uint32_t kLongestMessage = 16 << 20;  // bytes

// Connects or binds a socket. Its path may be too long for one, so the folder goes by its number.
int Join(int (*call)(int, const sockaddr*, socklen_t), int socket, const std::filesystem::path& path) {
  const Descriptor folder(open(path.parent_path().c_str(), O_PATH | O_CLOEXEC));
  if (!folder) return -1;
  const std::string name = "/proc/self/fd/" + std::to_string(*folder) + "/" + path.filename().string();
  sockaddr_un address{AF_UNIX, {}};
  // One byte must be left for the closing zero, which the initialisation above has put there. The
  // folder stays open until the call has returned, because the name leads through its descriptor.
  if (name.size() >= sizeof address.sun_path) return errno = ENAMETOOLONG, -1;
  name.copy(address.sun_path, name.size());
  return call(socket, reinterpret_cast<const sockaddr*>(&address), sizeof address);
}

Descriptor Socket() { return Descriptor(socket(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0)); }

// Room for one open file beside the bytes.
union Attachment {
  // In a union with the header so that the bytes are aligned as a cmsghdr needs.
  char bytes[CMSG_SPACE(sizeof(int))];
  cmsghdr header;
};

}  // namespace

Descriptor::~Descriptor() {
  if (_descriptor >= 0) close(_descriptor);
}

ServiceSocket::ServiceSocket(Descriptor socket, const timeval& longestSilence) : _socket(std::move(socket)) {
  for (const int direction : {SO_SNDTIMEO, SO_RCVTIMEO}) {
    // When the time is up the system call fails, which Send tells as false and Receive as no
    // message.
    setsockopt(*_socket, SOL_SOCKET, direction, &longestSilence, sizeof longestSilence);
  }
}

std::optional<ServiceSocket> ServiceSocket::Connect(const std::string& path) {
  ServiceSocket made(Socket(), kLongestAnswer);
  if (Join(connect, *made, path) != 0 || !made.IsOfThisUser()) return {};
  return made;
}

ServiceSocket ServiceSocket::Listen(const std::string& path) {
  ServiceSocket made(Socket(), kLongestRequest);
  // A killed game leaves its name behind, and bind refuses one that exists. This would take the
  // name from a living service too, so the caller must have ended that before.
  unlink(path.c_str());
  if (Join(bind, *made, path) != 0 || listen(*made, SOMAXCONN) != 0) {
    throw IOException("Cannot listen at " + path + ": " + std::strerror(errno));
  }
  return made;
}

std::optional<ServiceSocket> ServiceSocket::Accept() {
  // The listener's own time limit holds here as well, so a caller that vanished before it was
  // accepted cannot block this for long.
  ServiceSocket made(Descriptor(accept4(*_socket, nullptr, nullptr, SOCK_CLOEXEC)), kLongestRequest);
  if (!made._socket || !made.IsOfThisUser()) return {};
  return made;
}

bool ServiceSocket::IsOfThisUser() const {
  ucred other{};
  socklen_t size = sizeof other;
  return getsockopt(*_socket, SOL_SOCKET, SO_PEERCRED, &other, &size) == 0 && other.uid == getuid();
}

// A message is its length and the words, each ended by a zero. The file travels with the length.
bool ServiceSocket::Send(const std::vector<std::string>& words, int file) {
  std::string bytes(sizeof(std::uint32_t), '\0');
  // The zero is counted: {"Exists", "/a"} makes 7 + 3 = 10, and 14 bytes go out with the length. A
  // word must hold no zero itself, or it would arrive as two.
  for (const auto& word : words) bytes.append(word.c_str(), word.size() + 1);
  const auto length = std::uint32_t(bytes.size() - sizeof(std::uint32_t));
  std::memcpy(bytes.data(), &length, sizeof length);

  for (std::size_t sent = 0; sent < bytes.size();) {
    iovec rest{bytes.data() + sent, bytes.size() - sent};
    msghdr message{};
    message.msg_iov = &rest;
    message.msg_iovlen = 1;
    Attachment attachment{};
    // Only with the first piece, or a message sent in several pieces would deliver the file more
    // than once.
    if (file >= 0 && sent == 0) {
      message.msg_control = &attachment;
      message.msg_controllen = sizeof attachment;
      attachment.header = {CMSG_LEN(sizeof file), SOL_SOCKET, SCM_RIGHTS};
      std::memcpy(CMSG_DATA(&attachment.header), &file, sizeof file);
    }
    // Without MSG_NOSIGNAL, writing to a connection that the other side has closed would raise
    // SIGPIPE and could end the game.
    const ssize_t now = TEMP_FAILURE_RETRY(sendmsg(*_socket, &message, MSG_NOSIGNAL));
    if (now <= 0) return false;
    sent += std::size_t(now);
  }
  return true;
}

std::optional<ServiceSocket::Message> ServiceSocket::Receive() {
  std::uint32_t length = 0;
  iovec start{&length, sizeof length};
  Attachment attachment{};
  msghdr header{};
  header.msg_iov = &start;
  header.msg_iovlen = 1;
  header.msg_control = &attachment;
  header.msg_controllen = CMSG_LEN(sizeof(int));  // one file and no more
  const ssize_t read = TEMP_FAILURE_RETRY(recvmsg(*_socket, &header, MSG_WAITALL | MSG_CMSG_CLOEXEC));

  Message message;
  // Taken over before the length is checked, so that the file is closed again when the message is
  // refused.
  if (const cmsghdr* attached = CMSG_FIRSTHDR(&header); attached && attached->cmsg_type == SCM_RIGHTS) {
    int file;
    std::memcpy(&file, CMSG_DATA(attached), sizeof file);
    message.file = Descriptor(file);
  }
  // A connection closed by the other side ends up here too, with 0 bytes read.
  if (read != sizeof length || length == 0 || length > kLongestMessage) return {};

  std::string bytes(length, '\0');
  for (std::size_t arrived = 0; arrived < length;) {  // a signal may end it early
    const ssize_t now =
        TEMP_FAILURE_RETRY(recv(*_socket, bytes.data() + arrived, length - arrived, MSG_WAITALL));
    if (now <= 0) return {};
    arrived += std::size_t(now);
  }
  // With the 10 bytes of "Exists" and "/a", word goes from 0 to 7 and then to 10, where it stops.
  // The string's own closing zero ends a last word that came without one.
  for (std::size_t word = 0; word < length; word += message.words.back().size() + 1) {
    message.words.emplace_back(bytes.c_str() + word);
  }
  return message;
}

// Ends the connection but keeps the descriptor open, so a Wait in another thread still polls a
// valid one and is woken.
void ServiceSocket::End() { shutdown(*_socket, SHUT_RDWR); }
