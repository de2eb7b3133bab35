#pragma once

#include <filesystem>

#include "engine/drawing/DrawList.h"

class Camera;

// Puts on the screen what the cameras see, and above it what others add.
namespace Drawing {

// For what is drawn after the world, such as controls, in order of adding. The list measures in screen pixels
// from the lower left corner.
void AddOverlay(void (*draw)(DrawList& list));
// The same between the things of the main camera and those that fingers hold.
void AddBelowHeldThings(void (*draw)(DrawList& list));
void DrawBelowHeldThings(DrawList& list);  // for that camera

// Whether cameras draw on the screen. While something else covers it, a new room gets its pictures bit by bit
// and not all in one frame.
void ShowWorld(bool isShown);
bool IsWorldShown();

// Into the window. With a window each frame does this.
void DrawScreen();
// What a window shows or would show.
Bitmap Screenshot();
void SaveScreenshot(const std::filesystem::path& path);  // as PNG

// Into the camera's own target.
void Draw(const Camera& camera);

int CallCount();  // that the last screen took

}  // namespace Drawing
