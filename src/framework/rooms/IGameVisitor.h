#pragma once

#include <string>

// Somebody who belongs to a game of the family, and is at home only while that is on the device.
class IGameVisitor {
 public:
  virtual ~IGameVisitor() = default;

  virtual bool IsAppInstalled() const = 0;
  virtual std::string BundleId() const = 0;
};
