#pragma once

#include <string>

// The other apps on the device, and this one's own folder.
namespace NbAppUtils {

void OpenApplication(const std::string& identifier);  // an app that is not there is logged
bool IsApplicationInstalled(const std::string& identifier);
std::string GetAndroidDirectory();  // where saves lie

}  // namespace NbAppUtils
