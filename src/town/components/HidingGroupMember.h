#pragma once

#include <string>
#include <vector>

#include "town/components/HidingGroup.h"

class Socket;

// Makes an item hide what stands beside the socket that it lies in.
class HidingGroupMember : public Component {
 public:
  enum class SelectParent {
    CurrentParent = 0,  // the children of the socket's parent
    NthParent = 1,      // the children of those below one further up that have the name
    Self = 2,           // the children of the socket
  };

  MAYBE std::vector<Ref<HidingGroup>> hidingGroups;  // in which it is now
  SelectParent parent = SelectParent::CurrentParent;

  // For NthParent.
  std::string byName;  // all of them unless set
  int nth = 0;
  bool sensitiveSearch = false;  // the name to the letter, or small letters only

  // What of them is hidden; without names and types everything, the socket too.
  std::vector<std::string> hideNames;  // parts of names, in capitals or not
  RUNTIME std::vector<const ClassInfo*> hideTypes;

  static HidingGroupMember* Apply(SceneObject* item, SelectParent parent,
                                  std::vector<const ClassInfo*> hideTypes,
                                  std::vector<std::string> hideNames);

  std::vector<Transform*> GetTarget(Transform* origin) const;

  // Events may call these for an item that no socket holds.
  void OnReceivedBySocket(Socket* socket);
  void OnRemovedFromSocket(Socket*);

 private:
  void OnCreate() override;
  void OnDestroy() override { OnRemovedFromSocket(nullptr); }
  bool IsToHide(const SceneObject* thing) const;
};
