#pragma once

#include <memory>
#include <utility>

#include "engine/device/Device.h"

// Has no space left, until a test gives it some.
struct FullDevice : Device {
  explicit FullDevice(const Device& other) : Device(other) {}
  int FreeStorage() const override { return space; }
  int space = 99;

  // From now on.
  static FullDevice* Use() {
    auto made = std::make_unique<FullDevice>(Device::Get());
    FullDevice* device = made.get();
    Device::Use(std::move(made));
    return device;
  }
};
