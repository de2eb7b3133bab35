#pragma once

#include <deque>
#include <string_view>
#include <vector>

#include "engine/json/JsonReader.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/WiredCall.h"
#include "engine/scenes/ContentFile.h"

class Library;

// Turns one file into objects. First all objects and components are made, those of the templates it uses too;
// then their fields are filled, so that these can refer to any of them. In the end components find the
// references that nobody wrote and that follow from where they stand, in a public method of their own:
//
//   void FillReferences() { if (!zone) zone = object->GetAbove<Zone>(Inactive::Include); }
//
// What is still missing then, and is not MAYBE, is an error: no class asks for it.
//
// Whatever a component, an asset or a record knows to be a mistake, it refuses in another one, once
// everything is there. What that throws stops loading, with the place in the file:
//
//   void CheckContent() const { if (field >= 8) throw std::invalid_argument("the wheel has eight fields"); }
class ContentReader final : private JsonReader {
 public:
  explicit ContentReader(Library& library) : _library(library) {}

  std::vector<SceneObject*> ReadScene(const ContentFile& file);
  void ReadTemplate(const ContentFile& file, SceneObject* top);

  static const ClassInfo& AssetClass(const ContentFile& file);
  void ReadRecord(const ContentFile& file, void* record, const ClassInfo& type);

 private:
  // The objects that a file describes, as its references see them.
  struct Scope {
    const ContentFile& file;
    const Scope* user;  // the file that uses this template
    SceneObject* top;   // of a template; none in a scene, whose root objects stand side by side
    std::vector<SceneObject*> roots;
  };
  // A component and what is written about it.
  struct Entry {
    const Scope* scope;
    const Json* json;
    Component* component;
    bool isFilled = false;
  };
  using Taken = std::vector<const Object*>;
  // Who may have the method that a call names.
  struct Receiver {
    Object* object;
    const ClassInfo* type;
    bool isStandIn = false;  // itself, and not what it stands for
  };

  const std::string& FindFile(const Json& json, std::string_view folder, std::string_view name) const;
  const ContentFile& AssetTemplate(const Json& json);
  void FillRecord(const ContentFile& file, void* record, const ClassInfo& type);
  void Make(const Json& json, SceneObject* object, const Scope& scope);
  void UseTemplate(const Json& json, SceneObject* object, const Scope& scope);
  void MakeComponent(const Json& json, SceneObject* object, const Scope& scope, Taken& taken);
  void MakePicture(const Json& json, SceneObject* object, const Scope& scope);
  void MakeChild(const Json& json, SceneObject* object, const Scope& scope, Taken& taken);
  void RefuseMistyped(const Json& json, std::string_view name, const SceneObject* parent,
                      std::span<const std::string_view> known);
  void Fill();
  void FillIn(Entry& entry);
  const ValueType* SuppliedBy(const Object* object);  // nullptr unless it is a stand-in
  void RefuseAllGaps();

  template <class T>
  T Get(const Json& json, T value) {
    Read(json, &value, valueType<T>);
    return value;
  }
  Vector3 ReadScale(const Json& json, Vector3 scale);
  int ReadLayer(const Json& json);
  int ReadLayers(const Json& json);

  void ReadReference(const Json& json, void* reference, const ClassInfo& wanted) override;
  Object* Find(const Json& json, std::string_view path, const ClassInfo& wanted);
  SceneObject* FindObject(const Json& json, std::string_view path);
  SceneObject* FindChild(const Json& json, const SceneObject* parent, std::string_view name);
  void ReadShortRecord(const Json& json, void* record, const ClassInfo& type) override;
  WiredCall ReadCall(const Json& json);
  std::vector<Receiver> ReceiversIn(Object* called);
  Object* FindArgument(const Json& json, const ClassInfo& wanted);
  void ReadArguments(std::span<const Json> values, const Method& method, WiredCall& call);
  void OnUnknownField(const Json& json, const ClassInfo& type) override;

  Library& _library;
  std::deque<Scope> _scopes;
  std::vector<Entry> _entries;
  Entry _entry{};  // that is being filled
};
