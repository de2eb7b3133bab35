#include "engine/device/TwoCopies.h"

#include <exception>
#include <filesystem>
#include <nlohmann/json.hpp>

#include "engine/log/Border.h"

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

// Resets of older games leave files with this extension alone.
std::string PathOfSecond(const std::string& path) {
  return std::filesystem::path(path).replace_extension(".copy.json");
}

}  // namespace

TwoCopies::Found TwoCopies::Read(const std::string& path,
                                 const std::function<std::string(const std::string&)>& read) {
  std::string first, second;
  std::exception_ptr failure;
  try {
    first = read(path);
  } catch (const std::exception&) {
    failure = std::current_exception();
  }
  const State state = Judge(first);
  if (state != State::Damaged) return {first, state == State::Whole, false};
  Guarded("reading the second copy of a record", nullptr, [&] { second = read(PathOfSecond(path)); });
  const bool isDamaged = failure || !first.empty();
  if (Judge(second) != State::Damaged) return {second, false, isDamaged};
  if (failure) std::rethrow_exception(failure);
  return {IsRecord(second) && !IsRecord(first) ? second : first, false, isDamaged};
}

void TwoCopies::Write(const std::string& path, const std::string& text,
                      const std::function<void(const std::string&, const std::string&)>& write) {
  const std::string withSum = text + SumLine(text);
  write(path, withSum);
  write(PathOfSecond(path), withSum);
}
