#pragma once

#include <map>
#include <string>

#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"

// The nursery with places for things. Everything goes by kinds: a thing fits the places of its kind.
struct Kitchen : Nursery {
  Framework::Core::SocketTag* Kind(const std::string& name) {
    auto*& tag = _kinds[name];
    if (!tag) tag = MakeAsset<Framework::Core::SocketTag>(name);
    return tag;
  }

  // As large as a toy, on the floor unless it is told otherwise.
  Framework::Core::Draggable* AddThing(const char* name, const std::string& kind,
                                       Vector2 center = {0, 1.5f}) {
    auto* thing = AddToy(name, center);
    SceneObject::Create("picture", thing->transform)->transform->SetLocalPosition({});
    thing->object->Add<Framework::Core::DraggableSocketHandler>()->tagData = {Kind(kind)};
    return thing;
  }

  // Two units wide and high; things go to its middle.
  template <class Zone = Framework::Core::Zone>
  Framework::Core::Socket* AddSocket(const char* name, const std::string& kind, Vector2 center) {
    SceneObject* object = SceneObject::CreateTemplate(name);
    object->layer = Layers::Find("L_ZONE");
    object->transform->SetPosition(center);
    AddBox(object, {2, 2}, true);
    object->Add<Zone>()->FillReferences();
    Framework::Core::Socket* socket = AddPlace(object, kind);
    BringToLife(object);
    return socket;
  }
  Framework::Core::Socket* AddPlace(SceneObject* object, const std::string& kind) {
    using Mode = Framework::Core::ReceiveData::SnapAxisMode;
    auto* socket = object->Add<Framework::Core::Socket>();
    socket->FillReferences();
    socket->tags = {Kind(kind)};
    socket->receiveData.snapAxisX = socket->receiveData.snapAxisY = Mode::PivotToSocket;
    return socket;
  }

  void Drag(const Framework::Core::Draggable* thing, Vector2 to) {
    Press(thing->object);
    Move(to, 0.2f);
    Release();
  }

 private:
  std::map<std::string, Framework::Core::SocketTag*> _kinds;
};

inline Framework::Core::DraggableSocketHandler* HandlerOf(const Framework::Core::Draggable* thing) {
  return thing->Get<Framework::Core::DraggableSocketHandler>();
}
inline Vector2 PlaceOf(const Component* thing) { return thing->transform->Position().XY(); }
