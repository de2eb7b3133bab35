#pragma once

#include <array>
#include <string>

#include "framework/events/FrameworkEvent.h"

// Let designers react to the code events of other objects.

// Has the arguments of whatever is heard.
class FrameworkEventHeard : public FrameworkEvent {
 public:
  void CheckContent() {}  // they are not known yet
};

// Watches one event of one object.
class EventListener : public Component {
 public:
  Ref<Object> targetObject;
  std::string eventName;
  TYPED("FrameworkEvent") FrameworkEventHeard eventCalled;

  void CheckContent();
  void StartListen();
  void EndListen();

  // The arguments of the last time; none beyond those that the event has.
  const Value& ParamOne() const { return _arguments[0]; }
  const Value& ParamTwo() const { return _arguments[1]; }
  const Value& ParamThree() const { return _arguments[2]; }
  const Value& ParamFour() const { return _arguments[3]; }

 private:
  void OnCreate() override;
  void TellTypes(const EventField& event);
  static void Called(Object* self, void* const* arguments);

  const EventField* _event = nullptr;
  void* _place = nullptr;
  std::array<Value, 4> _arguments;
};

// Watches any number of events whose first argument is their sender.
class RuntimeEventListener : public Component {
 public:
  class ObjectEvent : public FrameworkEventOf<Object*> {};

  ObjectEvent WhenEventCalled;

  void SubscribeToEvent(Object* target, const std::string& eventName);
  void UnsubscribeToEvent(Object* target, const std::string& eventName);

 private:
  static void Called(Object* self, void* const* arguments);
};

// For trying out how a single call is wired and saved.
class FrawmeworkEventComponentTest : public Component {
 public:
  FrameworkEventListener listener;
  int test = 0;
};
