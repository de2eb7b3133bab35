#include "framework/events/EventListener.h"

#include <stdexcept>

#include "engine/json/JsonReader.h"
#include "engine/log/Log.h"

namespace {

constexpr std::size_t kMostParameters = 5;

bool IsObject(const ValueType& type) { return Accepts(valueType<Object*>, type); }

const EventField* FindEvent(Object* target, const std::string& eventName) {
  const EventField* event = target->Class().FindEvent(eventName);
  if (!event) Log::Error(std::string(target->Class().name) + "have no event called" + eventName, target);
  return event;
}

}  // namespace

void EventListener::OnCreate() {
  if (!targetObject) return;
  const EventField* event = targetObject->Class().FindEvent(eventName);
  if (!event) return;
  if (event->type->parameters.size() > _arguments.size()) {
    Log::Information("Event have too manny params", this);
    return;
  }
  _event = event;
  _place = event->In(targetObject);
  TellTypes(*event);
}

void EventListener::TellTypes(const EventField& event) {
  for (FrameworkEventListener& listener : eventCalled.listeners) {
    listener.SetDynamicTypes(event.type->parameters);
  }
}

void EventListener::CheckContent() {
  if (!targetObject) return;
  const ClassInfo& type = targetObject->Class();
  if (const EventField* event = type.FindEvent(eventName)) {
    TellTypes(*event);
    return eventCalled.FrameworkEvent::CheckContent();
  }
  std::vector<std::string_view> known;  // none when it is no component
  for (const ClassInfo* at = &type; at; at = at->Base()) {
    for (const EventField& event : at->events) known.push_back(event.name);
  }
  throw std::invalid_argument(
      targetObject->Description() + " has no event \"" + eventName + '"' +
      (known.empty() ? "; which component has it?" : SuggestionOrAll(eventName, known)));
}

void EventListener::StartListen() {
  if (_event && targetObject) _event->type->subscribe(_place, this, &EventListener::Called);
}

void EventListener::EndListen() {
  if (_event && targetObject) _event->type->unsubscribe(_place, this, &EventListener::Called);
}

void EventListener::Called(Object* self, void* const* arguments) {
  auto* listener = static_cast<EventListener*>(self);
  const auto parameters = listener->_event->type->parameters;
  listener->_arguments = {};
  for (std::size_t i = 0; i < parameters.size(); ++i) {
    listener->_arguments[i] = Value(*parameters[i], arguments[i]);
  }
  listener->eventCalled.Raise({listener->_arguments.data(), parameters.size()});
}

void RuntimeEventListener::SubscribeToEvent(Object* target, const std::string& eventName) {
  if (!target) return Log::Error("Passed target is null", this);
  const EventField* event = FindEvent(target, eventName);
  if (!event) return;
  const auto parameters = event->type->parameters;
  if (parameters.empty() || parameters.size() > kMostParameters) {
    return Log::Error(
        eventName + " has no parameters, it should have at least one: the sender as an engine object", this);
  }
  if (!IsObject(*parameters.front())) {
    return Log::Error(
        eventName + ": the first parameter should be of an engine object type and be named sender", this);
  }
  event->type->subscribe(event->In(target), this, &RuntimeEventListener::Called);
}

void RuntimeEventListener::UnsubscribeToEvent(Object* target, const std::string& eventName) {
  if (!target) return Log::Error("Passed target is null!", this);
  if (const EventField* event = FindEvent(target, eventName)) {
    event->type->unsubscribe(event->In(target), this, &RuntimeEventListener::Called);
  }
}

void RuntimeEventListener::Called(Object* self, void* const* arguments) {
  Object* sender = *static_cast<Object* const*>(arguments[0]);
  if (sender) static_cast<RuntimeEventListener*>(self)->WhenEventCalled.Invoke(sender);
}
