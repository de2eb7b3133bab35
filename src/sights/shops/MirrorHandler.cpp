/*
 * Keeps either the reflection or its picture, depending on the device's memory, and destroys the
 * other at the start.
 */
#include "sights/shops/MirrorHandler.h"

#include "engine/device/Device.h"

namespace {

constexpr int kEnoughMemory = 600;  // MB

}  // namespace

void MirrorHandler::OnStart() {
  const bool isEnough = Device::Get().memory >= kEnoughMemory;
  if (!isEnough && dummyObject) dummyObject->SetActive(true);
  Destroy(isEnough ? dummyObject : reflection);
}
