#pragma once

#include <cstdint>
#include <span>

// What comes from the net, or from another game of the family.
namespace OutsideTargets {

void ReadPictures(std::span<const std::uint8_t> bytes);
void ReadRecords(std::span<const std::uint8_t> bytes);     // as JSON
void ReadTravellers(std::span<const std::uint8_t> bytes);  // a file of a thing that another room has written
void ReadRequests(std::span<const std::uint8_t> bytes);    // to the game that keeps the save

}  // namespace OutsideTargets
