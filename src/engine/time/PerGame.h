#pragma once

// State that belongs to a game and not to the process: registries, static events, `Instance`s. It is made
// when it is first asked for and goes with the game, what was made last first, so that several games can run
// one after the other in one process.
//
//   inline PerGame<std::vector<Spawner*>> spawners;
//   spawners->push_back(this);
//
// Main thread only.
class GameState {
 public:
  // Takes down all state of the game that ends.
  static void End();

 protected:
  constexpr GameState() = default;
  ~GameState() = default;
  void Remember();

 private:
  virtual void Clear() = 0;
  GameState* _madeBefore = nullptr;
};

template <class T>
class PerGame final : GameState {
 public:
  constexpr PerGame() = default;

  T& operator*() {
    if (!_value) [[unlikely]]
      Make();
    return *_value;
  }
  T* operator->() { return &**this; }

  // For code that runs while the game is taken down: does not make it.
  T* IfMade() const { return _value; }

 private:
  void Make() {
    // Remembered after it is made: whatever its constructor asks for outlives it.
    _value = new T();
    Remember();
  }
  void Clear() override {
    T* value = _value;
    delete value;
    _value = nullptr;
  }

  T* _value = nullptr;
};
