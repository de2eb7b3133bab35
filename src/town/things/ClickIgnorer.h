#pragma once

#include "engine/physics/Collider2D.h"
#include "framework/input/IInput.h"

class Socket;

// Lets fingers through to what lies behind: within its colliders nobody can press the items of some sockets,
// or whatever lies below an object.
class ClickIgnorer : public Component {
 public:
  enum class OperationMode { Socket = 0, Children = 1 };

  std::vector<Ref<Collider2D>> colliders;
  OperationMode operationMode = OperationMode::Socket;
  MAYBE Ref<Socket> socket;  // if there are no `sockets`; the one on `parent` unless set
  MAYBE std::vector<Ref<Socket>> sockets;
  MAYBE Ref<Transform> parent;  // its own unless set

  // Whoever asks looks at once: nothing has to be found anew.
  void UpdateInputsFromChildren() {}
  bool ShouldIgnoreInput(IInput* input, Vector2 position);

 private:
  void OnStart() override;
  bool IsChosen(const IInput* input) const;
};
