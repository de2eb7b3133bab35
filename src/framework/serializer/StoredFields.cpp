/*
 * Stores and restores objects by the description of their fields, without code for each class.
 * StoredClass::Of lists the fields of a class with their keys and forms. WriteFields goes through
 * that list in order, while ReadFields takes the keys as they come and looks them up, so fields
 * may be missing, unknown or in another order. The form decides the layout of a value in both
 * WriteValue and ReadValue, so a change to one needs its counterpart in the other. Nested records
 * lead back into WriteFields and ReadFields.
 */
#include "framework/serializer/StoredFields.h"

#include <algorithm>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <unordered_map>

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Color.h"
#include "engine/maths/Quaternion.h"
#include "engine/maths/Rect.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"
#include "engine/reflection/Hash.h"
#include "framework/events/ParameterHolders.h"
#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/RComponent.h"
#include "framework/serializer/SerializationTree.h"

namespace {

// How deep records may lie in each other; a damaged file could go on for ever.
constexpr int kDeepest = 32;

// Six floats and one byte for the mode: 6 * 4 + 1.
constexpr std::int32_t kKeyframeSize = 25;

bool IsPlainRecord(const ValueType& type) {
  // These are copied as they lie in memory, without keys for their parts. Taking a type out of
  // this list or adding one changes how its fields are laid out in saves.
  for (const ValueType* plain : {&valueType<Vector2>, &valueType<Vector3>, &valueType<Vector4>,
                                 &valueType<Quaternion>, &valueType<Rect>, &valueType<Color32>}) {
    if (&type == plain) return true;
  }
  return false;
}

// Writes itself: its component need not be part of the save.
bool IsRComponent(const ClassInfo& type) { return &type == &ClassOf<RComponent>::info; }

// Small values count their fields from 1.
bool HasNumberedFields(const ClassInfo& type) {
  return type.name == "AnimationCurve" || type.name == "LayerMask" || type.name == "RectOffset" ||
         IsRComponent(type);
}

Form FormOfList(const ValueType& element) {
  // Keyframes and bools are picked out before the switch: FormOf would answer Record for the one
  // and Plain for the other, and their lists are stored in neither way.
  if (element.record && element.record->name == "Keyframe") return Form::Keyframes;
  if (element.kind == Kind::Bool) return Form::BoolList;
  switch (FormOf(element)) {
    case Form::Plain:
    case Form::Color:
      return Form::PlainList;
    case Form::String:
      return Form::StringList;
    case Form::Reference:
      return Form::ReferenceList;
    default:
      break;
  }
  // Both forms share one layout. They differ in writing, where an empty list of holders leaves no
  // field at all.
  const bool isHolder = element.record && element.record->Is(ClassOf<ParameterBase>::info);
  return isHolder ? Form::HolderList : Form::RecordList;
}

}  // namespace

Form FormOf(const ValueType& type) {
  switch (type.kind) {
    case Kind::String:
      return Form::String;
    case Kind::Reference:
      return Form::Reference;
    case Kind::List:
      return FormOfList(*type.element);
    case Kind::Optional:
    case Kind::Shared:
      return Form::Maybe;
    case Kind::Record:
      if (&type == &valueType<Color>) return Form::Color;
      return IsPlainRecord(type) ? Form::Plain : Form::Record;
    default:
      return Form::Plain;
  }
}

std::string KeyWordOf(const ValueType& type) {
  switch (type.kind) {
    case Kind::Bool:
      return "Boolean";
    case Kind::Byte:
      return "Byte";
    case Kind::Int:
      return "Int32";
    case Kind::UInt:
      return "UInt32";
    case Kind::Long:
      return "Int64";
    case Kind::Float:
      return "Single";
    case Kind::Double:
      return "Double";
    case Kind::String:
      return "String";
    case Kind::Enum:
      // The word tells just the width, so an enumeration can be renamed without changing the keys
      // of its fields.
      return type.size == 1 ? "Byte" : "Int32";
    case Kind::Optional:
    case Kind::Shared:
      // A field keeps its key when its type is wrapped in an optional or a shared one, and
      // WriteValue stores what is held just as it would without the wrapper.
      return KeyWordOf(*type.element);
    // Lists of enumerations have the same word as a single one.
    case Kind::List:
      return KeyWordOf(*type.element) + (type.element->kind == Kind::Enum ? "" : "[]");
    default:
      // Here the class name becomes part of the key. Renaming the class changes the keys of the
      // fields that hold it, unless their typed gives the former word.
      return std::string(type.record->SimpleName());
  }
}

// --- the fields of a class ---

std::string KeyWordOf(const Field& field) {
  return field.typed.empty() ? KeyWordOf(*field.type) : std::string(field.typed);
}

// A field may be named by its key alone.
std::int32_t KeyOf(const Field& field) {
  const std::string name(field.name);
  // "-12" is the key -12. The name must not be empty, and a number that does not fit an int makes
  // stoi throw.
  if (name.front() == '-' || std::isdigit(name.front())) return std::stoi(name);
  // A float called speed hashes "speedSingle", so changing either its name or its type gives it a
  // new key.
  return GetInt32Hash(name + KeyWordOf(field));
}

void StoredClass::Add(std::vector<StoredField>& to, const Field& field, std::int32_t key) {
  std::size_t next = 0;
  // Find looks through additions too, so a key may not stand in both lists either. The position it
  // moves is of no use here.
  if (const StoredField* other = Find(key, next)) {
    throw std::logic_error("two fields have one key in saves: " + std::string(other->field->name) + " and " +
                           std::string(field.name));
  }
  // Keeps the address of the field, so the field table of the class has to outlive this list and
  // stay in place.
  to.push_back({key, FormOf(*field.type), KeyWordOf(field), &field});
}

StoredClass::StoredClass(const ClassInfo& type) {
  const bool isNumbered = HasNumberedFields(type);
  const auto add = [&](const ClassInfo& owner, auto&& isWanted) {
    for (const Field& field : owner.fields) {
      if (!field.IsStored() || !isWanted(field)) continue;
      // A number is the place in this list: the first stored field gets 1, and fields that are not
      // stored take none. Putting a field in the middle shifts the keys behind it, and existing
      // saves would then be read into the wrong fields.
      Add(fields, field, isNumbered ? std::int32_t(fields.size()) + 1 : KeyOf(field));
    }
  };
  // For C derived from B derived from A the order is: all of C, what is not private in B and then
  // in A, the private fields of B, those of A. Numbered keys and the order of writing depend on
  // it.
  add(type, [](const Field&) { return true; });
  for (const ClassInfo* base = type.Base(); base; base = base->Base()) {
    add(*base, [](const Field& field) { return !field.IsPrivate(); });
  }
  for (const ClassInfo* base = type.Base(); base; base = base->Base()) {
    add(*base, [](const Field& field) { return field.IsPrivate(); });
  }
  // Components also save what their engine classes do not mark as stored, the class itself
  // included. These keys come from KeyOf even where the other fields are numbered.
  for (const ClassInfo* at = &type; at && type.Is(ClassOf<Component>::info); at = at->Base()) {
    if (!Classes::RoomOf(*at).starts_with("engine_")) continue;
    for (const Field& field : at->fields) {
      if (!field.IsStored()) Add(additions, field, KeyOf(field));
    }
  }
}

const StoredClass& StoredClass::Of(const ClassInfo& type) {
  // Objects of a few classes follow each other by the thousand.
  struct Recent {
    const ClassInfo* type;
    const StoredClass* stored;
  };
  static thread_local Recent recents[64];
  // Each thread has its own table, so a hit needs no lock. With an alignment of 16, address 4000
  // gives 250 % 64, slot 58. Types that share a slot replace each other, which costs just another
  // look into the map.
  Recent& recent = recents[reinterpret_cast<std::uintptr_t>(&type) / alignof(std::max_align_t) % 64];
  if (recent.type == &type) return *recent.stored;

  static std::mutex mutex;  // the registry of types asks on a worker
  static std::unordered_map<const ClassInfo*, std::unique_ptr<const StoredClass>> known;
  const std::lock_guard lock(mutex);
  auto& stored = known[&type];
  // Nothing is ever taken out of the map, so references given out and the pointers in recents stay
  // valid. If the constructor throws, the entry stays empty and the next call tries again.
  if (!stored) stored.reset(new StoredClass(type));
  recent = {&type, stored.get()};
  return *stored;
}

const StoredField* StoredClass::Find(std::int32_t key, std::size_t& next) const {
  // Begins behind the last hit, since WriteFields stores fields in the order of this list and the
  // next key then matches at once. With five fields and next at 3 it tries 3, 4, 0, 1, 2. A miss
  // goes round once and leaves next at the same field.
  for (std::size_t tried = 0; tried < fields.size(); ++tried) {
    if (next >= fields.size()) next = 0;
    const StoredField& field = fields[next++];
    if (field.key == key) return &field;
  }
  const auto addition = std::ranges::find(additions, key, &StoredField::key);
  return addition == additions.end() ? nullptr : &*addition;
}

// --- writing ---

namespace {

// Behind the head come the count and then each record with its own length. Two records without any
// fields make a content of 4 + 2 * 4 = 12 bytes.
void WriteList(std::int32_t key, const ValueType& type, const void* value, SerializationTree& tree) {
  // at takes a list it could change; here it is used for reading alone.
  void* list = const_cast<void*>(value);
  const std::size_t count = type.count(value);
  const std::int32_t start = tree.writer.BeginObject();
  tree.writer.Write(std::int32_t(count));
  for (std::size_t i = 0; i < count; ++i) {
    const std::int32_t element = tree.writer.BeginLengthTracker();
    WriteFields(type.at(list, i), *type.element->record, tree);
    tree.writer.EndLengthTracker(element);
  }
  tree.writer.EndObject(key, start);
}

// With its own length a keyframe takes 4 + 25 = 29 bytes, so two of them with the count make 4 + 2
// * 29 = 62. ReadKeyframes relies on the same order of parts.
void WriteKeyframes(std::int32_t key, const std::vector<Keyframe>& keyframes, SerializationWriter& writer) {
  const std::int32_t start = writer.BeginObject();
  writer.Write(std::int32_t(keyframes.size()));
  for (const Keyframe& frame : keyframes) {
    writer.Write(kKeyframeSize);
    for (float part :
         {frame.time, frame.value, frame.inTangent, frame.outTangent, frame.inWeight, frame.outWeight}) {
      writer.Write(part);
    }
    writer.Write(std::uint8_t(frame.weightedMode));
  }
  writer.EndObject(key, start);
}

void WriteValue(std::int32_t key, Form form, const ValueType& type, const void* value,
                SerializationTree& tree) {
  SerializationWriter& writer = tree.writer;
  switch (form) {
    case Form::Plain:
      return writer.WriteFieldBytes(key, value, type.size);
    case Form::Color:
      return writer.WriteField(key, *static_cast<const Color*>(value));
    case Form::String:
      return writer.WriteStringField(key, *static_cast<const std::string*>(value));
    case Form::Reference:
      // Without a target the field is left out altogether. A stored 0 therefore means that there
      // was a target, but one that has no place in saves.
      if (References::HasTarget(value)) tree.SerializeObject(key, References::Get(value));
      return;
    case Form::Record: {
      const std::int32_t start = writer.BeginObject();
      WriteFields(value, *type.record, tree);
      return writer.EndObject(key, start);
    }
    case Form::Maybe: {
      // The value held goes under the same key in its own form, and nothing marks the wrapper.
      // Only null shows, as a length of -1.
      const void* held = type.get(value);
      if (!held) return writer.WriteNullField(key);
      return WriteValue(key, *type.element, held, tree);
    }
    case Form::PlainList: {
      const std::size_t count = type.count(value);
      // An empty list has no element 0 to point at; with a size of 0 the null pointer is not
      // touched.
      return writer.WriteFieldBytes(key, count ? type.at(const_cast<void*>(value), 0) : nullptr,
                                    count * type.element->size);
    }
    case Form::BoolList: {
      // One byte for each value, so the count is the length as well. They are fetched singly
      // because a vector of bools need not keep them as bytes.
      writer.WriteHashAndLength(key, std::int32_t(type.count(value)));
      for (std::size_t i = 0, count = type.count(value); i < count; ++i) writer.Write(type.getBool(value, i));
      return;
    }
    case Form::StringList:
      return writer.WriteStringArrayField(key, *static_cast<const std::vector<std::string>*>(value));
    case Form::ReferenceList:
      return tree.SerializeArrayObject(key, type, value);
    case Form::HolderList:
      // A reader then meets no key and leaves the list it has as it is, whereas an empty
      // RecordList is written and empties the list on reading.
      if (type.count(value) == 0) return;
      [[fallthrough]];
    case Form::RecordList:
      return WriteList(key, type, value, tree);
    case Form::Keyframes:
      return WriteKeyframes(key, *static_cast<const std::vector<Keyframe>*>(value), writer);
  }
}

}  // namespace

void WriteValue(std::int32_t key, const ValueType& type, const void* value, SerializationTree& tree) {
  // Works out the form anew; WriteFields uses the one kept in StoredField instead.
  WriteValue(key, FormOf(type), type, value, tree);
}

void WriteFields(const void* object, const ClassInfo& type, SerializationTree& tree) {
  if (IsRComponent(type)) {
    return static_cast<const RComponent*>(object)->SerializeRComponent(tree);
  }
  // Has to run before the first field is looked at, so that whatever it sets in the object is what
  // gets saved.
  if (type.beforeSerialize) type.beforeSerialize(const_cast<void*>(object));
  const StoredClass& stored = StoredClass::Of(type);
  for (const auto* fields : {&stored.fields, &stored.additions}) {
    for (const StoredField& field : *fields) {
      WriteValue(field.key, field.form, *field.field->type, field.field->In(object), tree);
    }
  }
}

// --- reading ---

namespace {

// A record begins with its constructor's values, whatever was there before. One that stores nothing keeps
// what designers gave it.
void ReadRecord(void* record, const ValueType& type, DeserializationTree& tree, std::int32_t end) {
  if (!StoredClass::Of(*type.record).fields.empty()) {
    type.destroy(record);
    type.construct(record);
  }
  ReadFields(record, *type.record, tree, end);
}

void ReadList(void* list, const ValueType& type, DeserializationTree& tree) {
  SerializationReader& reader = tree.reader;
  // Even an empty or null record takes the four bytes of its length, which bounds the count.
  const auto count = std::size_t(reader.ReadCount(sizeof(std::int32_t)));
  // Going down to 0 first makes all elements new; otherwise those already there would keep values
  // for which the save has no field.
  type.resize(list, 0);
  type.resize(list, count);
  for (std::size_t i = 0; i < count; ++i) {
    const std::int32_t length = reader.ReadInt();
    // A null record has no content, and the element stays as resize made it.
    if (length == kNull) continue;
    const std::int32_t end = reader.EndOf(length);
    const SerializationReader::Frame frame(reader, end);
    ReadFields(type.at(list, i), *type.element->record, tree, end);
  }
}

void ReadKeyframes(std::vector<Keyframe>& keyframes, SerializationReader& reader) {
  keyframes.resize(std::size_t(reader.ReadCount(kKeyframeSize + 4)));
  for (Keyframe& frame : keyframes) {
    reader.ReadInt();  // its length
    for (float* part : {&frame.time, &frame.value, &frame.inTangent, &frame.outTangent, &frame.inWeight,
                        &frame.outWeight}) {
      *part = reader.Read<float>();
    }
    frame.weightedMode = static_cast<WeightedMode>(reader.Read<std::uint8_t>());
  }
}

// A number that none of its values has could lead anywhere: all stays as it was.
void ReadEnum(const EnumInfo& type, void* value, SerializationReader& reader) {
  const std::int32_t number = type.size == 1 ? reader.Read<std::uint8_t>() : reader.ReadInt();
  // Copies the low bytes of the number, which come first in little-endian memory: one for a
  // byte-sized enumeration, four for an int.
  if (type.Has(number)) std::memcpy(value, &number, type.size);
}

// What stands behind the key and is no plain value begins with its length.
void ReadFramed(Form form, const ValueType& type, void* value, DeserializationTree& tree) {
  SerializationReader& reader = tree.reader;
  const std::int32_t length = reader.ReadInt();
  if (length == kNull) {
    // Null empties a list. A record has no size to set and keeps its values.
    if (form != Form::Record) type.resize(value, 0);
    return;
  }
  const std::int32_t end = reader.EndOf(length);
  const SerializationReader::Frame frame(reader, end);
  switch (form) {
    case Form::Record:
      ReadRecord(value, type, tree, end);
      break;
    case Form::Keyframes:
      ReadKeyframes(*static_cast<std::vector<Keyframe>*>(value), reader);
      break;
    case Form::PlainList: {
      const std::size_t count = std::size_t(length) / type.element->size;
      type.resize(value, count);
      if (type.element->kind == Kind::Enum) {
        // Taken one by one because each number is checked; an unknown one leaves its element as
        // resize left it.
        for (std::size_t i = 0; i < count; ++i)
          ReadEnum(*type.element->enumeration, type.at(value, i), reader);
      } else if (count) {
        reader.ReadBytes(type.at(value, 0), count * type.element->size);
      }
      break;
    }
    case Form::BoolList:
      type.resize(value, std::size_t(length));
      for (std::int32_t i = 0; i < length; ++i) {
        type.setBool(value, std::size_t(i), reader.Read<std::uint8_t>() != 0);
      }
      break;
    default:
      // RecordList and HolderList arrive here; the other forms are dealt with above or in
      // ReadValue.
      ReadList(value, type, tree);
      break;
  }
  // Passes what was not used: a plain list of 10 bytes with elements of 4 gives two elements and
  // leaves 2 bytes. Without the jump they would be taken for the next key.
  reader.SetPosition(end);
}

void ReadValue(Form form, const ValueType& type, void* value, DeserializationTree& tree) {
  SerializationReader& reader = tree.reader;
  switch (form) {
    case Form::Plain:
      reader.Skip(sizeof(std::int32_t));
      // Read<bool> makes a proper bool of any byte. Copying a 2 straight into one would be
      // undefined behaviour.
      if (type.kind == Kind::Bool) {
        *static_cast<bool*>(value) = reader.Read<bool>();
      } else if (type.kind == Kind::Enum) {
        ReadEnum(*type.enumeration, value, reader);
      } else {
        reader.ReadBytes(value, type.size);
      }
      return;
    case Form::Color:
      *static_cast<Color*>(value) = reader.ReadField<Color>();
      return;
    case Form::String:
      *static_cast<std::string*>(value) = reader.ReadStringField().value_or("");
      return;
    case Form::Reference:
      if (Object* object = tree.DeserializeObject(*type.record)) {
        References::Set(value, *type.record, object);
      } else {
        References::Lose(value);  // one that never led anywhere is not written
      }
      return;
    case Form::Maybe:
      // Just a look ahead: if it is not null, this length belongs to the value held, and the inner
      // ReadValue has to find it unread.
      if (reader.PeekInt() == kNull) {
        reader.ReadInt();
        return type.reset(value);
      }
      return ReadValue(*type.element, type.emplace(value), tree);
    case Form::StringList:
      *static_cast<std::vector<std::string>*>(value) =
          reader.ReadStringArrayField().value_or(std::vector<std::string>());
      return;
    case Form::ReferenceList:
      return tree.DeserializeArrayObject(type, value);
    default:
      return ReadFramed(form, type, value, tree);
  }
}

}  // namespace

void ReadValue(const ValueType& type, void* value, DeserializationTree& tree) {
  ReadValue(FormOf(type), type, value, tree);
}

void ReadFields(void* object, const ClassInfo& type, DeserializationTree& tree, std::int32_t end) {
  if (IsRComponent(type)) {
    return static_cast<RComponent*>(object)->DeserializeRComponent(tree, end);
  }
  // Lives until this record is done, so it also spans the records nested in it, which come through
  // here again.
  const DeserializationTree::Level level(tree, kDeepest);
  const StoredClass& stored = StoredClass::Of(type);
  std::size_t next = 0;
  // The end of the bytes closes an object, not a count of fields. A field whose key does not occur
  // keeps the value it has.
  while (tree.reader.InObject(end)) {
    const StoredField* known = stored.Find(tree.reader.ReadInt(), next);
    if (known) {
      ReadValue(known->form, *known->field->type, known->field->In(object), tree);
    } else {
      tree.reader.IgnoreField();
    }
  }
  // Runs once the last field is in place; when reading throws, it is not reached.
  if (type.afterDeserialize) type.afterDeserialize(object);
}
