/*
 * Turns every call of the four entry functions into an Entry for Write, which prints it to
 * standard error if its kind reaches the threshold, then hands it to the one listener. A single
 * mutex guards the listener, the threshold and the printing, so lines from several threads do not
 * mix.
 */
#include "engine/log/ShowFrom.h"

#include <cstdio>
#include <mutex>

namespace Log {
namespace {

std::mutex mutex;
Listener listener;
Kind leastShown = Kind::Information;

const char* Word(Kind kind) {
  switch (kind) {
    case Kind::Information:
      return "";
    case Kind::Warning:
      return "warning: ";
    case Kind::Error:
      return "error: ";
    case Kind::Exception:
      return "exception: ";
  }
  return "";
}

void Write(Entry entry) {
  Listener hears;
  {
    std::lock_guard lock(mutex);
    hears = listener;
    // Kinds compare by their order in the enum: with Warning as the least, Information is skipped.
    if (entry.kind >= leastShown) {
      std::string line = Word(entry.kind) + entry.text;
      if (!entry.context.empty()) line += " [" + entry.context + "]";
      line += '\n';
      std::fwrite(line.data(), 1, line.size(), stderr);
    }
  }
  // Calls a copy after the lock is released: a listener that calls SetListener would otherwise
  // lock a mutex its own thread holds.
  if (hears) hears(entry);
}

}  // namespace

void Information(std::string_view text, const LogContext& context) {
  Write({Kind::Information, std::string(text), context.text});
}

void Warning(std::string_view text, const LogContext& context) {
  Write({Kind::Warning, std::string(text), context.text});
}

void Error(std::string_view text, const LogContext& context) {
  Write({Kind::Error, std::string(text), context.text});
}

void Exception(const std::exception& exception, std::string_view where, const LogContext& context) {
  Write({Kind::Exception, std::string(exception.what()) + " in " + std::string(where), context.text});
}

void ShowFrom(Kind least) {
  std::lock_guard lock(mutex);
  leastShown = least;
}

Listener SetListener(Listener newListener) {
  std::lock_guard lock(mutex);
  // The parameter now holds the former listener, so the caller can put it back later.
  std::swap(listener, newListener);
  return newListener;
}

}  // namespace Log
