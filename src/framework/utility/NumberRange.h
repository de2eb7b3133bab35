#pragma once

#include <string>
#include <vector>

#include "engine/reflection/Markers.h"

// Whole numbers between two different bounds. Nothing lies in a range whose minimum is the larger one.
class STORED NumberRange {
 public:
  enum class ComparisonMethod { EqMinOnly, EqMaxOnly, EqNone, Eq };  // which bounds belong to it

  NumberRange() = default;
  NumberRange(int min, int max, std::string name = "unnamed");  // throws when they are equal

  int Minimum() const { return _nrMin; }
  int Maximum() const { return _nrMax; }
  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }

  bool Verify(int nr, ComparisonMethod mode = ComparisonMethod::Eq) const;
  std::vector<int> GetArray() const;  // all of them, ascending, with both bounds
  std::string ToString() const;       // "[0-1]"

 private:
  STORED int _nrMin = 0;
  STORED int _nrMax = 1;
  STORED std::string _name = "unnamed";
};
