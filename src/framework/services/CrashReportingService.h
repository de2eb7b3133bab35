#pragma once

#include <exception>

// Tells those who build the game of failures that the game has survived.
class CrashReportingService {
 public:
  static void LogException(const std::exception& exception);
};
