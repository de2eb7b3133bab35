#pragma once

enum class Key {
  Back,    // of a phone; Escape on a keyboard
  Camera,  // Ctrl+F12
  Bell,    // B
  Reload,  // Ctrl+F5
  Space,
  Count
};

namespace Keys {

bool WentDown(Key key);  // in this frame
bool IsHeld(Key key);

// What keyboard, tests and scripts report, seen from the next frame on.
void Press(Key key);
void Release(Key key);

}  // namespace Keys
