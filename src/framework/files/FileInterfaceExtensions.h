#pragma once

#include <chrono>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "framework/files/IFileInterface.h"

// Whole files at once. A path that is not below the interface's root is refused before anything is opened.
namespace FileInterfaceExtensions {

std::string ReadAllText(IFileInterface& files, const std::string& path);
std::vector<std::uint8_t> ReadAllBytes(IFileInterface& files, const std::string& path);

// The file has its old content or the new one, whenever the process is killed.
void WriteAllText(IFileInterface& files, const std::string& path, std::string_view text);
void WriteAllBytes(IFileInterface& files, const std::string& path, std::span<const std::uint8_t> bytes);

// What follows the root and its separator, "" for the root itself; none for a path that is not below it.
std::optional<std::string> PathBelow(std::string_view root, std::string_view path);

// Waits while another one holds the lock, and throws when that takes too long.
void WaitAndLock(ILockFile& file, std::chrono::seconds longest);

}  // namespace FileInterfaceExtensions
