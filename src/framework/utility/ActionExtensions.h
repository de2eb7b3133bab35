/*
 * Runs a callable once and returns the elapsed time in milliseconds; the second overload also logs
 * it. An exception from the callable passes through, and then nothing is logged.
 */
#pragma once

#include <chrono>

#include "framework/utility/Debug.h"

// How long something takes.
template <class Method>
std::chrono::duration<double, std::milli> MeasureTime(Method&& method) {
  // A steady clock keeps running evenly when somebody sets the system time.
  const auto start = std::chrono::steady_clock::now();
  method();
  return std::chrono::steady_clock::now() - start;
}
// And writes it to the log.
template <class Method>
std::chrono::duration<double, std::milli> MeasureTime(Method&& method, std::string message,
                                                      const LogContext& context = {}) {
  const auto time = MeasureTime(method);
  if (!message.empty()) message += "  ";
  Log::Information(message + "Elapsed miliseconds: " + Debug::Message(time.count()).text, context);
  return time;
}
