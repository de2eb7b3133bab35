#include "engine/scenes/ContentFile.h"

#include <algorithm>
#include <fstream>
#include <iterator>

#include "engine/reflection/Utf16.h"

namespace {

// Some editors save in an older encoding, in which "ü" is one byte, or in one with two bytes for each letter.
void RefuseOtherEncodings(const std::string& file, const std::string& text) {
  std::string again;
  again.reserve(text.size());
  VisitLetters(text, [&](char32_t letter) {
    if (letter) AddLetter(again, letter);
  });
  if (again == text) return;
  const auto wrong = std::ranges::mismatch(text, again).in1;
  throw std::runtime_error(file + ':' + std::to_string(std::count(text.begin(), wrong, '\n') + 1) +
                           ": save this file as UTF-8");
}

// Of two values with one name the first would be lost without a word.
void RefuseTwins(const Json& json) {
  for (std::size_t i = 0; i < json.items.size(); ++i) {
    const Json& item = json.items[i];
    if (json.kind == Json::Kind::Record && json.Find(item.name) != &item) {
      throw JsonError(item, '"' + item.name + "\" is there twice");
    }
    RefuseTwins(item);
  }
}

}  // namespace

std::string ReadText(const std::string& file) {
  std::ifstream stream(file, std::ios::binary);
  std::string text(std::istreambuf_iterator<char>(stream), {});
  if (!stream.is_open() || stream.bad()) throw std::runtime_error(file + " cannot be read");
  RefuseOtherEncodings(file, text);
  return text;
}

ContentFile::ContentFile(std::string file) : path(std::move(file)) {
  const std::string text = ReadText(path);
  try {
    _root = Json::Parse(text);
  } catch (const std::runtime_error& error) {
    throw std::runtime_error(path + ": " + error.what());
  }
  Check([&] {
    if (_root.kind != Json::Kind::Record) throw JsonError(_root, "expected { ... }");
    RefuseTwins(_root);
  });
}

void ContentFile::Fail(const JsonError& error) const {
  const std::string place = _root.PathTo(*error.at);
  throw std::runtime_error(path + ':' + std::to_string(error.at->line) + ": " + place +
                           (place.empty() ? "" : ": ") + error.what());
}
