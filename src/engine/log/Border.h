#pragma once

#include <exception>
#include <stdexcept>

#include "engine/log/Log.h"

// The border between the engine and the game: every hook, handler, timed call and routine step is called
// through it. What the game throws is logged with its place, and the frame goes on. The context is a pointer
// to the object that is called, or nullptr. Answers whether the call came through.
template <class Context, class Call>
bool Guarded(const char* where, Context context, Call&& call) {
  try {
    call();
    return true;
  } catch (const std::exception& exception) {
    Log::Exception(exception, where, context);
  } catch (...) {
    Log::Exception(std::runtime_error("something that is no exception"), where, context);
  }
  return false;
}
