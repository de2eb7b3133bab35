/*
 * Turns values into text and hands it to the engine's log under the matching severity. Format
 * fills placeholders from messages that have already become text.
 */
#include "framework/utility/Debug.h"

#include <fmt/args.h>
#include <fmt/format.h>

#include "engine/device/Device.h"
#include "engine/time/Date.h"

namespace Debug {

// Gives the shortest digits that read back as the same number: 0.1, where std::to_string would
// write 0.100000.
Message::Message(float number) : text(fmt::to_string(number)) {}
Message::Message(double number) : text(fmt::to_string(number)) {}

void LogInfo(const Message& message, const LogContext& context) { ::Log::Information(message.text, context); }
void LogWarning(const Message& message, const LogContext& context) { ::Log::Warning(message.text, context); }
void LogError(const Message& message, const LogContext& context) { ::Log::Error(message.text, context); }
void LogException(const std::exception& exception, const LogContext& context) {
  ::Log::Exception(exception, "game code", context);
}

void LogFrameworkError(const Message& message, const LogContext& context, std::string_view color) {
  // An empty colour means that the caller named none.
  if (color.empty()) color = DEFAULT_TEXT_COLOR;
  LogError(
      fmt::format("[{}] <color={}>### {}</color>", Date::Local().Format("%H:%M:%S"), color, message.text),
      context);
}

std::string Format(std::string_view format, std::initializer_list<Message> values) {
  fmt::dynamic_format_arg_store<fmt::format_context> arguments;
  // Stores references instead of copies, which works because the messages outlive the vformat call
  // below.
  for (const Message& value : values) arguments.push_back(std::cref(value.text));
  // A placeholder without a value throws fmt::format_error. So does a numeric specification such
  // as "{0:.2f}", since the values arrive as strings.
  return fmt::vformat(format, arguments);
}

bool IsDebugBuild() { return Device::Get().isDevelopmentBuild; }

}  // namespace Debug
