#pragma once

#include <algorithm>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflection/Markers.h"

// Which of several values a place shows.
struct RUNTIME ABCustomization {
  std::string Name;    // of the option
  std::string Option;  // its value
  int OptionIndex = 0;
  bool IsMainAB = false;  // the one that reports tell of
};

// The same with the place where it is seen, as reports and files have it.
struct FullABCustomization {
  std::string Path;
  std::string Key;
  std::string Value;
  int ValueIndex = 0;
  bool IsMainAB = false;
};

// Names the place where a game is shown, step by step: a view, then a part of it.
struct RUNTIME Customizer {
  std::string Name;
  std::vector<ABCustomization> Customizations = {};
  std::shared_ptr<Customizer> Children = nullptr;

  std::string FullPath() const { return Children ? Name + '.' + Children->FullPath() : Name; }

  std::vector<FullABCustomization> GetFullCustomizations(const std::string& parent = {}) const {
    const std::string path = parent.empty() ? Name : parent + '.' + Name;
    std::vector<FullABCustomization> all;
    for (const ABCustomization& one : Customizations) {
      all.push_back({path, one.Name, one.Option, one.OptionIndex, one.IsMainAB});
    }
    if (Children) std::ranges::copy(Children->GetFullCustomizations(path), std::back_inserter(all));
    return all;
  }
};

// A part of a larger view.
inline Customizer Within(std::string view, Customizer part) {
  return {std::move(view), {}, std::make_shared<Customizer>(std::move(part))};
}

// Which value of its main option a place showed, or -1 when there is only one.
inline int GetABIndex(const std::vector<FullABCustomization>& customizations, const std::string& sender) {
  for (const FullABCustomization& one : customizations) {
    if (one.Path == sender && one.IsMainAB) return one.ValueIndex;
  }
  return -1;
}
