#pragma once

#include <cstdint>
#include <cstdio>
#include <string>

// Open files as the system's C library knows them, with the two things that C++ lacks: a lock that other
// processes honour, and files that another process opened. Failures are told by the results only. The files
// are not buffered: what is written has left the process, and a full disk is known at once.
namespace NativeFile {

// nullptr on failure. OpenFD leaves the caller's descriptor open and begins at the start of the file.
std::FILE* OpenFD(int descriptor, const char* mode);
std::FILE* OpenFile(const std::string& path, const char* mode);
int CloseFile(std::FILE* file);  // 0 for nullptr
int FlushFile(std::FILE* file);

int SeekFile(std::FILE* file, std::int64_t offset, int whence);
std::int64_t PositionInFile(std::FILE* file);
std::int64_t GetLengthOfFile(std::FILE* file);
int TruncateFile(std::FILE* file, std::int64_t length);

// How many bytes it were.
std::size_t ReadFile(std::FILE* file, void* memory, std::size_t count);
std::size_t WriteFile(std::FILE* file, const void* memory, std::size_t count);

// 0 or the error number. The lock belongs to this opening of the file; it never waits.
int LockFile(std::FILE* file);
int UnlockFile(std::FILE* file);

}  // namespace NativeFile
