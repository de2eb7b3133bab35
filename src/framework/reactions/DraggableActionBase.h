#pragma once

#include "framework/interaction/DraggableEventSubscriber.h"
#include "framework/interaction/RawConditions.h"

class Socket;

// Something that happens while an item is held, lies in a socket and so on, and is undone afterwards. It is
// on the item or below it.
class DraggableActionBase : public DraggableEventSubscriber {
 public:
  ~DraggableActionBase() override = 0;

  enum class TriggerType {
    PointerDownUp = 0,
    TapToggle = 10,
    SimpleTap = 15,         // with each tap; it is never on
    ZoneEnterExit = 20,     // an item that is let go leaves its zones
    SocketEnterExit = 30,   // it is held over one that would take it
    SocketSnapUnsnap = 35,  // ... and shows there where it would go; needs tags for a socket
    SocketReceiveRemove = 40,
  };

  static constexpr bool kIsOnFirst = true;  // whoever hears it begin finds it on

  NAMED("_target") Ref<Transform> target;  // see Target
  TriggerType triggerType = TriggerType::PointerDownUp;
  std::vector<Ref<SocketTag>> triggeringSocketTags;  // one of them, or any socket
  bool isOn = false;
  bool isActivated = false;  // saves have these two; nothing asks for them
  bool ignoreConditions = false;
  bool updateOnStart = true;                  // for sounds: what was on is on again after a load
  RawConditions::Block rawConditions;         // of the item, and of the zone or socket
  FrameworkEventTransform SendDynamicTarget;  // the zone or socket, before the action runs

  virtual void Execute() { isOn = true; }
  virtual void Revert() { isOn = false; }

  // On the item itself its first child, the picture.
  Transform* Target();
  void SetTarget(Transform* newTarget) { target = newTarget; }
  bool IsOn() const { return isOn; }
  void SetIsOn(bool on) { isOn = on; }

 protected:
  void OnPointerDown(DownInputData) override;
  void OnPointerUp(UpInputData) override;
  void OnPointerTap(UpInputData data) override;
  void OnZoneEnter(ZoneEventData* zone) override;
  void OnZoneExit(ZoneEventData* zone) override;
  void OnSocketEnter(Socket* socket) override;
  void OnSocketExit(Socket* socket) override;
  void OnSocketReceived(Socket* socket) override;
  void OnSocketRemove(Socket* socket) override;
  void OnSnappedToSocket(Transform* anchor) override;

 private:
  enum class Way { Execute, Revert };
  void Trigger(TriggerType type, Way way, const Component* place = nullptr);
  void TriggerAt(TriggerType type, Way way, const Socket* socket);
  bool HasTag(const Socket* socket) const;
};

inline DraggableActionBase::~DraggableActionBase() = default;
