#pragma once

#include <string>

#include "engine/objects/Event.h"

struct SDL_Window;

// The window that the game is played in.
class Window {
 public:
  Event<> onExpose;        // it has to be drawn anew, and Screen knows its size
  Event<bool> onFocus;     // gained or lost
  Event<bool> onMinimise;  // or restored
  Event<> onClose;         // the player asks for it; the window stays
  Event<> onLost;          // with its display; the process ends as soon as all have heard it

  static Window& Get();
  ~Window();

  // Throws when there is no display. From then on each frame is drawn in it; nothing may have been drawn
  // before. F11 switches between a window and the whole screen.
  void Open(const std::string& title, int width, int height, bool fillsScreen = false);
  bool IsOpen() const { return _window; }
  SDL_Window* Handle() const { return _window; }
  // Of its screen; 0 when unknown.
  float DotsPerInch() const;
  int RefreshRate() const;  // pictures a second
  void KeepAwake(bool awake);

  // Passes on what happened since the last call: fingers and keys to the game, the rest to the events. To be
  // called before each frame, and also while none run.
  void Pump();

 private:
  void SwitchToScreen();  // and back
  void TakeSize();
  void TakeChange(int what);

  SDL_Window* _window = nullptr;
  int _width = 0, _height = 0;  // while it does not fill the screen
  int _mouseButton = 0;         // the one that is the finger until it is up: small children press any
};
