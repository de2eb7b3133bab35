#pragma once

#include "engine/drawing/SortingGroup.h"
#include "town/particles/ParticleSystemEntity.h"

class LiquidItem;
class Socket;

// A stream of liquid in the container that it runs into: it is drawn right behind the surface there, and
// moves along. It goes home before the container goes anywhere.
class LentStream {
 public:
  // Nothing when it is there already, or when that container shows no surface.
  void Lend(Component* owner, ParticleSystemEntity* stream, LiquidItem* to);
  void TakeBack();
  void End();  // its owner is gone, and the stream with it
  bool IsLent() const { return _home != nullptr; }

  // For the streams of machines: what stands in the socket is behind them.
  static void PutBefore(const ParticleSystemEntity* stream, const Socket* socket);

 private:
  void ListenToContainer(bool listen);

  Ref<Component> _owner;
  Ref<ParticleSystemEntity> _stream;
  Ref<LiquidItem> _container;
  Ref<Transform> _home;  // none while the stream is there
  Vector3 _position;
  Quaternion _rotation;
  Vector3 _scale;
  int _sortingOrder = 0;
};
