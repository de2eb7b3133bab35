#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Socket;
class SocketHandlerBase;
class SocketTag;

// What becomes of the sockets in a thing that is put away.
struct SocketElementsHandlerModule {
  enum class EffectType { Discard = 0, Hide = 1 };  // what lies in them falls out, or cannot be seen

  std::vector<Ref<SocketTag>> tags;  // of the sockets that this is about
  EffectType effectType = EffectType::Discard;
  bool disableSocket = true;

  bool HasValidTags(const Socket* socket) const;
  void Execute(Socket* socket) const;
  void Revert(Socket* socket) const;
};

// Beside a socket for things that carry others: a tray goes into the cupboard without its mugs standing out.
// When it is taken out again, all is as it was.
class SocketElementsHandler : public Component {
 public:
  enum class ContextType {
    OnEnter = 0,
    OnReceiving = 1,
    OnReceived = 2
  };  // the first while it is held over it

  ContextType context = ContextType::OnEnter;
  std::vector<Ref<SocketTag>> activatingTags;  // only things with one of these
  std::vector<SocketElementsHandlerModule>
      modules;  // the first one that fits counts, for each of their sockets

 private:
  struct Affected {
    MAYBE Ref<Socket> socket;
    SocketElementsHandlerModule module;
  };

  void OnStart() override;
  void ApplyToContent();
  void TakeBackForSave();
  void Apply(SocketHandlerBase* handler, Inactive others);
  void TakeBack(SocketHandlerBase* handler);

  Ref<Socket> _socket;
  std::vector<Affected> _affectedModules;
};
