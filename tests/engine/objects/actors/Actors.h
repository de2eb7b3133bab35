/*
 * Supplies the actors for tests of object lifetimes. Some add a line to the shared Diary for each
 * hook, so the order of the lines is the order of the hooks; others disturb the course of things
 * by moving, copying or destroying objects from inside a hook. Friend holds references in several
 * kinds of containers for copying to follow, and Worker offers routines, tasks and a counter.
 * Tests empty the diary with Take() before the part they want to judge.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/objects/Copy.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/Event.h"
#include "engine/objects/Routine.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Task.h"

// Components that write down what happens to them.

struct Diary {
  static inline std::vector<std::string> lines;
  // Moves the lines out and leaves an empty list behind, so no line is handed out twice.
  static std::vector<std::string> Take() { return std::exchange(lines, {}); }
};

class Witness : public Component {
 public:
  int throwsIn = 0;  // a Hook

 protected:
  // The line is written before the exception is thrown, so a failing hook is still seen in the
  // diary. The object must still be usable here, even in OnDestroy.
  void Note(Hook hook, const char* name) {
    Diary::lines.push_back(object->name + " " + name);
    if (throwsIn == int(hook)) throw std::runtime_error("ouch");
  }

 private:
  void OnCreate() override { Note(Hook::OnCreate, "create"); }
  void OnEnable() override { Note(Hook::OnEnable, "enable"); }
  void OnStart() override { Note(Hook::OnStart, "start"); }
  void OnUpdate() override { Note(Hook::OnUpdate, "update"); }
  void OnDisable() override { Note(Hook::OnDisable, "disable"); }
  void OnDestroy() override { Note(Hook::OnDestroy, "destroy"); }
};

// Moves something below its object when that ends.
class Grabber : public Component {
 public:
  Ref<SceneObject> grabbed;

 private:
  void OnDisable() override { grabbed->transform->SetParent(transform); }
  // The new child appears when the end of its parent is already under way.
  void OnDestroy() override { SceneObject::Create("late", transform)->Add<Witness>(); }
};

// Moves away when it should end.
class Runaway : public Component {
  void OnDestroy() override { transform->SetParent(nullptr); }
};

// Has nothing to do but to come.
class Guest : public Component {
  void OnCreate() override { DestroyNow(this); }
};

// Ends as soon as it is switched off, and takes its object along.
class Spoilsport : public Component {
  // When the component is already ending, this asks for the same end a second time from within the
  // first.
  void OnDisable() override { DestroyNow(this); }
  void OnDestroy() override {
    Diary::lines.push_back("spoilsport destroy");
    DestroyNow(object);
  }
};

// Has a child who is just like her, at once or when she starts.
class Mother : public Component {
 public:
  bool waits = false;

 private:
  void OnCreate() override {
    // The copy comes below this object and has a Mother too, so each generation makes the next one
    // inside the call that made it, and the calls nest.
    if (!waits) Copy(object, transform);
  }
  void OnStart() override {
    if (waits) Copy(object, transform);
  }
};

// Switches on the next one, and the last one makes something.
class Domino : public Component {
 public:
  Ref<SceneObject> next, toy;
  bool waits = false;

 private:
  void OnEnable() override {
    if (!waits) Fall();
  }
  void OnStart() override {
    if (waits) Fall();
  }
  // Both branches need the same type, so the result of Copy is cast to void to match SetActive.
  void Fall() { next ? next->SetActive(true) : void(Copy(toy.Get())); }
};

// Is there in every game, whatever its scenes hold.
class Host : public Component {
 public:
  static void BeforeFirstScene() { Diary::lines.push_back("before"); }
  // The object gets a Witness and no Host, so the functions here have to be static.
  static void AfterFirstScene() { SceneObject::Create("host")->Add<Witness>(); }
};

struct Memory {
  std::string text;
  Ref<SceneObject> place;
};

class Friend : public Component {
 public:
  Ref<Friend> best;
  Ref<SceneObject> inside;
  Ref<SceneObject> outside;
  // Can mix classes, null, and things inside and outside the object, so a copy has to treat each
  // entry by itself.
  std::vector<Ref<Component>> others;
  // A copied pointer alone would leave both friends with one Memory, and then only one of them
  // could have the right place.
  std::shared_ptr<Memory> memory;
  std::optional<Memory> dream;
  STORED int _secret = 1;
  Event<int> onCalled;

  void Call(int times) {
    // Counted before the event is raised, because a handler may destroy this component and its
    // members may not be touched after that.
    calls += times;
    onCalled(times);
  }
  void Shout(const std::string& name, int times) { Diary::lines.push_back(name + std::to_string(times)); }
  std::string Greet(Component* other, Ref<SceneObject> gift) {
    // A gift that is null or already gone takes the second branch, whereas other has to exist.
    return other->object->name + (gift ? " takes " + gift->name : " goes without");
  }
  RUNTIME int calls = 0;
};

class Worker : public Component {
 public:
  Routine Count() {
    Diary::lines.push_back("first");
    co_await NextFrame{};
    Diary::lines.push_back("second");
    co_await Seconds{0.5f};
    Diary::lines.push_back("half a second later");
  }
  Routine Endless(int* frames) {
    // Counts first and waits afterwards, so the start alone already makes it 1.
    for (;; co_await NextFrame{}) ++*frames;
  }
  Routine Nested() {
    co_await Count();
    Diary::lines.push_back("nested");
  }
  Routine Fails() {
    co_await NextFrame{};
    throw std::runtime_error("ouch");
  }
  Routine Suicide() {
    // The text is too long for the string's own buffer and so lies on the heap. It can only be
    // written down after the destruction if the routine's locals live on until it next waits.
    const std::string text = "long enough to live outside of the string itself";
    DestroyNow(object);
    Diary::lines.push_back(text);
    co_await NextFrame{};
    Diary::lines.push_back("never");
  }
  Task<int> Add(int amount) {
    co_await Delay(0.1f);
    rings += amount;
    // Gives back the new total, not the amount added.
    co_return rings;
  }
  Task<int> AddTwice() {
    const int first = co_await Add(1);
    // The function captures nothing, so the other thread touches no member of this component.
    const int second = co_await OnWorker([] { return 10; });
    co_return first + second;
  }
  Task<> FailLater(CancellationToken token) {
    // If the token is cancelled during this wait, the exception below is not reached.
    co_await Delay(1, token);
    throw std::runtime_error("ouch");
  }
  Routine WaitFor(Task<int> task) {
    const int result = co_await task;
    Diary::lines.push_back(std::to_string(result));
  }
  void Ring() { ++rings; }
  void RingTimes(int times) { rings += times; }
  RUNTIME int rings = 0;
};

class Palette : public DataAsset {
 public:
  std::vector<int> colours;
};

// A file of its own.
class Song : public Asset {
 public:
  std::string words;

  // The file name itself becomes the words, so no real file is needed, and one fixed name plays
  // the part of a missing file.
  static Song* Load(const std::string& file) {
    if (file == "nowhere") throw std::runtime_error("no such song");
    auto* song = MakeObject<Song>();
    song->words = file;
    return song;
  }
};
