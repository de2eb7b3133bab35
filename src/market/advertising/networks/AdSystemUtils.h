#pragma once

// Screens are measured in units of which 160 make an inch.
namespace AdSystemUtils {

inline constexpr int WaitRewardMilliseconds = 3000;  // after a film has closed, for the network to tell

float GetDPI();
int GetPixelsHeight(int size);

}  // namespace AdSystemUtils
