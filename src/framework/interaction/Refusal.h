#pragma once

#include <string>

#include "engine/log/Log.h"
#include "engine/objects/Object.h"

// Why a place does not take an item. Whatever is held over a place asks for it in each frame, so it is put
// into words only when somebody reads them.
struct RUNTIME Refusal {
  const char* reason = nullptr;  // none when nothing speaks against it
  const Object* who = nullptr;   // whose reason it is, if somebody's

  explicit operator bool() const { return reason; }
  std::string Text() const { return who ? LogContext(who).text + " " + reason : reason; }
};
