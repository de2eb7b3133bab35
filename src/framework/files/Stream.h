#pragma once

#include <cstdint>
#include <cstdio>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

class IOException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class FileNotFoundException : public IOException {
 public:
  using IOException::IOException;
};

enum class SeekOrigin { Begin, Current, End };

// An open file, read and written at one position. Whatever cannot be done is an IOException; what Write was
// given is out of the process's hands when it returns.
class Stream {
 public:
  // Modes are those of fopen.
  Stream(const std::string& path, const char* mode);
  virtual ~Stream();
  Stream(const Stream&) = delete;
  Stream& operator=(const Stream&) = delete;

  std::int64_t Length() const;
  std::int64_t Position() const;
  std::int64_t Seek(std::int64_t offset, SeekOrigin origin = SeekOrigin::Begin);  // answers the new position
  void SetLength(std::int64_t length);

  std::size_t Read(std::span<std::uint8_t> bytes);  // how many were read, 0 at the end of the file
  void Write(std::span<const std::uint8_t> bytes);
  void CopyTo(Stream& other);  // from the position to the end
  void Flush();                // to the disk: what was written outlives a power cut
  void BeginFlush();           // does not wait: many files are flushed sooner when all have begun

  int FileDescriptor() const;  // the file as the system knows it

  // Closes the file. Any other use after it is an error.
  void Dispose();

 protected:
  explicit Stream(std::FILE* file);
  std::FILE* File() const;  // never nullptr

 private:
  std::FILE* _file;
};

inline std::span<const std::uint8_t> BytesOf(std::string_view text) {
  return {reinterpret_cast<const std::uint8_t*>(text.data()), text.size()};
}

namespace StreamInterfaceExtensions {

// The whole file, whatever the position is.
std::vector<std::uint8_t> ReadAllBytes(Stream& stream);

}  // namespace StreamInterfaceExtensions
