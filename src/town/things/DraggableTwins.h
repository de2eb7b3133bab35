#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/interaction/SocketTag.h"

class Socket;
class SocketHandlerBase;

// Things that come in pairs, such as shoes: when one is put on, its copies go where its twins belong. Whoever
// pulls at a copy has the original in hand, and the copies are gone.
class DraggableTwins : public Component {
 public:
  std::vector<Ref<SocketTag>> cloneSockets;        // the kinds of socket that get a copy
  std::vector<Ref<SocketTag>> originalSocketTags;  // the kinds that it has to go into for that, or all
  int nthSocketParent = 0;                         // of that socket: the copies go below it
  MAYBE Ref<SocketHandlerBase> socketHandlerBase;
  MAYBE std::vector<Ref<DraggableTwins>> clones;
  MAYBE Ref<DraggableTwins> original;  // of a copy

  void InstantiateClones();  // copies every copy once more
  void DestroyClones(bool silent);

 protected:
  void OnCreate() override;
  virtual void FindSocketAndInstantiate(Socket* socket);
  virtual bool MayGetTwin(const Socket*) const { return true; }

 private:
  bool InstantiateTwinInSocket(Socket* foundSocket);
  void AddTwins(Socket* socket);
  void RemoveTwins();
  void GiveOriginal();
  bool IsMarked(std::string_view mark) const { return Name().find(mark) != std::string_view::npos; }
};
