#pragma once

#include "framework/interaction/DraggableEventSubscriber.h"
#include "framework/interaction/RawConditions.h"

class AudioClip;
class DraggableBase;
class PlacementCollider;
class Socket;

// Gives an item another look in another place: an umbrella is folded in the hand and open on the floor.
class DraggableContextualObject : public DraggableEventSubscriber {
 public:
  // One look, and the place that it is for.
  struct Module {
    enum class Type {  // files store the numbers
      Default = 0,     // where no other look fits
      InHand = 1,
      OverSocket = 2,
      InSocket = 3,
      OnFloor = 4,
      OnNonFloor = 5,
      InAir = 6,
      Special = 7,  // for RefreshModules()
    };

    Type type = Type::Default;
    // Objects by their transform, or components; without any it never fits.
    MAYBE std::vector<Ref<Component>> target;
    MAYBE std::vector<Ref<SocketTag>> socketTags;  // the kinds of socket that it is for, or all
    RawConditions::Block conditions;               // of the item as source and the socket as target
    MAYBE Ref<Collider2D> draggableCollider;       // becomes the item's, and stays it
    Ref<AudioClip> audio;
    FrameworkEvent events;
  };

  std::vector<Module> modules;

  void RefreshModules() {
    RefreshModules(Module::Type::Special, Handler() ? Handler()->CurrentSocket : nullptr);
  }
  void RefreshModules(Module::Type place, Socket* socket);
  void SetContext(int index, bool force);  // whatever the place

 private:
  using Type = Module::Type;
  using Looks = std::vector<bool>;  // which modules are on

  void OnStart() override;
  void OnPointerUp(UpInputData) override { _isDragged = false; }
  void OnPointerDrag(DragInputData) override;
  void OnSocketEnter(Socket* socket) override { RefreshModules(Type::OverSocket, socket); }
  void OnSocketExit(Socket*) override;
  void OnTryBeforeReceiving(Socket* socket) override;
  void OnTryAfterReceiving(Socket*) override;
  void OnSocketReceived(Socket* socket) override { RefreshModules(Type::InSocket, socket); }
  void OnSocketRemove(Socket*) override { Leave(); }
  void OnGroundDropped(const ContactReport& contact) override;
  void OnGroundPlaced(PlacementCollider* surface) override;
  void OnDroppedInAir(DraggableBase*) override { RefreshModules(Type::InAir, nullptr); }
  void Respawned();

  void Leave();
  void LieOn(const SceneObject* surface);
  Looks FindLooks(Type place, const Socket* socket);
  int DefaultLook();
  void Show(const Looks& looks);
  void ComeIntoForce(int index);

  int _current = -1;
  bool _isDragged = false;  // since it was pressed
  bool _isFirst = true;     // nothing has changed since the room was loaded
  Looks _before;            // while a socket makes up its mind
  Ref<Collider2D> _colliderBefore;
};
