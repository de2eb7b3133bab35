/*
 * Calls an event's listeners in list order, by index, so that the list may change during a call.
 * Raise and Ask settle the highest number of calls before the first one, while the bool questions
 * read the size again at each turn and so reach listeners added meanwhile. Answer turns one result
 * into a bool, and a result of another type ends the whole question.
 */
#include "framework/events/FrameworkEvent.h"

#include <algorithm>

#include "engine/log/Log.h"

void FrameworkEvent::CheckContent() {
  for (FrameworkEventListener& listener : listeners) listener.CheckTypes();
}

// A listener may replace or empty the list while it is called.
void FrameworkEvent::Raise(std::span<const Value> arguments) {
  for (std::size_t i = 0, count = listeners.size(); i < std::min(count, listeners.size()); ++i) {
    listeners[i].Invoke(arguments);
  }
}

Values FrameworkEvent::Ask(std::span<const Value> arguments) {
  Values results(listeners.size());
  // Places that are not reached because the list shrank stay none: if the first of three listeners
  // empties the list, there are still three results.
  for (std::size_t i = 0; i < std::min(results.size(), listeners.size()); ++i) {
    results[i] = listeners[i].Invoke(arguments);
  }
  return results;
}

namespace {

std::optional<bool> Answer(FrameworkEventListener& listener) {
  const auto method = listener.methodName;  // the listener may go while it is called
  const Value result = listener.Invoke();
  if (const bool* answer = result.Get<bool>()) return *answer;
  Log::Error("Invalid return from listener expected bool:" + method.value_or(""));
  return std::nullopt;
}

}  // namespace

void FrameworkBoolEvent::CheckContent() {
  for (FrameworkEventListener& listener : listeners) listener.CheckTypes();
}

std::optional<std::vector<bool>> FrameworkBoolEvent::Invoke() {
  std::vector<bool> answers;
  for (std::size_t i = 0; i < listeners.size(); ++i) {
    const std::optional<bool> answer = Answer(listeners[i]);
    if (!answer) return std::nullopt;
    answers.push_back(*answer);
  }
  return answers;
}

bool FrameworkBoolEvent::CheckAny(bool wanted) {
  for (std::size_t i = 0; i < listeners.size(); ++i) {
    const std::optional<bool> answer = Answer(listeners[i]);
    if (!answer) return false;
    if (*answer == wanted) return true;
  }
  return false;
}

// A mismatch does not end the calls, since Invoke collects the answers first. An empty list gives
// true, where CheckAny gives false.
bool FrameworkBoolEvent::CheckAll(bool wanted) {
  const auto answers = Invoke();
  return answers && std::ranges::all_of(*answers, [wanted](bool answer) { return answer == wanted; });
}
