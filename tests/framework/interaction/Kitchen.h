#pragma once

#include <map>
#include <string>

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"

// The nursery with places for things. Everything goes by kinds: a thing fits the places of its kind.
struct Kitchen : Nursery {
  SocketTag* Kind(const std::string& name) {
    auto*& tag = _kinds[name];
    if (!tag) tag = MakeAsset<SocketTag>(name);
    return tag;
  }

  // As large as a toy, on the floor unless it is told otherwise.
  Draggable* AddThing(const char* name, const std::string& kind, Vector2 center = {0, 1.5f}) {
    auto* thing = AddToy(name, center);
    SceneObject::Create("picture", thing->transform)->transform->SetLocalPosition({});
    thing->object->Add<DraggableSocketHandler>()->tagData = {Kind(kind)};
    return thing;
  }

  // Two units wide and high; things go to its middle. It begins with its furniture in it.
  template <class Zone = Zone>
  Socket* AddSocket(const char* name, const std::string& kind, Vector2 center,
                    const std::vector<Draggable*>& furniture = {}) {
    SceneObject* object = SceneObject::CreateTemplate(name);
    object->layer = Layers::Find("L_ZONE");
    object->transform->SetPosition(center);
    AddBox(object, {2, 2}, true);
    object->Add<Zone>()->FillReferences();
    Socket* socket = AddPlace(object, kind);
    for (const Draggable* thing : furniture) thing->transform->SetParent(object->transform);
    BringToLife(object);
    return socket;
  }
  Socket* AddPlace(SceneObject* object, const std::string& kind) {
    using Mode = ReceiveData::SnapAxisMode;
    auto* socket = object->Add<Socket>();
    socket->FillReferences();
    socket->tags = {Kind(kind)};
    socket->receiveData.snapAxisX = socket->receiveData.snapAxisY = Mode::PivotToSocket;
    return socket;
  }

  void Drag(const Draggable* thing, Vector2 to) {
    Press(thing->object);
    Move(to, 0.2f);
    Release();
  }

 private:
  std::map<std::string, SocketTag*> _kinds;
};

inline DraggableSocketHandler* HandlerOf(const Draggable* thing) {
  return thing->Get<DraggableSocketHandler>();
}
inline Vector2 PlaceOf(const Component* thing) { return thing->transform->Position().XY(); }
