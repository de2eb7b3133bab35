#pragma once

#include <functional>
#include <optional>
#include <string>
#include <utility>

// What a child has earned lies in small files of JSON, where one wrong bit costs an entry, or all of them. So
// each is written twice, both times with a checksum: when the first copy is damaged, the second one counts.
//
// The checksum is a last line of blanks, which whoever reads JSON passes over. Older games of the family know
// neither it nor the second copy. What they have written has no such line, and is newer than the second copy.
//
// What the disk does not do is made up for: what it has refused still counts, and what it does not give is
// never written over. Nor is what another game has changed meanwhile: both changes count.
class TwoCopies {
 public:
  struct Disk {
    std::function<std::string(const std::string& path)> read;  // "" where there is no file
    std::function<void(const std::string& path, const std::string& text)> write;
    std::function<void(const std::string& path, const std::string& source)> replace;
  };

  explicit TwoCopies(std::string path) : _path(std::move(path)) {}

  // "" when there is nothing. What was last written counts, even if the disk has refused it. Throws when
  // there may be a record, but the disk does not give it.
  std::string Read(const Disk& disk);
  // The text is what was last read or written, with some changes. Throws when it is refused, as it is while
  // the record cannot be read.
  void Write(const std::string& text, const Disk& disk);

  // The disk is: what was last read or written is to be written again.
  bool IsBehind() const { return _isBehind; }
  bool IsOutOfReach() const { return _isOutOfReach; }

 private:
  struct Found;
  Found Find(const Disk& disk) const;
  std::string Look(const Disk& disk);

  std::string _path;
  std::optional<std::string> _known;  // as whoever uses the record last had it from here, or wrote it
  std::string _refused;               // "" for none
  bool _isBehind = false;
  bool _isOutOfReach = false;  // since somebody wanted to read it
  bool _isDamaged = false;     // the first copy: it is kept beside the new one for whoever can mend it
};
