#include "engine/input/Keys.h"

#include <array>
#include <cstddef>
#include <utility>

#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

namespace {

struct KeyState {
  bool isDown = false;      // as reported
  bool wasPressed = false;  // since the last frame
  bool wentDown = false;    // as this frame sees it
  bool isHeld = false;
};

struct Keyboard {
  Keyboard();
  std::array<KeyState, std::size_t(Key::Count)> keys;
  KeyState& operator[](Key key) { return keys[std::size_t(key)]; }
};

PerGame<Keyboard> keyboard;

Keyboard::Keyboard() {
  FrameLoop::Add(Phase::Input, [] {
    for (KeyState& key : keyboard->keys) {
      key.wentDown = std::exchange(key.wasPressed, false);
      key.isHeld = key.isDown || key.wentDown;  // however short the press was
    }
  });
}

}  // namespace

namespace Keys {

bool WentDown(Key key) { return (*keyboard)[key].wentDown; }
bool IsHeld(Key key) { return (*keyboard)[key].isHeld; }

void Press(Key key) {
  KeyState& state = (*keyboard)[key];
  state.wasPressed |= !state.isDown;  // held, it repeats
  state.isDown = true;
}

void Release(Key key) { (*keyboard)[key].isDown = false; }

}  // namespace Keys
