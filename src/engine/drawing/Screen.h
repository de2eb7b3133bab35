#pragma once

#include "engine/maths/Vector.h"

// What the player looks at: the window, or a picture in memory where there is none. In pixels, from the lower
// left corner.
namespace Screen {

int Width();
int Height();
inline float Ratio() { return float(Width()) / float(Height()); }  // of width to height
void SetSize(int width, int height);                               // the window does this when there is one

int RefreshRate();  // pictures a second that it shows; 0 when unknown
void SetRefreshRate(int picturesPerSecond);

}  // namespace Screen
