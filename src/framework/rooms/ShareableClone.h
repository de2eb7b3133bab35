#pragma once

#include "engine/objects/Component.h"
#include "engine/time/Date.h"
#include "framework/identity/ShareableTag.h"

class Room;

// For things with a Shareable. Every room and game may have a copy of one, and two can meet. Each knows when
// it was last left in a room, so that the newest can stay; see ClonesHandler.
class ShareableClone : public Component {
 public:
  const std::string& BundleId() const { return _bundleId; }  // of the game that it was last played in
  Date LastSaved() const { return {_lastSaved}; }            // UTC
  virtual const ::ShareableTag* ShareableTag() const = 0;    // nullptr: it has no copies
  virtual void LetGo() = 0;                                  // what is in its hands and would end with it
  void UpdateLastSaved();                                    // it is the newest

 protected:
  void OnCreate() override;

 private:
  void RememberSave(Room* room);

  STORED std::string _bundleId;
  STORED std::int64_t _lastSaved = 0;  // in ticks, see Date
};
