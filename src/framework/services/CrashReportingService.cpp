#include "framework/services/CrashReportingService.h"

#include "engine/device/Cloud.h"
#include "framework/utility/Debug.h"

void CrashReportingService::LogException(const std::exception& exception) {
  Debug::LogErrorCat("$$$ ", exception);
  try {
    std::rethrow_if_nested(exception);
  } catch (const std::exception& cause) {
    // The report shows one message only: where it failed, and why.
    const std::string message = std::string("$$$ ") + exception.what() + " : " + cause.what();
    return Cloud::Get().Report(std::runtime_error(message));
  }
  Cloud::Get().Report(exception);
}
