#pragma once

#include <cstdint>
#include <string>

class RuntimeAssetDatabase;

// Numbers mean nothing outside of the save that has given them. So a file in which things have numbers has a
// mark, which the database of its save lists. Older games of the family write none, and pass over it.
namespace FileMark {

void Add(const std::string& path, RuntimeAssetDatabase& database);  // within a SaveStage
std::int32_t Of(const std::string& path);                           // 0 for none

}  // namespace FileMark
