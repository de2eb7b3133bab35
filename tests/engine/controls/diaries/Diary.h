/*
 * Components that keep a record of the calls they receive, as words in one string, so that a test
 * can compare a whole sequence at once. The pointer diaries translate events into words and pass
 * them to the shared writing methods.
 */
#pragma once

#include <string>
#include <utility>

#include "engine/controls/Pointer.h"
#include "engine/objects/SceneObject.h"

// Writes down what happens to it.
class Diary : public Component {
 public:
  RUNTIME std::string text;

  void Write(std::string line) { text += line + " "; }
  // Cuts the six decimals of to_string down to four characters without rounding: 12.345 becomes
  // "12.3" and -0.257 becomes "-0.2".
  void WriteNumber(float number) { Write(std::to_string(number).substr(0, 4)); }
  void WritePosition(Vector2 position) {
    WriteNumber(position.x);
    WriteNumber(position.y);
  }
  void WriteName(SceneObject* object) { Write(object ? object->name : "nobody"); }
  void Clear() { text.clear(); }
  // Empties the diary as well, so the next call returns only what has happened since.
  std::string Read() { return std::exchange(text, {}); }
};

class PressDiary : public Diary, public IPointerPress, public IPointerClick {
 public:
  void OnPointerDown(const PointerEvent& event) override { Write("down" + std::to_string(event.finger)); }
  void OnPointerUp(const PointerEvent& event) override { Write(event.isCancelled ? "cancelled" : "up"); }
  void OnPointerClick(const PointerEvent&) override { Write("click"); }
};

class DragDiary : public Diary, public IPointerDrag {
 public:
  void OnBeginDrag(const PointerEvent& event) override { Write("begin:" + std::string(event.under->name)); }
  // Only the horizontal part of the movement is written.
  void OnDrag(const PointerEvent& event) override { WriteNumber(event.movement.x); }
  void OnEndDrag(const PointerEvent&) override { Write("end"); }
};
