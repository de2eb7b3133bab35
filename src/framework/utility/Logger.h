#pragma once

#include <vector>

#include "engine/controls/Text.h"
#include "engine/json/Json.h"
#include "framework/utility/Debug.h"

// Notes for whoever develops the game, with the place in the code that made them. They go to the log, or to a
// console on the screen, which is made for the first one. Only development builds write any.
class Logger : public Component {
 public:
  struct FrameLog {
    std::string obj;
    std::int64_t frame;
  };
  RUNTIME std::vector<FrameLog> frameLog;

  static Logger* Instance();

  static void EditorLog(const Debug::Message& object, bool gui = false,
                        std::string_view caller = __builtin_FUNCTION(),
                        int sourceLineNumber = __builtin_LINE()) {
    Write(object, " :", gui, caller, sourceLineNumber);
  }
  // A record, with the names of its fields.
  template <class T>
  static void EditorLogJson(const T& object, bool gui = false, std::string_view caller = __builtin_FUNCTION(),
                            int sourceLineNumber = __builtin_LINE()) {
    if (Debug::IsDebugBuild()) {
      Write(Json::Write(object, Json::Style::Pretty), "\n", gui, caller, sourceLineNumber);
    }
  }
  static void StatusLog(std::string_view caller = __builtin_FUNCTION(),
                        int sourceLineNumber = __builtin_LINE(), std::string_view file = __builtin_FILE());
  static void EditorLogWithTrace(const Debug::Message& object);

 private:
  static void Write(const Debug::Message& object, std::string_view separator, bool gui,
                    std::string_view caller, int sourceLineNumber);
  void OnCreate() override;
  void Show(std::string line);

  Ref<Text> _label;
};
