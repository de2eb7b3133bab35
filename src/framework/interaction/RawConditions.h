#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/utility/Framework.h"

class SceneObject;
class Transform;

namespace Framework::Core {

// What designers ask about two objects before something happens, in words:
//
//   "source in_socket is true"          the first one lies in a socket
//   "target name has cup"               the name of the second one says that it is a cup
//   "target socket_count < 3"
//   "target _bool is true Bell+isLoud"  any public member of any component
//
// What can be asked stands in a table in RawConditions.cpp. A question about something that is not there
// is answered with no.
class RawConditions {
 public:
  // `result` becomes what the question was about.
  static bool Check(const SceneObject* source, const SceneObject* target, std::string_view condition,
                    Transform** result = nullptr);

  // All of its conditions have to hold.
  struct Module {
    std::vector<std::string> conditions;
    bool Check(const SceneObject* source, const SceneObject* target, Transform** result = nullptr) const;
  };
  // One of its modules has to hold, if it has any.
  struct Block {
    std::vector<Module> modules;
    bool Check(const SceneObject* source, const SceneObject* target, Transform** result = nullptr) const;
  };
};

}  // namespace Framework::Core
