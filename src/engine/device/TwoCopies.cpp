#include "engine/device/TwoCopies.h"

#include <exception>
#include <filesystem>
#include <nlohmann/json.hpp>
#include <stdexcept>

#include "engine/log/Log.h"

namespace {

enum class State { Whole, WithoutSum, Damaged };

constexpr std::size_t kSumLine = 33;  // letters: a line break, and a blank for each bit

std::string SumLine(std::string_view text) {
  std::uint32_t sum = 2166136261;
  for (const char letter : text) sum = (sum ^ static_cast<unsigned char>(letter)) * 16777619;
  std::string line = "\n";
  for (; line.size() < kSumLine; sum >>= 1) line += sum & 1 ? '\t' : ' ';
  return line;
}

std::string WithSum(const std::string& text) { return text + SumLine(text); }

bool IsRecord(const std::string& text) {
  return nlohmann::json::parse(text, nullptr, false, true).is_object();  // comments are allowed
}

State Judge(const std::string& text) {
  const std::size_t end = text.size() - std::min(text.size(), kSumLine);
  const std::string_view line = std::string_view(text).substr(end);
  if (line.starts_with('\n') && line.find_first_not_of(" \t", 1) == line.npos) {
    return line == SumLine(std::string_view(text).substr(0, end)) ? State::Whole : State::Damaged;
  }
  return IsRecord(text) ? State::WithoutSum : State::Damaged;
}

// The text with whatever somebody has changed in a record, who had `before` and made `after` of it. What
// others have changed in the text meanwhile stays, unless it is the same thing.
std::string WithChanges(const std::string& text, const std::string& before, const std::string& after) {
  if (after == before || !IsRecord(after)) return text;
  if (text == before || !IsRecord(text) || !IsRecord(before)) return after;
  using Json = nlohmann::ordered_json;
  const auto parse = [](const std::string& record) { return Json::parse(record, nullptr, false, true); };
  Json changed = parse(text);
  for (const Json& change : Json::diff(parse(before), parse(after))) {
    try {
      changed.patch_inplace(Json::array({change}));
    } catch (const Json::exception&) {
      // The others have taken away what it was changed in.
    }
  }
  return WithSum(changed.dump(-1, ' ', false, Json::error_handler_t::replace));
}

// Resets of older games leave files with this extension alone.
std::string PathOfSecond(const std::string& path) {
  return std::filesystem::path(path).replace_extension(".copy.json");
}

std::string PathOfDamaged(const std::string& path) {
  return std::filesystem::path(path).replace_extension(".damaged.json");
}

}  // namespace

struct TwoCopies::Found {
  std::string text;
  bool isWhole = false;
  bool isDamaged = false;  // the first copy is
};

TwoCopies::Found TwoCopies::Find(const Disk& disk) const {
  std::exception_ptr failure;
  const auto read = [&](const std::string& path) {
    try {
      return disk.read(path);
    } catch (const std::exception&) {
      failure = std::current_exception();
      return std::string();
    }
  };
  const std::string first = read(_path);
  const State state = Judge(first);
  if (state != State::Damaged) return {first, state == State::Whole, false};
  const bool isDamaged = failure || !first.empty();
  const std::string second = read(PathOfSecond(_path));
  if (Judge(second) != State::Damaged) return {second, false, isDamaged};
  if (failure) std::rethrow_exception(failure);
  return {IsRecord(second) && !IsRecord(first) ? second : first, false, isDamaged};
}

std::string TwoCopies::Look(const Disk& disk) {
  const Found found = Find(disk);
  if (found.isDamaged && !_isDamaged) {
    Log::Error("A record is damaged and will be kept as " + PathOfDamaged(_path));
  }
  _isDamaged = found.isDamaged;
  _isBehind |= !found.isWhole;
  return found.text;
}

std::string TwoCopies::Read(const Disk& disk) {
  _isOutOfReach = true;
  const std::string found = Look(disk);
  _isOutOfReach = false;
  if (!_refused.empty()) _refused = _known ? WithChanges(_refused, *_known, found) : "";
  _known = found;
  return _refused.empty() ? found : _refused;
}

void TwoCopies::Write(const std::string& text, const Disk& disk) {
  _isBehind = true;
  _refused = WithSum(text);
  if (_isOutOfReach) throw std::runtime_error(_path + " is not written over: nobody knows what is in it");
  const std::string found = Look(disk);
  if (!_known) _known = found;
  const std::string record = WithChanges(found, *_known, _refused);
  if (_isDamaged) disk.replace(PathOfDamaged(_path), _path);
  _isDamaged = false;
  disk.write(_path, record);
  _known = std::exchange(_refused, {});
  disk.write(PathOfSecond(_path), record);
  _isBehind = false;
}
