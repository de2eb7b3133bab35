#pragma once

// Networks measure screens in units that are as long on all devices.
namespace AdSystemUtils {

inline constexpr float kUnitsPerInch = 160;
inline constexpr int WaitRewardMilliseconds = 3000;  // after a film has closed, for the network to tell

float GetDPI();
int GetPixelsHeight(int size);

}  // namespace AdSystemUtils
