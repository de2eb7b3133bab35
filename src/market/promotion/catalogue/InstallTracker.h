#pragma once

#include <cstdint>
#include <optional>

#include "engine/objects/Task.h"
#include "framework/services/Customizer.h"

// Tells a new game of the family who has recommended it. The game that did so leaves a record among its
// files, where the new one finds it at its start.

struct STORED InstallTrackEntry {
  InstallTrackEntry() = default;
  InstallTrackEntry(std::string target, const Customizer& place);  // by this game, now

  std::string SenderApplication;
  std::string TargetApplication;
  std::string Sender;  // the place where somebody tapped
  std::vector<FullABCustomization> Customizations;
  std::int64_t _generateTime = 0;  // ticks in UTC, with the highest bit set

  bool IsFresh() const;
};

// Leaves a record, which replaces an older one for the same game. Errors are only logged.
void AddInstallTrackEntry(const InstallTrackEntry& entry);
// Takes the record that another game has left for this one in the last hour. That game has to be running.
Task<std::optional<InstallTrackEntry>> TryGetInstallTrackEntry();
