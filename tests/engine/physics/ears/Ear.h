/*
 * Turns contact callbacks into short sentences such as "ball hits floor", in one list shared by
 * all ears, so a test can check who was told what and in which order. Beginnings and ends are
 * written down, while stays are merely counted in each ear.
 */
#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "engine/objects/SceneObject.h"
#include "engine/physics/ContactReport.h"

// Writes down which contacts it hears of.
class Ear : public Component {
 public:
  static inline std::vector<std::string> heard;
  // Hands the sentences over and leaves the list empty for the next step of a test.
  static std::vector<std::string> Take() { return std::exchange(heard, {}); }

  RUNTIME int stays = 0;
  std::function<void()> react;  // to whatever begins

 private:
  void OnStart() override { _hasStarted = true; }
  void Note(const char* what, const ContactReport& report) {
    heard.push_back(object->name + what + report.object->name + (_hasStarted ? "" : " too early"));
  }
  void Begin(const char* what, const ContactReport& report) {
    // Written before react runs, so whatever react sets off is listed after its cause.
    Note(what, report);
    if (react) react();
  }
  void OnContactBegin(const ContactReport& report) override { Begin(" hits ", report); }
  void OnContactStay(const ContactReport&) override { ++stays; }
  void OnContactEnd(const ContactReport& report) override { Note(" leaves ", report); }
  void OnTriggerEnter(const ContactReport& report) override { Begin(" meets ", report); }
  void OnTriggerStay(const ContactReport&) override { ++stays; }
  void OnTriggerExit(const ContactReport& report) override { Note(" loses ", report); }

  bool _hasStarted = false;
};
