/*
 * Does the work of handler lists that needs no signature. Add and Remove change a list through
 * Own, which first makes a copy if a walk is still reading it; Release deletes a list with its
 * last user.
 */
#include "engine/objects/Handler.h"

#include <algorithm>

bool AnyHandler::operator==(const AnyHandler& other) const {
  return _target.receiver == other._target.receiver && _id == other._id && _call == other._call &&
         _target.closure == other._target.closure &&
         std::memcmp(_target.method, other._target.method, sizeof _target.method) == 0;
}

void HandlerList::Add(const AnyHandler& handler) {
  auto& handlers = Own();
  // Looking for the dead each time would take longer and longer.
  if (handlers.size() == handlers.capacity()) {
    std::erase_if(handlers, [](const AnyHandler& known) { return !known.IsAlive(); });
    // Room for twice the survivors: of 8 handlers with 3 dead, 5 stay and 5 more fit before the
    // next sweep.
    handlers.reserve(2 * handlers.size());
  }
  // Behind those of equal order: a new 0 among 0, 0, 5 becomes the third.
  handlers.insert(std::ranges::upper_bound(handlers, handler.order, {}, &AnyHandler::order), handler);
}

bool HandlerList::Contains(const AnyHandler& handler) const {
  return _list && ::Contains(_list->handlers, handler);
}

bool HandlerList::Remove(const AnyHandler& handler) {
  if (!Contains(handler)) return false;
  auto& handlers = Own();
  const auto last = std::find(handlers.rbegin(), handlers.rend(), handler);
  // The base of a reverse iterator lies one element further on, hence the step before it.
  handlers.erase(std::next(last).base());
  return true;
}

std::size_t HandlerList::Count() const {
  return _list ? std::ranges::count_if(_list->handlers, &AnyHandler::IsAlive) : 0;
}

void HandlerList::Release(List* list) {
  if (--list->uses == 0) delete list;
}

std::vector<AnyHandler>& HandlerList::Own() {
  if (!_list) {
    _list = new List;
  } else if (_list->uses > 1) {
    List* copy = new List{1, _list->handlers};
    Release(std::exchange(_list, copy));
  }
  return _list->handlers;
}
