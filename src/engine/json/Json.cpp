/*
 * Turns JSON text into a tree of Json values that know their lines. Parse lets the nlohmann parser
 * pull characters through Reader and report what it finds to Builder, which hangs each value into
 * the innermost open list or record. Both share the line counter that lives in Parse: Reader
 * raises it, Builder stamps it on values. Syntax errors leave as exceptions with wording from
 * Advice.
 */
#include "engine/json/Json.h"

#include <algorithm>
#include <iterator>
#include <nlohmann/json.hpp>

#include "engine/json/JsonReader.h"

namespace {

constexpr std::size_t kDeepest = 200;  // whoever reads a value calls itself for what is inside

// Walks over the text and counts its lines.
struct Reader {
  using iterator_category = std::input_iterator_tag;
  using value_type = char;
  using difference_type = std::ptrdiff_t;
  using pointer = const char*;
  using reference = const char&;

  const char* at;
  int* line;
  bool isLineRead = false;  // counted late: the parser looks at what follows a number

  reference operator*() const { return *at; }
  Reader& operator++() {
    *line += isLineRead;
    // A line break counts only at the step after it. When 7 stands at the end of a line, the
    // parser has to read the break to know that the number is over, and 7 still gets its own line.
    isLineRead = *at++ == '\n';
    return *this;
  }
  bool operator==(const Reader& other) const { return at == other.at; }
  bool operator!=(const Reader& other) const { return at != other.at; }
};

// What is wrong with a text, for whoever wrote it. The library's words follow its number and begin with the
// place.
std::string Advice(std::string_view error) {
  constexpr std::pair<std::string_view, std::string_view> kAdvice[] = {
      {"; expected '}'", "a , or } is missing before this"},
      {"; expected ']'", "a , or ] is missing before this"},
      {"; expected ':'", "a : is missing before this"},
      {"; expected end of input", "a } or ] too many stands before this"},
      {"unexpected end of input", "the rest is missing"},
      {"parse an empty input", "the rest is missing"},  // since version 3.11.3
      {"; expected string literal", "a name in quotes belongs here, or the , before it is too many"},
      {"parsing value - unexpected", "a value belongs here, or the , before it is too many"},
      {"parsing value - invalid literal", "a text has to stand in quotes"},
      {"(LF)", "the text before this has no second quote"},
      {"(CR)", "the text before this has no second quote"},
      {"after backslash", "folders are divided by /"},
  };
  error.remove_prefix(error.find(']') + 2);
  for (const auto& [words, advice] : kAdvice) {
    if (error.find(words) == error.npos) continue;
    const std::size_t place = error.find("line"), end = error.find(':');
    return std::string(error.substr(place, end - place)).append(": ").append(advice);
  }
  return Beginning(error);  // ends with all that it has read of the value
}

// Hears what the parser meets, and makes values of it.
class Builder {
 public:
  explicit Builder(const int& line) : _line(line) {}

  Json root;

  bool null() { return Add(Json::Kind::None), true; }
  bool boolean(bool value) { return Add(Json::Kind::Bool).integer = value, true; }
  bool number_integer(std::int64_t number) {
    Json& value = Add(Json::Kind::Integer);
    value.integer = number;
    value.real = double(number);
    return true;
  }
  bool number_unsigned(std::uint64_t number) {
    // Above 9223372036854775807 a number is kept only as a rounded Real, and integer fields refuse
    // it.
    if (number <= INT64_MAX) return number_integer(std::int64_t(number));
    return number_float(double(number), {});
  }
  bool number_float(double number, const std::string&) { return Add(Json::Kind::Real).real = number, true; }
  bool string(std::string& text) { return Add(Json::Kind::Text).text = std::move(text), true; }
  bool binary(nlohmann::json::binary_t&) { return false; }
  // Repeated names each get an item: Find returns the first, while JsonReader stores them in
  // order, so of plain values the last one that fits stays.
  bool key(std::string& name) {
    Json& value = _open.back()->items.emplace_back();
    value.name = std::move(name);
    value.line = _line;
    return true;
  }
  bool start_object(std::size_t) { return Open(Json::Kind::Record); }
  bool end_object() { return Close(); }
  bool start_array(std::size_t) { return Open(Json::Kind::List); }
  bool end_array() { return Close(); }
  bool parse_error(std::size_t, const std::string&, const nlohmann::json::exception& error) {
    throw std::runtime_error(Advice(error.what()));
  }

 private:
  Json& Add(Json::Kind kind) {
    Json* value = &root;
    if (!_open.empty()) {
      Json& around = *_open.back();
      // In a record the name has made it already.
      value = around.kind == Json::Kind::List ? &around.items.emplace_back() : &around.items.back();
    }
    value->kind = kind;
    // A value in a record keeps the line of its name, even when it stands on a later one.
    if (value->line == 0) value->line = _line;
    return *value;
  }
  bool Open(Json::Kind kind) {
    if (_open.size() == kDeepest) throw std::runtime_error("JSON that is nested too deeply");
    _open.push_back(&Add(kind));
    return true;
  }
  bool Close() { return _open.pop_back(), true; }

  const int& _line;
  // These point into the `items` of their parents. Only the innermost open value gets new items,
  // and its earlier children are closed by then, so no growing vector moves a value that is still
  // pointed to.
  std::vector<Json*> _open;
};

}  // namespace

Json Json::Parse(std::string_view text) {
  int line = 1;
  Builder builder(line);
  const Reader first{text.data(), &line}, last{text.data() + text.size(), &line};
  // Strict, so only blanks and comments may follow the value; the last argument allows comments.
  // The result needs no check, since parse_error throws.
  nlohmann::json::sax_parse(first, last, &builder, nlohmann::json::input_format_t::json, true, true);
  return std::move(builder.root);
}

const Json* Json::Find(std::string_view itemName) const {
  const auto found = std::ranges::find(items, itemName, &Json::name);
  return found == items.end() ? nullptr : &*found;
}

// Compares addresses, so `inside` has to be part of this very tree and not a copy; otherwise the
// result is empty.
std::string Json::PathTo(const Json& inside) const {
  for (std::size_t i = 0; i < items.size(); ++i) {
    const Json& item = items[i];
    const std::string further = &item == &inside ? "" : item.PathTo(inside);
    if (further.empty() && &item != &inside) continue;
    const std::string here = kind == Kind::List ? "[" + std::to_string(i) + "]" : item.name;
    return here + (further.empty() || further.front() == '[' ? "" : ".") + further;
  }
  return {};
}
