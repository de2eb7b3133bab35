/*
 * Plays the app for a test: it sets up a device, a clock and a seed, finds objects by name, moves
 * fingers over the screen and collects log and sound. Nothing happens between calls, since time
 * passes in Step, one frame after the other, and fingers, keys and waits all go through it. Start
 * builds the app and runs again at each restart, while the data folder and the files stay. What a
 * test cannot do, such as tapping a thing that is off the screen, is thrown as a runtime_error.
 */
#include "tests/TestGame.h"

#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <charconv>
#include <cmath>
#include <csignal>
#include <set>
#include <stdexcept>

#include "engine/audio/Speakers.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/RectTransform.h"
#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Renderer.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/input/Touch.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/physics/Collider2D.h"
#include "engine/scenes/Resources.h"
#include "engine/time/MainThread.h"
#include "engine/time/Random.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/input/IBlocker.h"
#include "framework/input/IInput.h"

namespace fs = std::filesystem;

namespace {

constexpr float kWaySeconds = 0.5f, kAimSeconds = 0.2f;  // of a finger that carries something
constexpr float kQuickTap = 0.1f, kBetweenTaps = 0.2f;
constexpr float kStillTime = 0.2f;    // seconds after which a thing lies
constexpr float kNearMiddle = 30;     // pixels
constexpr int kMostPulls = 40;        // along the longest room, and more
constexpr float kWidestPull = 0.75f;  // in widths of the screen
constexpr int kPullFrames = 30;
constexpr float kPauseHeard = 0.2f;  // seconds: the speakers go on while the app is put away
constexpr float kLongestPlay = 3600, kLastMinute = 60;  // seconds that are waited for

fs::path MakeFolder() {
  std::string name = fs::temp_directory_path() / "town-test-XXXXXX";
  // The X's are replaced in the string itself, so it has to be one that can be written to.
  return mkdtemp(name.data());
}

// Whether a path of names ends at this object: "apple", "table/apple", "Kitchen/table/apple". One that is not
// whole leaves out what lies in between: "baker/Mouth Socket".
bool IsCalled(const SceneObject* object, std::string_view path, bool isWhole) {
  // Goes up from the object and takes the last name off the path at each match. For "baker/Mouth
  // Socket" the socket itself has to match; a head between the two is passed over unless the path
  // is whole.
  for (const Transform* at = object->transform; at; at = at->Parent()) {
    const std::size_t slash = path.rfind('/');
    if (at->Name() == path.substr(slash + 1)) {
      if (slash == path.npos) return true;
      path = path.substr(0, slash);
    } else if (isWhole || at == object->transform) {
      return false;
    }
  }
  // The top is reached with a name left over, which can still be that of the scene, as "Kitchen"
  // in "Kitchen/table".
  return path == TestGame::NameOf(object->scene);
}

// An object counts as below itself.
bool IsBelow(const Transform* one, const Transform* top) {
  while (one && one != top) one = one->Parent();
  return one;
}

// Of "apple#2".
std::size_t NumberIn(std::string_view digits) {
  std::size_t number = 0;
  const char* const end = digits.data() + digits.size();
  // "2x" fails because reading stops before the end; an empty text and a number too large leave
  // the 0, which fails as well.
  if (std::from_chars(digits.data(), end, number).ptr == end && number > 0) return number;
  throw std::runtime_error("expected a number from 1 behind #, and not " + std::string(digits));
}

// Of its collider, or of what is seen of it.
Vector2 Middle(const SceneObject* object) {
  if (const auto* collider = object->GetBelow<Collider2D>()) return collider->WorldBounds().center.XY();
  if (const auto* renderer = object->GetBelow<Renderer>()) return renderer->WorldBounds().center.XY();
  return object->transform->Position().XY();
}

// Whatever the machine is. Nobody who tests wants to see pages in the browser.
class OnlineDevice : public Device {
 public:
  using Device::Device;
  bool IsInternetReachable() const override { return true; }

 protected:
  bool Open(const std::string&) override { return true; }
};

// For whoever has typed a name that nothing has: what has it as a part of its own.
std::string NamesLike(std::string_view path) {
  // Without a slash rfind gives npos, and adding 1 makes that 0: the whole path is the word.
  const std::string_view word = path.substr(path.rfind('/') + 1);
  const std::vector<Transform*> all = Scenes::All<Transform>(Inactive::Include);
  // Sorts the names and keeps each one once, however many objects share it.
  std::set<std::string> names;
  for (const Transform* one : all) {
    const std::string& name = one->object->name;
    const auto isSame = [](char a, char b) { return std::tolower(a) == std::tolower(b); };
    if (!std::ranges::search(name, word, isSame).empty()) {
      names.insert(one->object->IsActive() ? name : name + " (hidden)");
    }
  }
  std::string text;
  for (const std::string& name : names) text += (text.empty() ? "; there are " : ", ") + name;
  return text;
}

void AddCamera() {
  SceneObject* camera = SceneObject::Create("camera");
  camera->tag = "MainCamera";
  camera->transform->SetPosition({0, 0, -10});
  camera->Add<Camera>();
}

}  // namespace

// The folder is chosen from setup.data before setup is moved away. The listener is in place before
// Start, so that the log of the start is caught too; it locks, as entries may come from other
// threads.
TestGame::TestGame(Setup setup)
    : data(setup.data.empty() ? MakeFolder() : setup.data),
      _setup(std::move(setup)),
      _ownsData(_setup.data.empty()),
      _listenerBefore(Log::SetListener([this](const Log::Entry& entry) {
        std::lock_guard lock(_mutex);
        _log.push_back(entry.text);
        if (entry.kind >= Log::Kind::Warning) _errors.push_back(entry);
      })) {
  Start();
}

TestGame::~TestGame() {
  // The app goes first: what it logs or writes while it ends still finds the listener and the
  // folder.
  _app.reset();
  Log::SetListener(_listenerBefore);
  if (_ownsData) fs::remove_all(data);
}

void TestGame::Start() {
  auto device = std::make_unique<OnlineDevice>(_setup.app);
  device->KeepFoldersIn(data);
  // The first device's files are kept and handed to each later one, so an app that is started anew
  // finds what the last one stored.
  if (_files.empty()) _files = device->files;
  device->files = _files;
  device->language = "English";
  // The device has to be in use before its files are asked for below and before the app is made.
  Device::Use(std::move(device));
  Time::SetClock(&clock);
  // The same seed at each start makes chance repeat itself.
  Random::Seed(_setup.seed);
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));

  const bool hasContent = !_setup.content.empty() || !_setup.scene.empty();
  fs::path content = PROJECT_FOLDER / (_setup.content.empty() ? "content" : _setup.content);
  // Neither content nor scene was asked for, so the app gets an empty folder. With a scene alone
  // it gets the project's "content".
  if (!hasContent) fs::create_directories(content = data / "no content");
  _app.emplace(content);
  if (!_setup.survives) std::signal(SIGSEGV, SIG_DFL);  // the test ends where it happens
  // Record opens the speakers only at its first call, so an app started later gets them here.
  if (_records) Speakers::Get().OpenInMemory();
  if (hasContent) WatchScenes();
  if (_setup.scene.empty()) {
    AddCamera();
  } else {
    Load(_setup.scene);
  }
}

void TestGame::WatchScenes() {
  // The error goes on to the caller as before. Its text is kept too, so that Step can throw it to
  // the test once the frame is over.
  World::Get().reader = [this, read = World::Get().reader](std::string_view name, Scene& scene) {
    try {
      return read(name, scene);
    } catch (const std::exception& error) {
      _whyNoScene = error.what();
      throw;
    }
  };
}

// --- time ---

void TestGame::Step(int frames) {
  for (; frames > 0; --frames) {
    // What the workers were given is done before the clock moves, so a frame does not depend on
    // how fast they are.
    Workers::WaitUntilIdle();
    clock.Advance(1.0 / FrameLoop::FrameRate());
    _app->Step();
    // As much sound as the frame is long, so that it keeps pace with the clock.
    Hear(1.0f / float(FrameLoop::FrameRate()));
    // Emptied as it is thrown, or each later step would throw it again.
    if (!_whyNoScene.empty()) throw std::runtime_error(std::exchange(_whyNoScene, {}));
  }
}

void TestGame::Wait(float seconds) {
  // A wait of 4000 seconds jumps over 3940 and plays only the last 60 frame by frame.
  if (seconds > kLongestPlay) {
    clock.Advance(seconds - kLastMinute);
    seconds = kLastMinute;
  }
  Step(int(std::lround(seconds * float(FrameLoop::FrameRate()))));
}

bool TestGame::WaitUntil(const std::function<bool()>& condition, float mostSeconds) {
  const double end = Time::Now() + mostSeconds;
  while (!condition()) {
    // The condition is looked at before the first frame and after each one. An app that quits ends
    // the wait early, also with false.
    if (Time::Now() > end || Device::Get().isQuitting) return false;
    Step();
  }
  return true;
}

void TestGame::Pause() {
  _app->SetInFront(false);
  // No frame is stepped here, so the sound has to be fetched by hand.
  Hear(kPauseHeard);
}

void TestGame::Load(const std::string& scene) {
  _app->Start(scene);
  Step();
  // Only after the frame is it known whether the scene brought a camera of its own.
  if (!Camera::Main()) AddCamera();
}

void TestGame::Quit() {
  Window::Get().onClose();
  _app->Run();
}

void TestGame::StartAnother(std::string app, Ending ending) {
  _setup.app = std::move(app);
  Restart(ending);
}

void TestGame::Restart(Ending ending) {
  // With another ending the app is simply taken down, without being asked to close.
  if (ending == Ending::Quit) Quit();
  _app.reset();
  // Fingers still held down belong to the old app.
  _fingers.clear();
  Start();
}

// --- things ---

SceneObject* TestGame::Find(std::string_view name, Inactive others) const {
  if (SceneObject* found = FindIfAny(name, others)) return found;
  throw std::runtime_error("nothing active is called " + std::string(name) + NamesLike(name));
}

SceneObject* TestGame::FindIfAny(std::string_view name, Inactive others) const {
  const Transform* top = nullptr;  // "table#2" of "table#2/apple"
  // Cuts off a part only at a slash behind a #, since the number has to be counted before the
  // search goes deeper. "Kitchen/table#2/apple" first finds the second "Kitchen/table", then
  // "apple" below it.
  for (std::size_t end; (end = name.find('/', name.find('#'))) != name.npos; name.remove_prefix(end + 1)) {
    const SceneObject* found = FindBelow(top, name.substr(0, end), others);
    if (!found) return nullptr;
    top = found->transform;
  }
  return FindBelow(top, name, others);
}

SceneObject* TestGame::FindBelow(const Transform* top, std::string_view name, Inactive others) const {
  const std::size_t mark = name.find('#');
  const std::string_view path = name.substr(0, mark);
  const std::size_t number = mark == name.npos ? 1 : NumberIn(name.substr(mark + 1));
  // Hidden ones count where nothing active is called so.
  for (const Inactive which : {Inactive::Skip, others}) {
    std::vector<Transform*> all = Scenes::All<Transform>(which);
    std::erase_if(all, [&](const Transform* one) {
      return (top && !IsBelow(one, top)) || !IsCalled(one->object, path, false);
    });
    // Whole matches count first: for "table/apple" an apple right below the table comes before one
    // in a bowl on it. Stable, so that the numbers otherwise follow the order of the objects.
    std::ranges::stable_partition(all,
                                  [&](const Transform* one) { return IsCalled(one->object, path, true); });
    if (!all.empty()) return number <= all.size() ? all[number - 1]->object : nullptr;
  }
  return nullptr;
}

SceneObject* TestGame::Put(const std::string& thing, Vector2 place) {
  SceneObject* copy = Copy(Resources::Load<SceneObject>(thing), place, Quaternion::kIdentity);
  // Named after the last part of the path: "food/apple" is then found as "apple".
  copy->name = fs::path(thing).filename();
  Step();
  return copy;
}

std::string TestGame::HolderOf(std::string_view name) const {
  const Transform* holder = Find(name)->transform->Parent();
  return holder ? holder->object->name : "nothing";
}

std::string TestGame::PathOf(const SceneObject* object) {
  const Transform* above = object->transform->Parent();
  return above ? PathOf(above->object) + "/" + object->name : object->name;
}

// A name without "Load(" stays whole, because find then gives npos.
std::string TestGame::NameOf(const Scene* scene) { return scene->name.substr(0, scene->name.find("Load(")); }

// --- fingers ---

// The one in front that shows it.
static const Camera& CameraFor(Vector2 point, const SceneObject* object) {
  // The main camera serves if no other shows the point. Later cameras replace earlier ones, and
  // those that draw into a target are left out. For a bare point a camera needs to show some
  // layer, whichever it is.
  const Camera* found = Camera::Main();
  for (const Camera* camera : Camera::All()) {
    const bool isSeen = object ? camera->cullingMask.Contains(object->layer) : camera->cullingMask.mask != 0;
    if (!camera->target && isSeen && camera->Area().Contains(camera->WorldToScreen(point))) found = camera;
  }
  if (!found) throw std::runtime_error("there is no camera");
  return *found;
}

const SceneObject* TestGame::Spot::FindIn(const TestGame& game) const {
  // A name is searched for at each use, so it means whatever is called so at that moment. For a
  // bare point this is nullptr.
  return _name.empty() ? _object : game.Find(_name);
}

Vector2 TestGame::Pixels(const Spot& spot) const {
  const SceneObject* object = spot.FindIn(*this);
  Vector2 pixels;
  // The corners of a control are taken as pixels; all else has to go through the camera that shows
  // it.
  if (const auto* control = object ? As<RectTransform>(object->transform) : nullptr) {
    pixels = MiddleOf(*control);
  } else {
    const Vector2 point = object ? Middle(object) : spot._point;
    pixels = CameraFor(point, object).WorldToScreen(point);
  }
  const Rect screen{0, 0, float(Screen::Width()), float(Screen::Height())};
  if (screen.Contains(pixels)) return pixels;
  throw std::runtime_error((object ? PathOf(object) : "the point") + " is off the screen: look there first");
}

Vector2 TestGame::MiddleOf(const RectTransform& control) {
  const auto corners = control.Corners();
  // Corners 0 and 2 lie opposite each other: {100, 50} and {300, 150} give {200, 100}.
  return ((corners[0] + corners[2]) / 2).XY();
}

Vector2 TestGame::PointAt(Vector2 pixels) {
  Vector2 point;
  for (const Camera* camera : Camera::All()) {
    const Vector2 seen = camera->ScreenToWorld(pixels);
    // Each camera sees another point at the same pixels. The one that counts belongs to the camera
    // that Pixels would choose for it, so the two undo each other.
    if (&CameraFor(seen, nullptr) == camera) point = seen;
  }
  return point;
}

void TestGame::Press(const Spot& spot, int finger) {
  // Remembered, as Move starts from here.
  const Vector2 pixels = _fingers[finger] = Pixels(spot);
  Touches::Press(finger, pixels);
  Step();
}

void TestGame::Move(const Spot& spot, float seconds, int finger) {
  const auto found = _fingers.find(finger);
  if (found == _fingers.end()) throw std::runtime_error("finger " + std::to_string(finger) + " is not down");
  const Vector2 from = found->second, to = Pixels(spot);
  // At 60 frames a second half a second takes 30. At least one frame is needed, or a move in 0
  // seconds would not happen at all.
  const int frames = std::max(int(std::lround(seconds * float(FrameLoop::FrameRate()))), 1);
  for (int i = 1; i <= frames; ++i) {
    Touches::Move(finger, Lerp(from, to, float(i) / float(frames)));
    Step();
  }
  // The next Move of this finger goes on from here.
  _fingers[finger] = to;
}

void TestGame::Release(int finger) {
  _fingers.erase(finger);
  Touches::Release(finger);
  Step();
}

void TestGame::Tap(const Spot& spot, int finger) {
  Press(spot, finger);
  Release(finger);
}

// The lowest number that is not down: with 0 and 2 held it is 1. So a tap leaves held fingers
// alone.
int TestGame::FreeFinger() const {
  int finger = 0;
  while (_fingers.contains(finger)) ++finger;
  return finger;
}

void TestGame::Tap(const Spot& spot) { Tap(spot, FreeFinger()); }

void TestGame::TapQuickly(const Spot& spot, int times) {
  // Worked out once, so all taps hit the same place even if the thing moves away after the first.
  const Vector2 pixels = Pixels(spot);
  const int finger = FreeFinger();
  for (; times > 0; --times) {
    Touches::Press(finger, pixels);
    Wait(kQuickTap);
    Release(finger);
    Wait(kBetweenTaps);
  }
}

void TestGame::Carry(const Spot& thing, const Spot& place) {
  const SceneObject* object = thing.FindIn(*this);
  if (!object) throw std::runtime_error("a point cannot be carried");
  // A Ref, since the thing may be gone by the time it is let go; WaitUntilItLies then ends at
  // once.
  const Ref<Transform> carried = object->transform;
  const int finger = FreeFinger();
  Press(object, finger);
  Move(place, kWaySeconds, finger);
  Move(place, kAimSeconds, finger);  // the view may have moved meanwhile
  Release(finger);
  WaitUntilItLies(carried);
}

void TestGame::WaitUntilItLies(const Ref<Transform>& thing) {
  const Transform* parent = nullptr;
  Vector3 place;
  int stillFrames = 0;
  const int wanted = RoundToInt(kStillTime * float(FrameLoop::FrameRate()));
  // If the thing never rests, WaitUntil gives up after its usual time and the test goes on without
  // an error.
  WaitUntil([&] {
    if (!thing) return true;
    // What it lies in may move on for ever.
    const bool isStill = thing->Parent() == parent && thing->LocalPosition() == place;
    parent = thing->Parent();
    place = thing->LocalPosition();
    // Counts frames without a break: at 60 a second 12 are wanted, and the slightest move starts
    // again from 0.
    stillFrames = isStill ? stillFrames + 1 : 0;
    return stillFrames == wanted;
  });
}

Vector2 TestGame::PlaceOf(const Spot& spot) const {
  const SceneObject* object = spot.FindIn(*this);
  return object ? Middle(object) : spot._point;
}

void TestGame::Look(const Spot& spot) {
  const auto wayToMiddle = [&] {
    // The pixels that the room has to be pulled: on a screen 1000 wide a thing at 800 gives -300,
    // to the left.
    return float(Screen::Width()) / 2 - Camera::Main()->WorldToScreen(PlaceOf(spot)).x;
  };
  float way = wayToMiddle(), before = 0;
  // Ends near the middle, or when the last pull changed next to nothing because the room is at its
  // end.
  for (int pulls = 0; std::abs(way) > kNearMiddle && std::abs(way - before) > 1; ++pulls) {
    if (pulls == kMostPulls) throw std::runtime_error("the room does not come to rest there");
    before = way;
    PullRoom(way);
    way = wayToMiddle();
  }
  // At the end of a room a thing may stay off the middle. That will do as long as it is on the
  // screen.
  if (std::abs(way) > float(Screen::Width()) / 2 + 1)
    throw std::runtime_error("the room does not slide there");
}

// Where a finger meets nothing, and has room for its way. Small things take fingers that miss them, see Aim:
// it keeps away from these if there is enough wall.
static Vector2 FindWall(float way) {
  const auto width = float(Screen::Width()), height = float(Screen::Height());
  constexpr float kStep = 0.05f;  // of the screen
  // The sizes are those of the box that must be free of input, in units of the world. The narrow
  // one is tried only when the wide one fits nowhere.
  for (const float finger : {1.2f, 0.01f}) {
    for (float y = 1 - kStep; y > kStep; y -= kStep) {
      for (float x = kStep; x < 1 - kStep; x += kStep) {
        const Vector2 place{x * width, y * height};
        // The finger must stay on the screen to its end: for a way of -600 on 1000 pixels it
        // starts at 600 or further right. Places under a control are left out.
        if (place.x + way < 0 || place.x + way > width || Canvas::At(place)) continue;
        const Vector2 below = Camera::Main()->ScreenToWorld(place);
        const Blockers& things = BoxCastForBlockers(below, {finger, finger}, 0, {-1});
        if (GetSortedBlockers<IInput>(things.blockers).empty()) return place;
      }
    }
  }
  throw std::runtime_error("there is no bare wall to pull the room by");
}

void TestGame::PullRoom(float way) {
  const float most = kWidestPull * float(Screen::Width());
  // A longer way would leave FindWall hardly a place to start from. Look pulls again for the rest.
  way = std::clamp(way, -most, most);
  const Vector2 from = FindWall(way);
  const int finger = FreeFinger();
  Touches::Press(finger, from);
  Step();
  for (int i = kPullFrames; i-- > 0;) {
    // It slows down before it lets go, so that the room does not glide on.
    const float left = float(i) / kPullFrames;
    // A tenth of the way is done in the first frame and seven eighths at half time. In the last
    // frame left is 0, so the finger ends exactly at the full way.
    Touches::Move(finger, {from.x + way * (1 - left * left * left), from.y});
    Step();
  }
  Release(finger);
  // Pulling the room moves the camera, so it is the camera that has to come to rest.
  WaitUntilItLies(Camera::Main()->transform);
}

void TestGame::Press(Key key) {
  Keys::Press(key);
  // A frame between down and up, so that the app meets the key while it is held.
  Step();
  Keys::Release(key);
  Step();
}

void TestGame::SetScreen(int width, int height) {
  Screen::SetSize(width, height);
  Window::Get().onExpose();
  Step();
}

// --- sound ---

void TestGame::Record() {
  // A second call leaves the speakers as they are.
  if (!std::exchange(_records, true)) Speakers::Get().OpenInMemory();
}

// Hands over the sound and starts anew, so the next call gives only what came after.
std::vector<float> TestGame::TakeSound() { return std::exchange(_sound, {}); }

void TestGame::Hear(float seconds) {
  if (!_records) return;
  const std::vector<float> heard = Speakers::Get().Record(seconds);
  _sound.insert(_sound.end(), heard.begin(), heard.end());
}

// --- log ---

std::vector<std::string> TestGame::TakeLog() {
  std::lock_guard lock(_mutex);
  return std::exchange(_log, {});
}

std::vector<std::string> TestGame::Errors(Log::Kind least) const {
  std::lock_guard lock(_mutex);
  std::vector<std::string> errors;
  for (const Log::Entry& entry : _errors) {
    // Only warnings and worse were collected, so a lower kind finds no more than these. The list
    // stays, unlike that of TakeLog.
    if (entry.kind >= least) errors.push_back(entry.text);
  }
  return errors;
}
