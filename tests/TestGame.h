#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/app/App.h"
#include "engine/input/Keys.h"
#include "engine/log/Log.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Scene.h"
#include "engine/time/Time.h"

class RectTransform;

// Plays a game without a window: the whole app, with folders, clock and random numbers of its own. Link
// test_game.
//
//   TestGame game;  // an empty scene, which SceneObject::Create fills
//   TestGame game({.scene = "Kitchen"});  // of the sample town
//   TestGame game({.content = "tests/framework/rooms/content", .scene = "Attic"});
//
//   game.Look("shelf");                          // slides the room along until it is in the middle
//   game.Carry("cup", "shelf");                  // there, until it lies
//   game.Press("cup");                           // the first active object of that name, at its middle
//   game.Move({2, 1.5f}, 0.5f);                  // to a point of the world, within half a second
//   game.Release();
//   game.Press("lamp", 1), game.Release(1);      // with a second finger
//   game.Wait(0.2f);
//   EXPECT_EQ(game.Get<Lamp>("lamp")->isOn, true);
//   game.Put("apple", {2, 1});                   // another one, as content describes it
//   EXPECT_EQ(game.HolderOf("apple"), "plate");
//
//   game.Pause(), game.Resume();                 // the home button, and back
//   game.Restart();                              // quits, and begins anew with the same files
//   game.Restart(TestGame::Ending::Killed);      // the same without the pause in which games save
//   EXPECT_THAT(game.Errors(), IsEmpty());       // whatever was logged as error or exception
//
// A fixture holds it as a member. Every touch takes a frame, so that the game has seen it. Pointers into the
// game end with Restart.
class TestGame {
 public:
  struct Setup {
    // A folder, from the top of the project; the sample town's when there is only a scene.
    std::string content = {};
    std::string scene = {};  // "loading" starts as a player does
    // Where all files of the game go; otherwise a folder that ends with the test.
    std::filesystem::path data = {};
    std::uint64_t seed = 1;
    std::string app = "town";  // which game of the family
    bool survives = false;     // goes on after a use of nullptr, as it does for players
  };
  enum class Ending { Quit, Killed };

  explicit TestGame(Setup setup);
  TestGame() : TestGame(Setup()) {}
  ~TestGame();

  // --- time ---

  void Step(int frames = 1);  // throws when a scene does not load, with the reason
  void Wait(float seconds);   // of more than an hour only the last minute is played
  // Answers whether it became true in time.
  bool WaitUntil(const std::function<bool()>& condition, float mostSeconds = 10);

  void Load(const std::string& scene);  // in place of the others
  void Pause();
  void Resume() { _app->SetInFront(true); }
  void Quit();  // closes the window, as a player would
  void Restart(Ending ending = Ending::Quit);
  void StartAnother(std::string app, Ending ending = Ending::Quit);  // of the family, with the same files

  // --- things ---

  // The first active one of that name, with "apple#2" the second, with "table/apple" one below a table, with
  // "table#2/apple" one below the second, or any other end of its path from the scene down. Throws when there
  // is none.
  SceneObject* Find(std::string_view name, Inactive others = Inactive::Skip) const;
  SceneObject* FindIfAny(std::string_view name, Inactive others = Inactive::Skip) const;  // or nullptr
  template <class T>
  T* Get(std::string_view name) const {
    return Find(name)->GetBelow<T>(Inactive::Include);
  }

  SceneObject* Put(const std::string& thing, Vector2 place);  // a copy that keeps the name
  std::string HolderOf(std::string_view name) const;          // what it is a part of, or "nothing"
  static std::string PathOf(const SceneObject* object);       // from the top of its scene
  static std::string NameOf(const Scene* scene);              // "Kitchen", also when it comes from a save

  // --- fingers ---

  // A point of the world, or the middle of an object or control.
  class Spot {
   public:
    Spot(float x, float y) : _point{x, y} {}
    Spot(Vector2 point) : _point(point) {}
    Spot(const SceneObject* object) : _object(object) {}
    Spot(std::string name) : _name(std::move(name)) {}
    Spot(const char* name) : _name(name) {}

   private:
    friend TestGame;
    const SceneObject* FindIn(const TestGame& game) const;  // nullptr for a point
    Vector2 _point;
    const SceneObject* _object = nullptr;
    std::string _name;
  };

  void Press(const Spot& spot, int finger = 0);
  void Move(const Spot& spot, float seconds = 0, int finger = 0);
  void Release(int finger = 0);
  void Tap(const Spot& spot, int finger);
  // These take the first finger that holds nothing.
  void Tap(const Spot& spot);
  void TapQuickly(const Spot& spot, int times);      // as small children do, whatever appears there meanwhile
  void Carry(const Spot& thing, const Spot& place);  // until it lies still, or is gone
  void Look(const Spot& spot);                       // pulls the room along until that is in the middle
  Vector2 PlaceOf(const Spot& spot) const;           // in the world
  // On the screen, in pixels. Throws when it is off the screen.
  Vector2 Pixels(const Spot& spot) const;
  static Vector2 MiddleOf(const RectTransform& control);
  // The point of the world whose pixels these are.
  static Vector2 PointAt(Vector2 pixels);

  void Press(Key key);  // and lets go
  void SetScreen(int width, int height);

  // --- sound ---

  void Record();                   // what the speakers would play, from now on
  std::vector<float> TakeSound();  // since the last call, left and right in turn

  // --- log ---

  std::vector<std::string> TakeLog();  // since the last call
  // Of the whole test, and whatever is worse.
  std::vector<std::string> Errors(Log::Kind least = Log::Kind::Error) const;

  ManualClock clock;
  const std::filesystem::path data;

 private:
  void Start();
  void WatchScenes();
  void Hear(float seconds);
  SceneObject* FindBelow(const Transform* top, std::string_view name, Inactive others) const;
  int FreeFinger() const;
  void PullRoom(float way);
  void WaitUntilItLies(const Ref<Transform>& thing);

  Setup _setup;
  const bool _ownsData;
  std::filesystem::path _files;  // of whichever game came first
  std::string _whyNoScene;
  std::map<int, Vector2> _fingers;  // where they are, in pixels
  bool _records = false;
  std::vector<float> _sound;
  mutable std::mutex _mutex;  // workers log too
  std::vector<std::string> _log;
  std::vector<Log::Entry> _errors;
  Log::Listener _listenerBefore;
  std::optional<App> _app;
};
