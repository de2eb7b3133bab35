#include "framework/shell/CoreAppInformationSaver.h"

#include "engine/device/Device.h"
#include "engine/json/Json.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/utility/Debug.h"

using namespace FileInterfaceExtensions;

constexpr char kCoreAppInformationFileName[] = "CoreAppInformation";

CoreAppInformationSaver::CoreAppInformation CoreAppInformationSaver::Load() {
  CoreAppInformation information;
  SimpleFileInterface files(Device::Get().persistentData);
  try {
    const std::string path = files.RootPath() + "/" + kCoreAppInformationFileName;
    if (files.FileExists(path)) Json::Read(ReadAllText(files, path), information);
  } catch (const std::exception& failure) {
    Debug::LogWarningCat("What was told about the hub app cannot be read: ", failure);
  }
  return information;
}

void CoreAppInformationSaver::Save(const CoreAppInformation& information) {
  SimpleFileInterface files(Device::Get().persistentData);
  try {
    WriteAllText(files, files.RootPath() + "/" + kCoreAppInformationFileName, Json::Write(information));
  } catch (const std::exception& failure) {
    Debug::LogWarningCat("What was told about the hub app cannot be kept: ", failure);
  }
}
