#pragma once

#include "framework/interaction/DraggableEventSubscriber.h"
#include "framework/interaction/SocketTag.h"

struct DraggableEventData;
class Socket;

// Shows a copy of the held item in the socket under it, for as long as it is held there. No room saves it.
class DraggablePreview : public DraggableEventSubscriber {
 public:
  enum class PreviewType { Clone = 0, Custom = 1 };
  enum class PreviewDistribution { Single = 0, Multiple = 1 };
  enum class SelectParent { SocketParent = 0, NthParent = 1, Unique = 2 };

  PreviewType previewType = PreviewType::Clone;
  MAYBE Ref<Transform> customClone;  // another item, or any object, that shows in its place
  PreviewDistribution distribution = PreviewDistribution::Single;
  SelectParent selectParent =
      SelectParent::SocketParent;  // below what the copy is made: Unique is the socket
  int nth = 0;
  std::vector<Ref<SocketTag>> socketTags;  // the kinds of socket, or all
  bool dynamic = true;                     // not while the item lies in a socket
  bool instantSnap = true;                 // the copy need not slide into its place
  bool hideOthers = true;                  // that lie in the socket
  bool active = true;

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDisable() override { DestroyPreview(); }  // the item may vanish from the hand
  void ShowPreview(Socket* socket, ZoneEventData* zone, DraggableEventData* event);
  void OnSocketEnter(Socket* socket) override;
  void OnSocketExit(Socket* socket) override;
  void OnSocketReceived(Socket* socket) override;
  void OnZoneExit(ZoneEventData*) override { active = true; }

  bool IsFor(const Socket* socket) const;
  void ShowItem(DraggableSocketHandler* original, Socket* socket, ZoneEventData* zone,
                DraggableEventData* event);
  void ShowObject(const SceneObject* original, Socket* socket);
  void SetUp(SceneObject* preview, Socket* socket);
  void DestroyPreview();

  Ref<SceneObject> _preview;
  Ref<Socket> _socket;  // where it stands
};
