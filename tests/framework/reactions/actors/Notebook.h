#pragma once

#include "engine/objects/Value.h"
#include "framework/events/FrameworkEvent.h"

// Writes down what designers' events tell.
class Notebook : public Component {
 public:
  std::string notes;

  void Write(std::string note) { notes += note + " "; }
  void WriteName(Transform* thing) { Write(thing ? thing->object->name : "nothing"); }

  void Listen(FrameworkEvent& event, const std::string& note) {
    const Value text(note);
    event.listeners.emplace_back(this, "Write", std::span(&text, 1));
  }
  std::string Take() { return std::exchange(notes, ""); }
};
