#pragma once

#include <string>
#include <string_view>

// The life of a game around its frames, from its first scene to the end of its world:
//
//   App app("content");
//   app.OpenWindow("The little town");  // otherwise the same game is drawn in memory, without sound
//   app.Start();
//   app.Run();
//
// In the background no frame runs and game time stands still. Everybody hears there that the focus is lost,
// then that the game is paused; back in front, that the focus is gained, then that the game goes on. It saves
// when it is paused, so quitting pauses it first.
class App {
 public:
  explicit App(const std::string& contentFolder);
  ~App();  // takes the world down at once, without a pause
  App(const App&) = delete;
  App& operator=(const App&) = delete;

  // And the speakers. Throws when there is no display.
  void OpenWindow(const std::string& title, bool fillsScreen = false);
  void Start(std::string_view scene = "loading");

  // Frames at the rate that the game asks for, until the player or the game quits.
  void Run();

  // For whoever steps time alone, as tests do.
  void Step();  // one frame, unless it is in the background
  bool IsInFront() const { return _isInFront; }
  void SetInFront(bool isInFront);

 private:
  bool HasSlept();
  void GiveBackMemory();
  void EndAtOnce();
  void TakeScreen();
  void TakeFocus(bool hasFocus);
  void TakeMinimised(bool isMinimised);

  bool _isInFront = true;
  bool _hasFocus = true;
  bool _isMinimised = false;
  double _lastGiveBack = 0;  // by game time
  double _asleep;            // seconds, up to this frame
};
