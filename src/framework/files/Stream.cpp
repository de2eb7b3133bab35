/*
 * Wraps a C file handle and turns its failures into exceptions. Methods reach the handle through
 * File(), which refuses once Dispose has cleared it. Reads and writes share the handle's one
 * position, so the order of calls decides what they touch.
 */
#include "framework/files/Stream.h"

#include <fcntl.h>
#include <unistd.h>

#include <array>
#include <cerrno>
#include <cstring>
#include <utility>

#include "framework/files/NativeFile.h"

namespace {

constexpr std::size_t kCopyBlock = 1 << 16;  // bytes

// Takes its reason from errno, so nothing that may change errno can stand between the failed call
// and this one.
[[noreturn]] void Fail(const std::string& what) { throw IOException(what + ": " + std::strerror(errno)); }

}  // namespace

Stream::Stream(const std::string& path, const char* mode) : _file(NativeFile::OpenFile(path, mode)) {
  if (_file) return;
  if (errno == ENOENT) throw FileNotFoundException("Could not find file " + path);
  Fail("Could not open file " + path);
}

Stream::Stream(std::FILE* file) : _file(file) {
  if (!_file) Fail("Could not open file");
}

Stream::~Stream() { NativeFile::CloseFile(_file); }

std::FILE* Stream::File() const {
  // Not an IOException, so code that handles disk trouble does not swallow a mistake of the
  // caller.
  if (!_file) throw std::logic_error("Already disposed!");
  return _file;
}

std::int64_t Stream::Length() const { return NativeFile::GetLengthOfFile(File()); }

std::int64_t Stream::Position() const { return NativeFile::PositionInFile(File()); }

std::int64_t Stream::Seek(std::int64_t offset, SeekOrigin origin) {
  // Seek passes the enum on as a plain number, which is right only while both sets of constants
  // agree.
  static_assert(SEEK_SET == int(SeekOrigin::Begin) && SEEK_CUR == int(SeekOrigin::Current) &&
                SEEK_END == int(SeekOrigin::End));
  if (NativeFile::SeekFile(File(), offset, int(origin)) != 0) Fail("Cannot seek");
  return Position();
}

void Stream::SetLength(std::int64_t length) {
  const int result = NativeFile::TruncateFile(File(), length);
  if (result != 0) throw IOException("Truncate failed " + std::to_string(result));
}

std::size_t Stream::Read(std::span<std::uint8_t> bytes) {
  std::clearerr(File());  // what the disk refused to write is no reason, and the file may have grown
  const std::size_t read = NativeFile::ReadFile(_file, bytes.data(), bytes.size());
  // A short count alone may just be the end of the file; only the error flag tells a failure.
  if (std::ferror(_file)) Fail("Cannot read file");
  return read;
}

void Stream::Write(std::span<const std::uint8_t> bytes) {
  if (NativeFile::WriteFile(File(), bytes.data(), bytes.size()) != bytes.size()) Fail("Cannot write file");
}

void Stream::CopyTo(Stream& other) {
  // With full reads, 150,000 bytes go over as blocks of 65,536, 65,536 and 18,928; the read of 0
  // after them ends the loop.
  std::array<std::uint8_t, kCopyBlock> block;
  while (const std::size_t read = Read(block)) other.Write(std::span(block).first(read));
}

void Stream::Flush() {
  // fsync carries only what the system already has, so the process's own buffer goes first.
  if (NativeFile::FlushFile(File()) != 0 || fsync(FileDescriptor()) != 0) Fail("Cannot flush file");
}

// Offset 0 and length 0 mean the whole file. The result is not looked at, and only Flush promises
// that the data is on the disk.
void Stream::BeginFlush() { sync_file_range(FileDescriptor(), 0, 0, SYNC_FILE_RANGE_WRITE); }

int Stream::FileDescriptor() const { return fileno(File()); }

void Stream::Dispose() {
  // The handle is cleared before the result is known, so a failed close is not tried a second
  // time.
  if (NativeFile::CloseFile(std::exchange(_file, nullptr)) != 0) Fail("Cannot close file");
}

namespace StreamInterfaceExtensions {

std::vector<std::uint8_t> ReadAllBytes(Stream& stream) {
  std::vector<std::uint8_t> bytes(std::size_t(stream.Length()));
  stream.Seek(0);
  if (stream.Read(bytes) != bytes.size()) throw IOException("The file ended before its length");
  return bytes;
}

}  // namespace StreamInterfaceExtensions
