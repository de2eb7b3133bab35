/*
 * Passes questions about apps on to Device, and logs a failed start instead of throwing.
 */
#include "framework/files/NbAppUtils.h"

#include <stdexcept>

#include "engine/device/Device.h"
#include "engine/log/Log.h"

void NbAppUtils::OpenApplication(const std::string& identifier) {
  if (Device::Get().OpenApp(identifier)) return;
  Log::Exception(std::runtime_error("Cannot open " + identifier), "OpenApplication");
}

bool NbAppUtils::IsApplicationInstalled(const std::string& identifier) {
  return Device::Get().IsInstalled(identifier);
}

// Absolute and without symbolic links; throws when the folder does not exist.
std::string NbAppUtils::GetAndroidDirectory() { return std::filesystem::canonical(Device::Get().files); }
