#pragma once

#include <concepts>
#include <string>
#include <string_view>

#include "engine/log/Log.h"

// What game code writes to the log with. The engine and the utilities write to the log themselves.
namespace Debug {

// Rich-text colours for framework traces.
inline constexpr std::string_view DEFAULT_TEXT_COLOR = "white";
inline constexpr std::string_view LOAD_TEXT_COLOR = "green";
inline constexpr std::string_view SAVE_TEXT_COLOR = "blue";
inline constexpr std::string_view INPUT_TEXT_COLOR = "magenta";
inline constexpr std::string_view RESET_TEXT_COLOR = "red";
inline constexpr std::string_view NAVIGATORS_TEXT_COLOR = "orange";
inline constexpr std::string_view AUTO_BUILD_CHECKER_COLOR = "yellow";

// Whatever can be written: a text, a number, an exception, an object. Nothing for nullptr.
struct Message {
  Message(std::nullptr_t) {}
  Message(const char* message) : text(message) {}
  Message(std::string_view message) : text(message) {}
  Message(const std::string& message) : text(message) {}
  Message(const std::exception& exception) : text(exception.what()) {}
  Message(bool value) : text(value ? "True" : "False") {}
  Message(std::integral auto number) : text(std::to_string(number)) {}
  Message(float number);
  Message(double number);
  template <class T>
  requires std::constructible_from<LogContext, const T*> Message(const T* thing)
      : text(LogContext(thing).text) {}

  std::string text;
};

void LogInfo(const Message& message, const LogContext& context = {});
void LogWarning(const Message& message, const LogContext& context = {});
void LogError(const Message& message, const LogContext& context = {});
void LogException(const std::exception& exception, const LogContext& context = {});

// "[14:05:09] <color=white>### Save failed: disk full</color>"
void LogFrameworkError(const Message& message, const LogContext& context = {}, std::string_view color = {});

// With the values in the places "{0}", "{1}" and so on.
std::string Format(std::string_view format, std::initializer_list<Message> values);
void LogFormat(std::string_view format, const auto&... values) { LogInfo(Format(format, {values...})); }
void LogWarningFormat(std::string_view format, const auto&... values) {
  LogWarning(Format(format, {values...}));
}
void LogErrorFormat(std::string_view format, const auto&... values) { LogError(Format(format, {values...})); }
void LogFormat(const LogContext& context, std::string_view format, const auto&... values) {
  LogInfo(Format(format, {values...}), context);
}
void LogWarningFormat(const LogContext& context, std::string_view format, const auto&... values) {
  LogWarning(Format(format, {values...}), context);
}
void LogErrorFormat(const LogContext& context, std::string_view format, const auto&... values) {
  LogError(Format(format, {values...}), context);
}

// Several values joined with nothing in between.
void LogCat(const auto&... values) { LogInfo((Message(values).text + ...)); }
void LogInfoCat(const auto&... values) { LogInfo((Message(values).text + ...)); }
void LogWarningCat(const auto&... values) { LogWarning((Message(values).text + ...)); }
void LogErrorCat(const auto&... values) { LogError((Message(values).text + ...)); }

bool IsDebugBuild();

}  // namespace Debug
