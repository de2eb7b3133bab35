#pragma once

#include <cstddef>
#include <exception>
#include <functional>
#include <string>
#include <string_view>

// What a log entry is about: an object, written as "name (type)", or nothing.
struct LogContext {
  LogContext() = default;
  LogContext(std::nullptr_t) {}
  template <class T>
  requires requires(const T* thing) { thing->Description(); }
  LogContext(const T* thing) : text(thing ? thing->Description() : std::string()) {}

  std::string text;
};

// The engine log, on standard error. Usable from any thread.
namespace Log {

enum class Kind { Information, Warning, Error, Exception };

void Information(std::string_view text, const LogContext& context = {});
void Warning(std::string_view text, const LogContext& context = {});
void Error(std::string_view text, const LogContext& context = {});
// `where` names the hook, handler or step that threw.
void Exception(const std::exception& exception, std::string_view where, const LogContext& context = {});

struct Entry {
  Kind kind;
  std::string text;
  std::string context;
};
// Hears every entry, on the thread that wrote it. An empty one ends it. Answers the listener that was there.
using Listener = std::function<void(const Entry&)>;
Listener SetListener(Listener listener);

}  // namespace Log
