/*
 * Changes the sockets inside a thing while it is over or in the socket beside this component, and
 * undoes that when the thing leaves. The context decides which events lead to Apply; TakeBack
 * answers the leaving in each case. Apply notes every socket it changes in _affectedModules, with
 * a copy of the module used, and TakeBack goes by these notes. Around a save all is taken back and
 * then applied anew.
 */
#include "town/places/SocketElementsHandler.h"

#include "engine/maths/Lists.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"

namespace {

void SetContentActive(const Socket* socket, bool active) {
  for (const SocketHandlerBase* guest : GuestsOf(*socket)) guest->object->SetActive(active);
}

}  // namespace

bool SocketElementsHandlerModule::HasValidTags(const Socket* socket) const { return socket->HasTag(tags); }

void SocketElementsHandlerModule::Execute(Socket* socket) const {
  // What a child is just pulling at comes out.
  for (const SocketHandlerBase* guest : GuestsOf(*socket)) {
    if (auto* item = guest->Get<Draggable>()) item->PickUp();
  }
  if (effectType == EffectType::Hide) {
    SetContentActive(socket, false);
  } else {
    socket->TryToRemoveAll(true, false);
  }
  if (disableSocket) socket->SetEnabled(false);
}

// What Discard has dropped stays out; only hidden content and the socket itself are switched on
// again.
void SocketElementsHandlerModule::Revert(Socket* socket) const {
  if (effectType == EffectType::Hide) SetContentActive(socket, true);
  if (disableSocket) socket->SetEnabled(true);
}

void SocketElementsHandler::OnStart() {
  _socket = Get<Socket>();
  if (!_socket) {
    Debug::LogErrorFormat("{0} needs to be put next to a Socket to function: {1}!", Class().name, Name());
    return SetEnabled(false);
  }
  const auto apply = [this](SocketHandlerBase* guest) { Apply(guest, Inactive::Skip); };
  if (context == ContextType::OnEnter) {
    _socket->onEnteringOverSocket += {this, apply};
    _socket->onExitingFromSocket += {this, &SocketElementsHandler::TakeBack};
  } else {
    if (context == ContextType::OnReceiving) _socket->onReceivingHandlerBase += {this, apply};
    if (context == ContextType::OnReceived) _socket->onReceivedHandlerBase += {this, apply};
    _socket->onRemovedHandlerBase += {this, &SocketElementsHandler::TakeBack};
  }
  BeforeSave({this, &SocketElementsHandler::TakeBackForSave}, {this, &SocketElementsHandler::ApplyToContent});
  ApplyToContent();
}

// Rooms are saved with everything in sight.
void SocketElementsHandler::TakeBackForSave() {
  for (SocketHandlerBase* guest : GuestsOf(*_socket)) TakeBack(guest);
}

void SocketElementsHandler::ApplyToContent() {
  for (SocketHandlerBase* guest : GuestsOf(*_socket)) Apply(guest, Inactive::Include);
}

void SocketElementsHandler::Apply(SocketHandlerBase* handler, Inactive others) {
  // TakeBack has no such check, so what was applied can be undone even after this component is
  // switched off.
  if (!IsEnabled() || !handler->HasTag(activatingTags)) return;
  std::vector<Socket*> sockets;
  // The list is made before any module runs. If one drops a cup from a tray, the cup's own socket
  // may still be in the list.
  handler->object->GetAllBelow(sockets, others);
  for (Socket* socket : sockets) {
    if (!socket->transform->IsBelow(handler->transform)) continue;  // it has just fallen out
    const auto module = std::ranges::find_if(
        modules, [socket](const SocketElementsHandlerModule& one) { return one.HasValidTags(socket); });
    if (module == modules.end() || Contains(_affectedModules, Ref<Socket>(socket), &Affected::socket))
      continue;
    _affectedModules.push_back({socket, *module});
    module->Execute(socket);
  }
}

// All of them, since some lie in things that are hidden now.
void SocketElementsHandler::TakeBack(SocketHandlerBase* handler) {
  for (std::size_t i = 0; i < _affectedModules.size();) {
    // A copy, since the entry is erased before its module reverts. Erasing moves the next entry to
    // i, so i grows only past entries that are kept. Notes of destroyed sockets go without a
    // revert.
    const auto [socket, module] = _affectedModules[i];
    if (socket && !socket->transform->IsBelow(handler->transform)) {
      ++i;
      continue;
    }
    _affectedModules.erase(_affectedModules.begin() + std::ptrdiff_t(i));
    if (socket) module.Revert(socket);
  }
}
