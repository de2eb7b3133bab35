/*
 * Plays the game by a script with one command a line, from a file or from standard input, and
 * prints the answers. The driver opens a room and waits for it; then Play hands each line to Do,
 * saves the sound made meanwhile if a recording runs, and tells which things were refused by a
 * place. A command that cannot be done throws, which ends the script with the number of its line.
 * The exit status is also 1 when the game has logged an exception.
 */
#include <sndfile.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <optional>
#include <set>
#include <sstream>

#include "backstage/Backstage.h"
#include "backstage/Photographs.h"
#include "backstage/Rooms.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/HeardSounds.h"
#include "engine/device/Device.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/log/ShowFrom.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Library.h"
#include "engine/scenes/Resources.h"
#include "engine/time/FrameLoop.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/rooms/RoomManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "main/StartOptions.h"
#include "market/advertising/networks/simulated/SimulatedKits.h"
#include "tests/GrownUp.h"
#include "tests/TestGame.h"
#include "tests/driver/Written.h"
#include "town/weather/EnvironmentManager.h"

namespace {

// Set by main before the driver exists, and read when refusals are told.
bool hasLog = false;

// One word of a command, or what it says when it is missing. Within quotes it may hold blanks.
template <class T = std::string>
T Next(std::istream& words, const char* what) {
  T value;
  if constexpr (std::is_same_v<T, std::string>) {
    words >> std::quoted(value);
  } else {
    words >> value;
  }
  // A word of the wrong kind fails in the same way, so "x" instead of a finger is also said to be
  // missing.
  if (!words) throw std::runtime_error(std::string(what) + " is missing");
  return value;
}

// Of the world: 2,-1.5
std::optional<Vector2> Point(const std::string& word) {
  Vector2 point;
  int length = 0;
  // The count of characters read is not one of the 2 results, and it shows whether anything is
  // left over: "2,-1.5" is read to its end at 6, while "2,3x" stops at 3 of 4 and so is a name.
  const bool isPoint = std::sscanf(word.c_str(), "%f,%f%n", &point.x, &point.y, &length) == 2;
  return isPoint && std::size_t(length) == word.size() ? std::optional(point) : std::nullopt;
}

TestGame::Spot NextSpot(std::istream& words) {
  const auto word = Next(words, "a name or X,Y");
  // Whatever reads as a point is one, so a thing with such a name cannot be meant here.
  const auto point = Point(word);
  return point ? TestGame::Spot(*point) : TestGame::Spot(word);
}

// A name, or how far to the right it is.
TestGame::Spot NextColumn(std::istream& words) {
  const auto word = Next(words, "a name or X");
  char* end;
  const float x = std::strtof(word.c_str(), &end);
  // A number has to fill the whole word: 4.5 is a place, while 4th is a name.
  return *end ? TestGame::Spot(word) : TestGame::Spot(x, 0);
}

// Nothing for any other word, so that Do can go on to its next commands.
std::optional<EnvironmentManager::WeatherState> WeatherCalled(const std::string& command) {
  using enum EnvironmentManager::WeatherState;
  if (command == "sun") return sunny;
  if (command == "rain") return rain;
  return command == "snow" ? std::optional(snow) : std::nullopt;
}

// A prize or a sticker, as if the child had won it.
void Give(const std::string& name) {
  auto* won = Resources::Load<DataAsset>(name);
  if (auto* prize = As<OrvelPassRewardData>(won)) {
    prize->Claim();
  } else if (auto* sticker = As<CardElementData>(won)) {
    Find<NewFeaturesManager>()->cards.GetExactCard(sticker, true);
  } else {
    // Two different mistakes: the asset exists but is of another kind, or there is none of that
    // name.
    throw std::runtime_error(won ? name + " is neither a prize nor a sticker"
                                 : Library::Get().Missing("assets", name));
  }
}

// What lies in some place, and where.
using Places = std::set<std::pair<std::string, const Socket*>>;
Places Held() {
  Places held;
  for (const SocketHandlerBase* item : Scenes::All<SocketHandlerBase>()) {
    // The place is part of the pair, so a thing that goes from one place to another counts as new.
    // Things of the same name in the same place count once.
    if (item->InSocket()) held.emplace(item->object->name, item->CurrentSocket.Get());
  }
  return held;
}

// What the speakers would play, as a WAV that does not cut off what is too loud.
class SoundFile {
 public:
  explicit SoundFile(const std::string& path) {
    SF_INFO info{};
    info.samplerate = Speakers::kRecordFrequency;
    info.channels = 2;
    info.format = SF_FORMAT_WAV | SF_FORMAT_FLOAT;
    _file = sf_open(path.c_str(), SFM_WRITE, &info);
    // When this throws, the destructor does not run, so no file is closed that was never opened.
    if (!_file) throw std::runtime_error("cannot write " + path);
  }
  // Two objects with the same handle would close it twice.
  SoundFile(const SoundFile&) = delete;
  ~SoundFile() { sf_close(_file); }

  void Write(const std::vector<float>& sound) {
    // Counts single samples, not pairs of left and right: 200 floats are 100 moments of stereo.
    sf_write_float(_file, sound.data(), sf_count_t(sound.size()));
  }

 private:
  SNDFILE* _file;
};

class Driver {
 public:
  // Without a seed it is 1, so that a script starts from the same chance each time. The listener
  // is set before the room opens, or the first sounds of the room would not be heard.
  explicit Driver(const StartOptions& options)
      : _game({.content = options.content,
               .data = options.data,
               .seed = options.seed.value_or(1),
               .app = options.app,
               .survives = true}) {
    onSoundBegins = [this](const AudioSource& source) {
      const Transform* above = source.transform->Parent();
      if (above && above->object->name == "ambience") return;  // always there
      _heard += (_heard.empty() ? "" : ", ") + source.clip->name;
    };
    Device::Get().isDevelopmentBuild = options.isDevelopmentBuild;
    Backstage::Begin();
    if (options.hasAds) UseSimulatedKits();
    OpenRoom(options.room);
    WaitForRoom();
  }

  void Play(std::istream& script) {
    std::string line;
    // Empty lines and remarks count, too, so the number fits the one in an editor. After "quit" no
    // further line is read.
    for (int number = 1; !_isOver && std::getline(script, line); ++number) {
      std::istringstream words(line);
      std::string command;
      if (!(words >> command) || command.front() == '#') continue;
      try {
        // Taken before the command, to tell afterwards what it has brought to a new place.
        const auto held = Held();
        Do(command, words);
        // Taken after every command, so the file grows piece by piece; a command that throws
        // leaves its sound out.
        if (_recording) _recording->Write(_game.TakeSound());
        TellRefusals(held);
      } catch (const std::exception& error) {
        throw std::runtime_error("line " + std::to_string(number) + ": " + error.what());
      }
    }
    // A script that ends without "quit" still ends the game properly.
    if (!_isOver) _game.Quit();
  }

  // The listener holds a pointer to this driver and writes to its list of sounds. It has to go
  // before the members do, as the game is destroyed last and could still call it.
  ~Driver() { onSoundBegins = nullptr; }

  // An exception that the game has caught and logged makes the run fail, even if every command was
  // done.
  int Status() const { return _game.Errors(Log::Kind::Exception).empty() ? 0 : 1; }

 private:
  void Do(const std::string& command, std::istream& words);
  void TellRefusals(const Places& heldBefore);
  void WaitForRoom();
  void LookAt(const TestGame::Spot& spot);
  void Print(const std::string& line);
  void PrintPlace(const SceneObject* object);
  void Put(const std::string& name, Vector2 place);

  TestGame _game;
  std::string _heard;
  std::optional<SoundFile> _recording;
  bool _isOver = false;
};

void Driver::Do(const std::string& command, std::istream& words) {
  if (command == "tap") {
    const auto spot = NextSpot(words);
    int times = 0;
    // Without a number the reading fails, and that means a single tap.
    words >> times ? _game.TapQuickly(spot, times) : _game.Tap(spot);
  } else if (command == "carry") {
    // Read in a statement of its own, as the order in which arguments are evaluated is not fixed;
    // the two words could be swapped.
    const auto thing = Next(words, "a thing");
    _game.Carry(thing, NextSpot(words));
  } else if (command == "answer") {
    AnswerAsGrownUp(_game);
  } else if (command == "put") {
    const auto name = Next(words, "a template");
    Put(name, Point(Next(words, "X,Y")).value_or(Vector2()));
  } else if (command == "give") {
    Give(Next(words, "a prize"));
  } else if (command == "look") {
    LookAt(NextColumn(words));
  } else if (command == "slide") {
    _game.Look(NextColumn(words));
  } else if (command == "press") {
    const int finger = Next<int>(words, "a finger");
    _game.Press(NextSpot(words), finger);
  } else if (command == "move") {
    const int finger = Next<int>(words, "a finger");
    const TestGame::Spot spot = NextSpot(words);
    // Stays 0 when the script gives no time.
    float seconds = 0;
    words >> seconds;
    _game.Move(spot, seconds, finger);
  } else if (command == "release") {
    _game.Release(Next<int>(words, "a finger"));
  } else if (command == "wait") {
    _game.Wait(Next<float>(words, "a number of seconds"));
  } else if (command == "pause") {
    _game.Pause();
  } else if (command == "resume") {
    _game.Resume();
  } else if (command == "back") {
    _game.Press(Key::Back);
  } else if (command == "camera") {
    _game.Press(Key::Camera);
  } else if (command == "bell") {
    _game.Press(Key::Bell);
  } else if (command == "reload") {
    _game.Press(Key::Reload);
    // The old room is still there right after the key, and waiting only for a played room would be
    // over at once.
    _game.WaitUntil([] { return !PlayedRoom(); });
    WaitForRoom();
  } else if (command == "print") {
    const auto name = Next(words, "a name");
    const SceneObject* object = _game.FindIfAny(name, Inactive::Include);
    // A missing object is an answer and lets the script go on, while a missing field throws and
    // ends it.
    if (std::string field; !object) {
      Print("there is no " + name);
    } else if (words >> field) {
      Print(WrittenField(object, field));
    } else {
      PrintPlace(object);
    }
  } else if (command == "heard") {
    Print(_heard.empty() ? "nothing" : _heard);
    // The next "heard" tells only what has begun since this one.
    _heard.clear();
  } else if (command == "record") {
    _game.Record();
    // Drops what was there before, so that the file begins with this command. A second "record"
    // closes the first file and starts another.
    _game.TakeSound();
    _recording.emplace(Next(words, "a file"));
  } else if (command == "shot") {
    const auto file = Next(words, "a file");
    std::string name;
    // With a name only that object is photographed, without one the whole screen.
    if (words >> std::quoted(name)) {
      Photographs::Take(_game.Find(name), file);
    } else {
      Drawing::SaveScreenshot(file);
    }
  } else if (command == "screen") {
    const int width = Next<int>(words, "a width");
    _game.SetScreen(width, Next<int>(words, "a height"));
  } else if (command == "clock") {
    _game.clock.Set(Next<double>(words, "a number of hours"));
  } else if (command == "day" || command == "night") {
    Find<EnvironmentManager>()->SetDayTime(command == "day");
  } else if (const auto weather = WeatherCalled(command)) {
    Find<EnvironmentManager>()->ChangeWeather(*weather, false);
  } else if (command == "rate") {
    FrameLoop::SetFrameRate(Next<int>(words, "frames a second"));
  } else if (command == "install") {
    Device::Get().pretendedApps.insert(Next(words, "a game's identifier"));
  } else if (command == "quit") {
    _game.Quit();
    // Stops the loop in Play and keeps it from quitting a second time.
    _isOver = true;
  } else if (command == "kill") {
    // The game is not told to quit, and _Exit runs no destructors and need not flush anything. So
    // the output is flushed and the sound file closed by hand, or its end could be lost.
    std::cout.flush();
    _recording.reset();
    std::_Exit(Status());
  } else {
    throw std::runtime_error("no command is called " + command);
  }
}

// Why a thing does not lie where it was carried: the rest of the log comes with --log. Whoever takes it has
// other places, too, that do not.
void Driver::TellRefusals(const Places& heldBefore) {
  std::set<std::string> taken;
  for (const auto& item : Held()) {
    // Only names are kept: a thing that found some new place during this command was not refused
    // in the end.
    if (!heldBefore.contains(item)) taken.insert(item.first);
  }
  constexpr std::string_view kRefuses = " does not take ";
  for (const std::string& line : _game.TakeLog()) {
    const std::size_t place = line.find(kRefuses);
    if (hasLog || place == line.npos) continue;
    // Of "table does not take cup: it is full" this leaves "cup: it is full", and the name ends at
    // the colon. If the cup now lies elsewhere, the line is dropped. A line without a colon is
    // taken whole as the name.
    const std::string thing = line.substr(place + kRefuses.size());
    if (!taken.contains(thing.substr(0, thing.find(": ")))) std::cerr << line << '\n';
  }
}

void Driver::WaitForRoom() {
  if (!_game.WaitUntil(PlayedRoom)) throw std::runtime_error("the room does not open");
}

// Slides, lets one frame pass, and then checks where the place is on the screen. On a screen 1000
// pixels wide, a place that ends up at 1040 makes it throw, so a script does not go on with
// something out of sight.
void Driver::LookAt(const TestGame::Spot& spot) {
  const float x = _game.PlaceOf(spot).x;
  SlideTo(x);
  _game.Step();
  const float pixels = Camera::Main()->WorldToScreen({x, 0}).x;
  if (pixels < 0 || pixels > float(Screen::Width()))
    throw std::runtime_error("the room does not slide there");
}

// As if the room had been furnished with it.
void Driver::Put(const std::string& name, Vector2 place) {
  const Library& content = Library::Get();
  // Asked before loading, so that a wrong name gives a message with that name instead of a copy of
  // nothing.
  if (!content.Find("templates", name)) throw std::runtime_error(content.Missing("templates", name));
  SceneObject* thing = Copy(Resources::Load<SceneObject>(name), place, Quaternion::kIdentity);
  // The name without its folders: toys/ball becomes ball. Without a slash, npos + 1 wraps around
  // to 0 and the whole name stays.
  thing->name = name.substr(name.rfind('/') + 1);
  // Puts it into the same scene as the things that belong to the room.
  Scenes::Move(thing, PlayedRoom()->SaveScene());
  _game.Step();
}

// Flushes each line, so a program that reads through a pipe gets the answer before it sends the
// next command.
void Driver::Print(const std::string& line) { std::cout << line << std::endl; }

// Gives a line such as Kitchen/cup 1.50,-2.00 active, followed by the quoted text if the object is
// a sign.
void Driver::PrintPlace(const SceneObject* object) {
  const Vector3 place = object->transform->Position();
  char numbers[64];
  std::snprintf(numbers, sizeof numbers, " %.2f,%.2f ", double(place.x), double(place.y));
  const std::string text = WrittenText(object);
  Print(PathOf(object) + numbers + (object->IsActiveInHierarchy() ? "active" : "inactive") +
        (text.empty() ? "" : " " + text));
}

}  // namespace

int main(int count, char** words) {
  // Moves the other words together and leaves the program's name alone. The word is compared as a
  // string, since two char pointers would be compared by address.
  char** const end =
      std::remove_if(words + 1, words + count, [](const char* word) { return word == std::string("--log"); });
  hasLog = end != words + count;
  if (!hasLog) Log::ShowFrom(Log::Kind::Warning);
  // The options see only the words that are left: of three with one --log, two.
  count = int(end - words);
  try {
    const StartOptions options(count, words);
    Driver driver(options);
    if (options.others.empty()) {
      driver.Play(std::cin);
    } else {
      std::ifstream script(options.others.front());
      if (!script) throw std::runtime_error("cannot read " + options.others.front());
      driver.Play(script);
    }
    // Reached after the whole script, while the driver still lives and can be asked.
    return driver.Status();
  } catch (const std::exception& error) {
    // Catches wrong options, a room that does not open and a failed command alike. It goes to the
    // error output, apart from the answers.
    std::cerr << "drive: " << error.what() << '\n';
    return 1;
  }
}
