#pragma once

#include <memory>
#include <utility>

#include "engine/device/Device.h"

// The device as it is, except for what it lacks until a test gives it some.
template <class Changed>
struct ChangedDevice : Device {
  explicit ChangedDevice(const Device& other) : Device(other) {}

  // From now on.
  static Changed* Use() {
    auto made = std::make_unique<Changed>(Device::Get());
    Changed* device = made.get();
    Device::Use(std::move(made));
    return device;
  }
};

struct FullDevice : ChangedDevice<FullDevice> {
  using ChangedDevice::ChangedDevice;
  int FreeStorage() const override { return space; }
  int space = 99;
};

struct Laptop : ChangedDevice<Laptop> {
  using ChangedDevice::ChangedDevice;
  double SecondsAsleep() const override { return asleep; }
  double asleep = Device::SecondsAsleep();
};

struct OfflineDevice : ChangedDevice<OfflineDevice> {
  using ChangedDevice::ChangedDevice;
  bool IsInternetReachable() const override { return isReachable; }
  bool isReachable = false;
};
