#pragma once

#include <functional>
#include <string>

// What a child has earned lies in small files of JSON, where one wrong bit costs an entry, or all of them. So
// each is written twice, both times with a checksum: when the first copy is damaged, the second one counts.
//
// The checksum is a last line of blanks, which whoever reads JSON passes over. Older games of the family know
// neither it nor the second copy. What they have written has no such line, and is newer than the second copy.
namespace TwoCopies {

struct Found {
  std::string text;        // "" when there is nothing
  bool isWhole = false;    // else it is to be written anew
  bool isDamaged = false;  // the first copy is
};

// `read` answers "" where there is no file. What it throws for the first copy comes through if there is no
// second one.
Found Read(const std::string& path, const std::function<std::string(const std::string& path)>& read);

void Write(const std::string& path, const std::string& text,
           const std::function<void(const std::string& path, const std::string& text)>& write);

}  // namespace TwoCopies
