#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class Socket;

// Empties places that are to be empty after each visit: scales, the cabin of a lift.
class SocketAutoDiscarder : public Component {
 public:
  enum class DiscardOptions { BeforeSave = 0, OnDestroyed = 1 };  // a pause is a save too

  DiscardOptions discardOptions = DiscardOptions::BeforeSave;
  MAYBE std::vector<Ref<Socket>> sockets;
  bool drop = true;  // in front of their zones; otherwise things stay where they are, and nothing holds them
  bool resetOnStart = true;  // whatever it was told the last time

  void ShouldDiscard(bool activate) { _shouldDiscard = activate; }
  void DiscardItems();

 private:
  void OnCreate() override;
  void OnDestroy() override;
  void DiscardBeforeSave();

  STORED bool _shouldDiscard = true;
};
