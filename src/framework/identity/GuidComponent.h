#pragma once

#include <string>
#include <vector>

#include "engine/objects/SceneObject.h"
#include "framework/identity/Guid.h"

// Lets a GuidReference in any scene find this object. Of several with the same guid, as copies are, the first
// one is found.
class GuidComponent : public Component {
 public:
  std::vector<std::uint8_t> serializedGuid;  // none, or 16
  NOT_STORED std::string word;               // in content: the same one as in the references

  void FillReferences();

  static SceneObject* Find(const Guid& guid);  // nullptr when it is in no loaded scene

 protected:
  void OnCreate() override;
  void OnDestroy() override;
};

// Leads to an object of any scene, as long as that is loaded. In content: the word of its GuidComponent.
class GuidReference {
 public:
  std::vector<std::uint8_t> serializedGuid;

  void Parse(const std::string& word);
  ::SceneObject* SceneObject() const { return GuidComponent::Find(GuidOf(serializedGuid)); }
  template <class T>
  T* Get() const {  // the first one there, or nullptr
    const ::SceneObject* object = SceneObject();
    return object ? object->Get<T>() : nullptr;
  }

  void OnBeforeSerialize() { serializedGuid.resize(Guid{}.size()); }  // zeros where it leads to nothing
};
