/*
 * Builds objects, components and asset records from the JSON that designers write. Scenes and
 * templates take two rounds: Make creates objects and components and queues an entry for each
 * piece of JSON that describes a component, then Fill writes the fields, because a reference may
 * name an object that stands further down. Missing references are refused after that. A scope
 * remembers which file an entry comes from and who uses that file. Errors carry the JSON value at
 * fault and get file and line from ContentFile::Check, so JSON has to be read inside the Check of
 * its own file.
 */
#include "engine/scenes/ContentReader.h"

#include <algorithm>
#include <charconv>
#include <ranges>
#include <stdexcept>

#include "engine/maths/Color.h"
#include "engine/maths/Lists.h"
#include "engine/maths/Rect.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Ref.h"
#include "engine/objects/StandIn.h"
#include "engine/scenes/Library.h"

namespace {

// ContentFile looks for this very value in its tree to tell the place, so pass the value itself
// and not a copy.
[[noreturn]] void Fail(const Json& json, const std::string& message) { throw JsonError(json, message); }

std::string Quoted(std::string_view text) { return '"' + std::string(text) + '"'; }

const std::string& Text(const Json& json) {
  if (json.kind != Json::Kind::Text) Fail(json, "expected a text");
  return json.text;
}

const std::vector<Json>& Items(const Json& json, Json::Kind kind) {
  if (json.kind != kind)
    Fail(json, kind == Json::Kind::List ? "expected a list [ ... ]" : "expected { ... }");
  return json.items;
}

// Without a slash, npos + 1 is 0 and the whole text stays; "body/Head/hair" gives "hair".
std::string_view LastPart(std::string_view path) { return path.substr(path.rfind('/') + 1); }

// The class of this name, if it can stand where `wanted` is.
const ClassInfo& FindClass(const Json& json, std::string_view name, const ClassInfo& wanted) {
  const ClassInfo* type = Classes::Find(name);
  if (type && type->Is(wanted)) return *type;
  // From here on it is an error, and the names are gathered only for the message. `type` may still
  // be set, when the class exists but cannot stand here.
  std::vector<std::string_view> known;
  for (const ClassInfo* other : Classes::All()) {
    if (!other->Is(wanted) || other == &wanted) continue;
    const std::string_view simple = other->SimpleName();
    const bool isAlone = Classes::Find(simple) == other;  // several may share the simple one
    known.push_back(isAlone ? simple : other->name);
  }
  const bool isAsset = type && type->Is(ClassOf<DataAsset>::info);
  Fail(json, "there is no " + std::string(wanted.SimpleName()) + " called " + Quoted(name) +
                 (isAsset ? "; it is an asset, with a file of its own" : Suggestion(name, known)));
}

// "class" cannot be a field: it is a word of C++.
const ClassInfo& ClassIn(const Json& json, const ClassInfo& wanted) {
  // Called for its test alone: anything but { ... } ends here.
  Items(json, Json::Kind::Record);
  const Json* name = json.Find("class");
  if (!name) Fail(json, "which \"class\" is it?");
  const ClassInfo& type = FindClass(*name, Text(*name), wanted);
  // Without `make` nothing can be created. The wanted class itself is refused even if it could be
  // made.
  if (!type.make || &type == &wanted)
    Fail(*name, std::string(type.SimpleName()) + " is only the base of others");
  return type;
}

std::string_view WordFor(const Field& field) { return field.word.empty() ? field.name : field.word; }

// Inherited fields come first, then those declared here. Lists that stand for a record are dealt
// out in this order, here and in Check, so both have to use it.
std::vector<const Field*> AllFields(const ClassInfo& type) {
  std::vector<const Field*> all;
  if (type.Base()) all = AllFields(*type.Base());
  for (const Field& field : type.fields) all.push_back(&field);
  return all;
}

// Without a picture or a sound, nothing is seen or heard. All else is missed.
bool IsMedia(const ClassInfo& type) {
  return type.Is(ClassOf<Asset>::info) && !type.Is(ClassOf<DataAsset>::info);
}

void RefuseGaps(const Json& json, void* owner, const ClassInfo& type);

// Looks at the value in memory, after templates and their users have written to it; the JSON only
// gives the error a place. `field` and `owner` are handed down unchanged through lists, so that
// the message names the field that content knows.
void RefuseGap(const Json& json, void* value, const ValueType& type, const Field& field,
               const ClassInfo& owner) {
  if (type.kind == Kind::Record) {
    RefuseGaps(json, value, *type.record);
  } else if (type.kind == Kind::List && type.at) {
    for (std::size_t i = 0; i < type.count(value); ++i) {
      // The value can have more elements than this JSON lists, as when a template brought them.
      // The list itself then serves as the place.
      RefuseGap(i < json.items.size() ? json.items[i] : json, type.at(value, i), *type.element, field, owner);
    }
  } else if (type.kind == Kind::Reference && !IsMedia(*type.record) && !References::Get(value)) {
    Fail(json, std::string(owner.SimpleName()) + " needs its " + Quoted(WordFor(field)));
  }
}

// Classes do not ask for what content has to give them.
void RefuseGaps(const Json& json, void* owner, const ClassInfo& type) {
  if (type.Base()) RefuseGaps(json, owner, *type.Base());
  for (const Field& field : type.fields) {
    // This also passes over what is not public, which content is not asked to fill.
    if (field.MayBeEmpty()) continue;
    // A field that nobody wrote has no JSON of its own, so the error points at the record around
    // it.
    const Json* written = json.Find(WordFor(field));
    RefuseGap(written ? *written : json, field.In(owner), *field.type, field, type);
  }
}

void HandOver(const Json& json, const ClassInfo::Call& method, void* record, void* written) {
  try {
    // Methods take an array of pointers to their arguments, and &written is such an array of
    // length one. CheckContent has no parameters, so its callers pass nullptr for `written`.
    method(record, &written);
  } catch (const std::invalid_argument& error) {
    Fail(json, error.what());
  }
}

// Lets each record in a value refuse what is written.
void Check(const Json& json, void* value, const ValueType& type);

void Check(const Json& json, void* record, const ClassInfo& type) {
  if (json.kind == Json::Kind::Record) {
    for (const Json& item : json.items) {
      // What stands behind a '+' in the name is no part of the field's name. Names that are no
      // fields, such as "class", are passed over, since reading has dealt with them already.
      const std::string_view name = std::string_view(item.name).substr(0, item.name.find('+'));
      if (const Field* field = type.FindField(name)) Check(item, field->In(record), *field->type);
    }
  } else if (json.kind == Json::Kind::List) {
    const std::vector<const Field*> fields = AllFields(type);
    // Deals out a list as ReadShortRecord does: to the first field as a whole if that is a list,
    // or else one item for each field. If the two rules drift apart, errors point at the wrong
    // item.
    const bool isFirst = !fields.empty() && fields.front()->type->kind == Kind::List;
    for (std::size_t i = 0; i < (isFirst ? 1 : std::min(fields.size(), json.items.size())); ++i) {
      Check(isFirst ? json : json.items[i], fields[i]->In(record), *fields[i]->type);
    }
  }
  // Comes after the fields, so that a record is asked only when the records written inside it have
  // agreed.
  if (const auto check = type.FindMethod("CheckContent", {})) HandOver(json, check, record, nullptr);
}

void Check(const Json& json, void* value, const ValueType& type) {
  if (type.kind == Kind::Record) {
    Check(json, value, *type.record);
  } else if (type.kind == Kind::List && type.at) {
    for (std::size_t i = 0; i < type.count(value); ++i) {
      Check(i < json.items.size() ? json.items[i] : json, type.at(value, i), *type.element);
    }
  } else if (type.kind == Kind::Optional || type.kind == Kind::Shared) {
    // An empty holder has nothing to check.
    if (void* held = type.get(value)) Check(json, held, *type.element);
  }
}

Color32 ParseColor(const Json& json) {
  if (const auto color = Color32::Parse(json.text)) return *color;
  Fail(json, Quoted(json.text) + " is no colour: expected \"#rrggbb\" or \"#rrggbbaa\"");
}

void FinishColor(const Json& json, Color& color) {
  // [1, 0.5, 0] becomes opaque. With four parts the last one stays as written, and [255, 0, 0] is
  // refused below.
  if (json.items.size() == 3) color.a = 1;
  if (std::max({color.r, color.g, color.b, color.a}) > 1)
    Fail(json, "the parts of a colour end at 1: what is 255 elsewhere is 1 here");
}

}  // namespace

// --- making ---

std::vector<SceneObject*> ContentReader::ReadScene(const ContentFile& file) {
  // Entries and the scopes of templates keep the address of this one, so _scopes must not move its
  // elements when it grows. A scene has no user and no top object; its roots are collected
  // instead.
  Scope& scope = _scopes.emplace_back(Scope{file, nullptr, nullptr, {}});
  file.Check([&] {
    for (const Json& item : file.Root().items) {
      if (item.name != "objects") Fail(item, "a scene has only \"objects\"");
      for (const Json& json : Items(item, Json::Kind::List)) {
        SceneObject* root = SceneObject::CreateTemplate({});
        _library.Enter(root);
        scope.roots.push_back(root);
        Make(json, root, scope);
      }
    }
  });
  // Outside the Check above, because entries can come from the files of templates, and each one
  // has to run in the Check of its own.
  Fill();
  RefuseAllGaps();
  return scope.roots;
}

void ContentReader::ReadTemplate(const ContentFile& file, SceneObject* top) {
  const Scope& scope = _scopes.emplace_back(Scope{file, nullptr, top, {}});
  file.Check([&] { Make(file.Root(), top, scope); });
  Fill();
  try {
    RefuseAllGaps();
  } catch (const std::runtime_error& gap) {
    // Only gaps are kept back; other errors leave this method. Find brings the text up again when
    // something refers to the template as it is.
    _library.EnterGap(top, gap.what());  // whoever uses this template may still fill it
  }
}

void ContentReader::Make(const Json& json, SceneObject* object, const Scope& scope) {
  Items(json, Json::Kind::Record);
  // Wherever "template" stands in the JSON, it is used before the other fields, which then change
  // what it made. Its entries are also queued first, so Fill lets the user overwrite them.
  if (const Json* name = json.Find("template")) UseTemplate(*name, object, scope);
  // What this JSON has already claimed. Two entries of one class or name thus go to two different
  // components or children, and not twice to the first.
  Taken components, children;
  for (const Json& item : json.items) {
    const std::string_view what = item.name;
    if (what == "name") {
      // The name may be a path that MakeChild has followed already; only its end names the object.
      object->name = LastPart(Text(item));
    } else if (what == "tag") {
      object->tag = Text(item);
    } else if (what == "layer") {
      object->layer = ReadLayer(item);
    } else if (what == "static") {
      object->isStatic = Get(item, false);
    } else if (what == "active") {
      object->SetActive(Get(item, true));
    } else if (what == "position") {
      object->transform->SetLocalPosition(Get(item, object->transform->LocalPosition()));
    } else if (what == "angle") {
      object->transform->SetLocalAngle(Get(item, 0.0f));
    } else if (what == "scale") {
      object->transform->SetLocalScale(ReadScale(item, object->transform->LocalScale()));
    } else if (what == "components") {
      for (const Json& one : Items(item, Json::Kind::List)) MakeComponent(one, object, scope, components);
    } else if (what == "children") {
      for (const Json& one : Items(item, Json::Kind::List)) MakeChild(one, object, scope, children);
    } else if (what != "template" && what != "picture") {
      // Serves the message only. A name that the loop above learns has to be added here as well,
      // or it will not be proposed.
      constexpr std::string_view kKnown[] = {"name",   "template",   "tag",      "layer",
                                             "static", "active",     "position", "angle",
                                             "scale",  "components", "children", "picture"};
      Fail(item, "an object has no " + Quoted(what) + SuggestionOrAll(what, kKnown));
    }
  }
  // Tested after the loop, since the name can come from this JSON or from the template, which
  // leaves the name of its file if it has none.
  if (object->name.empty()) Fail(json, "an object needs a name");
  // Comes last because it looks for a child and for components that this JSON may bring itself.
  // Its entry thus follows theirs, and its picture wins over a sprite written there.
  if (const Json* picture = json.Find("picture")) MakePicture(*picture, object, scope);
}

// What shows an object is its child "picture" if there is one, so that it can move by itself, or else the
// object.
void ContentReader::MakePicture(const Json& json, SceneObject* object, const Scope& scope) {
  const Transform* child = object->transform->FindChild("picture");
  SceneObject* shown = child ? child->object : object;
  // Looked up by name, so either can be nullptr in a program without it. No component matches
  // then, and one is missed only if it has to be added.
  const ClassInfo* image = Classes::Find("Image");
  const ClassInfo* renderer = Classes::Find("SpriteRenderer");
  Component* shows = nullptr;
  for (Component* component : shown->Components()) {
    if (!shows && (&component->Class() == image || &component->Class() == renderer)) shows = component;
  }
  if (!shows) {
    const bool isControl = shown->transform->Class().SimpleName() == "RectTransform";
    const ClassInfo* wanted = isControl ? image : renderer;
    if (!wanted) Fail(json, "there is nothing that shows pictures");
    shows = shown->Add(*wanted);
  }
  // The entry holds the value of "picture" itself, not the object around it. FillIn tells it from
  // a component's JSON by that name.
  _entries.push_back({&scope, &json, shows});
}

// An empty folder stands for any.
const std::string& ContentReader::FindFile(const Json& json, std::string_view folder,
                                           std::string_view name) const {
  const std::string* path = _library.Find(folder, name);
  if (!path) Fail(json, _library.Missing(folder, name));
  // Tested on the path that was found, not on what was typed. With an empty folder the test is
  // true for each path.
  if (!path->starts_with(folder)) Fail(json, "expected a file in " + Quoted(folder));
  return *path;
}

// What the template says comes first, so that what stands beside it has the last word.
void ContentReader::UseTemplate(const Json& json, SceneObject* object, const Scope& scope) {
  const std::string& name = Text(json);
  const std::string& path = FindFile(json, "templates", name);
  const ContentFile& file = _library.Template(path);
  // Climbs from this file to those that use it. If "apple" uses "bowl" and that uses "apple", the
  // second "apple" meets the first here instead of going on forever. Files are compared by
  // address, so the library has to give the same one for the same path.
  for (const Scope* user = &scope; user; user = user->user) {
    if (&user->file == &file) Fail(json, Quoted(name) + " would be a part of itself");
  }
  // Only a first name: a "name" in the template replaces it, and one beside "template" replaces
  // that.
  object->name = LastPart(path);
  // The object is the top of the new scope, so "/" inside the template means the object that uses
  // it, and ".." cannot leave it.
  const Scope& inner = _scopes.emplace_back(Scope{file, &scope, object, {}});
  file.Check([&] { Make(file.Root(), object, inner); });
}

// Changes a component that the template brought along, or adds one.
void ContentReader::MakeComponent(const Json& json, SceneObject* object, const Scope& scope, Taken& taken) {
  const ClassInfo& type = ClassIn(json, ClassOf<Component>::info);
  const auto components = object->Components();
  // Only the very same class matches, not a derived one. If the template brought two of a class,
  // the first JSON of that class changes the first, the next one the second, and a third adds a
  // component.
  const auto known = std::ranges::find_if(
      components, [&](const Component* one) { return &one->Class() == &type && !Contains(taken, one); });
  Component* component = known == components.end() ? object->Add(type) : *known;
  taken.push_back(component);
  // Set at once, while the other fields wait in the entry until Fill.
  if (const Json* enabled = json.Find("enabled")) component->SetEnabled(Get(*enabled, true));
  _entries.push_back({&scope, &json, component});
}

// Changes a child that the template brought along, or adds one. "body/Head/hair" is further below.
void ContentReader::MakeChild(const Json& json, SceneObject* object, const Scope& scope, Taken& taken) {
  const Json* name = json.Find("name");
  std::string_view path = name ? Text(*name) : std::string_view();
  // Goes one child deeper for each slash: "body/Head/hair" moves `object` to "body" and then to
  // "Head", and leaves "hair" as the path. The parents have to exist, since FindChild refuses a
  // missing one; only the last part may be new.
  for (std::size_t slash; (slash = path.find('/')) != path.npos; path.remove_prefix(slash + 1)) {
    object = FindChild(*name, object, path.substr(0, slash));
  }
  SceneObject* child = nullptr;
  std::vector<std::string_view> others;  // that the template brought along
  for (const Transform* known : object->transform->Children()) {
    if (Contains(taken, known->object)) continue;
    if (!child && name && known->Name() == path) {
      child = known->object;
    } else {
      others.push_back(known->Name());
    }
  }
  if (!child) {
    // A child without a name cannot be mistyped, and without unclaimed children there is none that
    // could have been meant.
    if (name && !others.empty()) RefuseMistyped(json, path, object, others);
    child = SceneObject::CreateTemplate({}, object->transform);
  }
  taken.push_back(child);
  Make(json, child, scope);
}

// Whoever wants to change a child of the template would get a second one, which is nothing.
void ContentReader::RefuseMistyped(const Json& json, std::string_view name, const SceneObject* parent,
                                   std::span<const std::string_view> known) {
  // A template or a picture shows that a new child is meant. Otherwise it is refused if its name
  // is like a known one, or if it has neither components nor children. The caller has made sure
  // that there is a name, so Find("name") below needs no test.
  if (json.Find("template") || json.Find("picture")) return;
  const std::string meant = Suggestion(name, known);
  const bool isEmpty = !json.Find("components") && !json.Find("children");
  if (!isEmpty && meant.empty()) return;
  Fail(*json.Find("name"), "there is no " + Quoted(name) + " in " + Quoted(parent->name) +
                               (meant.empty() ? ", and a new one needs \"components\""
                                              : meant + " A new one needs a name that is less like it"));
}

// One number for both axes, or one for each.
Vector3 ContentReader::ReadScale(const Json& json, Vector3 scale) {
  if (json.kind == Json::Kind::List || json.kind == Json::Kind::Record) return Get(json, scale);
  // A plain 2 sets x and y to 2 and leaves z as it was.
  scale.x = scale.y = Get(json, 1.0f);
  return scale;
}

int ContentReader::ReadLayer(const Json& json) {
  const int layer = json.kind == Json::Kind::Text ? Layers::Find(json.text) : Get(json, 0);
  // One test for names and numbers, so Layers::Find has to answer outside this range for a name it
  // does not know. ReadLayers shifts by the result and needs it to be in range.
  if (layer >= 0 && layer < Layers::kCount) return layer;
  Fail(json, "there is no such layer" + SuggestionOrAll(json.text, Layers::AllNames()));
}

const ClassInfo& ContentReader::AssetClass(const ContentFile& file) {
  // Check gives nothing back, so the class leaves through this pointer. It is set whenever the
  // return is reached, because a failure throws.
  const ClassInfo* type = nullptr;
  file.Check([&] { type = &ClassIn(file.Root(), ClassOf<DataAsset>::info); });
  return *type;
}

// --- filling ---

void ContentReader::ReadRecord(const ContentFile& file, void* record, const ClassInfo& type) {
  // The template is written into the same record first, so that this file overwrites only what it
  // mentions. Gaps and content are checked after both, since either file may supply a value.
  if (const Json* other = file.Root().Find("template")) {
    file.Check([&] { FillRecord(AssetTemplate(*other), record, type); });
  }
  FillRecord(file, record, type);
  file.Check([&] {
    RefuseGaps(file.Root(), record, type);
    Check(file.Root(), record, type);
  });
}

void ContentReader::FillRecord(const ContentFile& file, void* record, const ClassInfo& type) {
  // No scope and no component marks an asset: FindObject then refuses paths to objects before it
  // touches the scope, and OnUnknownField lets "template" pass instead of "enabled".
  _entry = {nullptr, &file.Root(), nullptr};
  file.Check([&] { ReadFields(file.Root(), record, type); });
}

const ContentFile& ContentReader::AssetTemplate(const Json& json) {
  const std::string& name = Text(json);
  const ContentFile& file = _library.Template(FindFile(json, "assets", name));
  // Only one level is followed, as ReadRecord fills from this file without looking for a further
  // template.
  if (file.Root().Find("template")) Fail(json, Quoted(name) + " has a template itself: take that one");
  return file;
}

// Three rounds over the entries, in this order: fields, then FillReferences, then the checks.
// FillReferences can count on the fields of other components, and CheckContent on what
// FillReferences found. A component that both a template and its user describe has an entry for
// each, so these methods can run more than once on it.
void ContentReader::Fill() {
  for (Entry& entry : _entries) FillIn(entry);
  for (const Entry& entry : _entries) {
    if (const auto find = entry.component->Class().FindMethod("FillReferences", {}))
      find(entry.component, nullptr);
  }
  for (const Entry& entry : _entries | std::views::reverse) {  // who uses a template has the last word
    entry.scope->file.Check([&] { Check(*entry.json, entry.component, entry.component->Class()); });
  }
}

void ContentReader::FillIn(Entry& entry) {
  // Marked before reading, because SuppliedBy can ask for an entry ahead of its turn, even while
  // that entry is being read. Without the mark it would be read twice or without end.
  if (std::exchange(entry.isFilled, true)) return;
  // Paths are followed from _entry. Since this method can run in the middle of another entry, the
  // earlier one is put back at the end.
  const Entry before = std::exchange(_entry, entry);
  Component* component = entry.component;
  const ClassInfo& type = component->Class();
  entry.scope->file.Check([&] {
    if (entry.json->name == "picture" && entry.json->kind != Json::Kind::Record) {
      // A picture given as a plain value goes into this field, so both classes that MakePicture
      // accepts need a field of this name. A { ... } is read like the fields of a component.
      const Field* sprite = type.FindField("sprite");
      Read(*entry.json, sprite->In(component), *sprite->type);
    } else {
      ReadFields(*entry.json, component, type);
    }
  });
  // The fields were written straight into memory, past the setters, so the transform has to be
  // told.
  if (auto* transform = As<Transform>(component)) transform->MarkChanged();
  _entry = before;
}

// What it stands for is written in its own fields, perhaps further down.
const ValueType* ContentReader::SuppliedBy(const Object* object) {
  const auto* standIn = As<const StandIn>(object);
  if (!standIn) return nullptr;
  // Goes through all entries for this component, the template's before the user's, so that the
  // type is asked for only when both have been written. Entries that are already filled cost
  // nothing.
  for (Entry& entry : _entries) {
    if (entry.component == object) FillIn(entry);
  }
  return standIn->GetObjectType();
}

// Backwards, so that the error names the file that uses a template, and not the template.
void ContentReader::RefuseAllGaps() {
  for (const Entry& entry : _entries | std::views::reverse) {
    // Looks at the component as it is in the end, so a gap that a template left is no error here
    // if its user has filled it.
    entry.scope->file.Check([&] { RefuseGaps(*entry.json, entry.component, entry.component->Class()); });
  }
}

void ContentReader::OnUnknownField(const Json& json, const ClassInfo& type) {
  // Compares the value itself and not just its name, so that a "class" inside a nested record is
  // still an unknown field.
  const bool isOwn = _entry.json && _entry.json->Find(json.name) == &json;
  if (isOwn && (json.name == "class" || json.name == (_entry.component ? "enabled" : "template"))) return;
  std::vector<std::string_view> known;
  for (const Field* field : AllFields(type)) known.push_back(WordFor(*field));
  Fail(json,
       std::string(type.SimpleName()) + " has no field " + Quoted(json.name) + Suggestion(json.name, known));
}

// A record may take what is written into methods of its own: Wire(const WiredCall&), Parse(const
// std::string&). Otherwise a list stands for the first field if that is a list itself, or for the fields in
// their order. Anything else stands for the only field.
void ContentReader::ReadShortRecord(const Json& json, void* record, const ClassInfo& type) {
  const bool isList = json.kind == Json::Kind::List;
  const bool isText = json.kind == Json::Kind::Text;
  // A number is not caught here and is read through the fields like other records.
  if (type.name == "LayerMask" && (isText || isList)) {
    static_cast<LayerMask*>(record)->mask = ReadLayers(json);
    return;
  }
  if (type.name == "Color" && isText) {
    *static_cast<Color*>(record) = ParseColor(json);
    return;
  }
  const ValueType* const call[] = {&valueType<WiredCall>};
  // FindMethod wants exactly this parameter type; a const reference counts as the value itself. A
  // record that takes calls or texts this way returns at once, without afterDeserialize.
  if (const auto wire = type.FindMethod("Wire", call); wire && (isText || isList)) {
    WiredCall wired = ReadCall(json);
    return HandOver(json, wire, record, &wired);
  }
  const ValueType* const text[] = {&valueType<std::string>};
  if (const auto parse = type.FindMethod("Parse", text); parse && isText) {
    // A copy, because HandOver passes a pointer that can be written through, and the JSON is
    // const.
    std::string written = json.text;
    return HandOver(json, parse, record, &written);
  }

  const std::vector<const Field*> fields = AllFields(type);
  const auto read = [&](const Json& value, const Field* field) {
    Read(value, field->In(record), *field->type);
  };
  // With fields x and y, [1, 2] sets both and [1] leaves y as it was, while a plain 1 is refused
  // because two fields could be meant. If the first field is a list, [1, 2] goes there as a whole,
  // however many fields follow.
  if (!fields.empty() && (isList ? fields.front()->type->kind == Kind::List : fields.size() == 1)) {
    read(json, fields.front());
  } else if (isList && json.items.size() <= fields.size()) {
    for (std::size_t i = 0; i < json.items.size(); ++i) read(json.items[i], fields[i]);
    if (type.name == "Color") FinishColor(json, *static_cast<Color*>(record));
  } else {
    std::vector<std::string_view> names;
    for (const Field* field : fields) names.push_back(field->name);
    Fail(json, "expected a " + std::string(type.SimpleName()) + ": [" + Listed(names) + "]");
  }
  if (type.afterDeserialize) type.afterDeserialize(record);
}

int ContentReader::ReadLayers(const Json& json) {
  int mask = 0;
  if (json.kind == Json::Kind::Text) mask = 1 << ReadLayer(json);
  // Layers 0 and 3 give 1 | 8 = 9, and an empty list gives 0, no layer.
  for (const Json& layer : json.items) mask |= 1 << ReadLayer(layer);
  return mask;
}

// --- references ---

void ContentReader::ReadReference(const Json& json, void* reference, const ClassInfo& wanted) {
  // null clears the reference. Whether it may stay empty is decided later, by RefuseGaps.
  Object* target = json.kind == Json::Kind::None ? nullptr : Find(json, Text(json), wanted);
  References::Set(reference, wanted, target);
}

// "lid", "../hook", "/table/plate" are objects of the same file, "templates/apple" and the like are other
// files. A class can stand behind: "/table/plate:Socket", or "/table/plate:Socket#2" for its second one.
Object* ContentReader::Find(const Json& json, std::string_view path, const ClassInfo& wanted) {
  const ClassInfo* type = &wanted;
  std::size_t number = 1;
  // "/table/plate:Socket#2" is taken apart from behind: number 2, class "Socket", path
  // "/table/plate". Without a colon, the wanted class and the first part of it are meant.
  if (const std::size_t colon = path.rfind(':'); colon != path.npos) {
    std::string_view name = path.substr(colon + 1);
    if (const std::size_t mark = name.find('#'); mark != name.npos) {
      const std::string_view digits = name.substr(mark + 1);
      // from_chars leaves the number alone when it finds no digits, so it starts at 0. "#", "#x"
      // and "#0" are then all refused by one test.
      number = 0;
      std::from_chars(digits.data(), digits.data() + digits.size(), number);
      if (!number) Fail(json, "expected a number from 1 behind #");
      name = name.substr(0, mark);
    }
    // FindClass accepts only classes that can stand where `wanted` is, so a named class can narrow
    // the choice but not widen it.
    type = &FindClass(json, name, wanted);
    path = path.substr(0, colon);
  }
  Object* target = nullptr;
  if (type->Is(ClassOf<Asset>::info) || path.starts_with("templates/") || path.starts_with("assets/")) {
    target = _library.Load(FindFile(json, Library::FolderOf(*type), path), *type);
    // A template with a gap cannot be used as it is, only by a file that fills the gap. This is
    // where the text that ReadTemplate kept becomes an error.
    if (const std::string* gap = _library.GapIn(target)) Fail(json, *gap);
  } else {
    target = FindObject(json, path);
  }
  if (Object* part = Library::Part(target, *type, number)) return part;
  Fail(json, target->Description() + (As<SceneObject>(target) ? " has no " : " is no ") +
                 std::string(type->SimpleName()));
}

SceneObject* ContentReader::FindObject(const Json& json, std::string_view path) {
  if (!_entry.component) Fail(json, "an asset knows no objects in scenes");
  const Scope& scope = *_entry.scope;
  SceneObject* at = path.starts_with('/') ? scope.top : _entry.component->object;  // none: above the roots
  // "/table/plate" gives an empty name first, which is passed over, then "table" and "plate". An
  // empty path leaves the component's own object.
  while (!path.empty()) {
    const std::string_view name = path.substr(0, path.find('/'));
    // The last name has no slash behind it, hence the smaller of the two lengths.
    path.remove_prefix(std::min(path.size(), name.size() + 1));
    if (name == "..") {
      // A template ends at its top object and cannot reach into its user. In a scene, ".." from a
      // root leads to none, where names are looked for among the roots, so "../hook" finds another
      // root; one more ".." fails.
      if (!at || at == scope.top) Fail(json, Quoted(json.text) + " leads out of the file");
      const Transform* parent = at->transform->Parent();
      at = parent ? parent->object : nullptr;
    } else if (!name.empty() && name != ".") {
      at = FindChild(json, at, name);
    }
  }
  if (!at) Fail(json, "expected the name of an object");
  return at;
}

SceneObject* ContentReader::FindChild(const Json& json, const SceneObject* parent, std::string_view name) {
  const std::string place = parent ? " in " + Quoted(parent->name) : " in this scene";
  std::vector<std::string_view> known;
  SceneObject* found = nullptr;
  // Goes on after a match, because a name that two of them share must be refused and not silently
  // mean the first.
  const auto look = [&](SceneObject* child) {
    known.push_back(child->name);
    if (child->name != name) return;
    if (found) Fail(json, "there are two " + Quoted(name) + place + "; give each a name of its own");
    found = child;
  };
  if (parent) {
    for (const Transform* child : parent->transform->Children()) look(child->object);
  } else {
    // Reached only from FindObject, while an entry is being filled; MakeChild passes a parent, so
    // it needs no _entry.
    std::ranges::for_each(_entry.scope->roots, look);
  }
  if (!found) Fail(json, "there is no " + Quoted(name) + place + Suggestion(name, known));
  return found;
}

// --- calls that designers wire ---

// An object is followed by its components, and what a stand-in stands for comes before it.
std::vector<ContentReader::Receiver> ContentReader::ReceiversIn(Object* called) {
  std::vector<Receiver> receivers;
  const auto add = [&](Object* object) {
    const ValueType* supplied = SuppliedBy(object);
    if (supplied && supplied->record) receivers.push_back({object, supplied->record});
    receivers.push_back({object, &object->Class(), As<const StandIn>(object) != nullptr});
  };
  add(called);
  if (const auto* object = As<SceneObject>(called)) std::ranges::for_each(object->Components(), add);
  return receivers;
}

// "lamp.Flash", or ["lamp.Shine", 0.5, "$1"], where "$1" is the event's own first argument.
WiredCall ContentReader::ReadCall(const Json& json) {
  const bool isList = json.kind == Json::Kind::List;
  // An empty list has no first item, so the list itself is taken, and Text refuses it before the
  // values are cut off below.
  const Json& called = isList && !json.items.empty() ? json.items.front() : json;
  const std::string_view text = Text(called);
  // The last dot, because the path may have dots of its own: "../lamp.Flash" is the method "Flash"
  // of "../lamp".
  const std::size_t dot = text.rfind('.');
  if (dot == text.npos) Fail(called, "expected \"object.Method\"");
  const std::string_view name = text.substr(dot + 1);
  const auto values = std::span(json.items).subspan(isList ? 1 : 0);

  Object* found = Find(called, text.substr(0, dot), ClassOf<Object>::info);
  std::vector<std::string_view> known;
  std::optional<JsonError> mismatch;
  for (const Receiver& receiver : ReceiversIn(found)) {
    // Derived classes are asked before their bases, and the first method whose name, count and
    // values fit is taken.
    for (const ClassInfo* type = receiver.type; type; type = type->Base()) {
      for (const Method& method : type->methods) {
        known.push_back(method.name);
        if (method.name != name || method.parameters.size() != values.size()) continue;
        try {
          // Made anew for each method, so that arguments read before a mismatch do not stay
          // behind.
          WiredCall call{receiver.object, std::string(name), {}, receiver.isStandIn};
          ReadArguments(values, method, call);
          return call;
        } catch (const JsonError& error) {
          mismatch = error;  // another one of this name may take them
        }
      }
    }
  }
  // Name and count did fit somewhere, so the trouble with the value says more than "no method"
  // would. Of several, the last is told.
  if (mismatch) throw *mismatch;
  const std::string missing = found->Description() + " has no method " + Quoted(name);
  if (!Contains(known, name)) Fail(called, missing + Suggestion(name, known));
  const std::string hint =
      isList ? "" : "; with its values it is a list of its own, [[" + Quoted(text) + ", ...]]";
  Fail(called, missing + " that takes " + std::to_string(values.size()) + " values" + hint);
}

// Or a stand-in for one.
Object* ContentReader::FindArgument(const Json& json, const ClassInfo& wanted) {
  const std::string& path = Text(json);
  const std::size_t colon = path.rfind(':');
  const ClassInfo* type = colon == path.npos ? nullptr : Classes::Find(path.substr(colon + 1));
  if (!type || type->Is(wanted)) return Find(json, path, wanted);
  Object* found = Find(json, path, ClassOf<Component>::info);
  const ValueType* supplied = SuppliedBy(found);
  if (supplied && supplied->record && supplied->record->Is(wanted)) return found;
  Fail(json, found->Description() + " stands for no " + std::string(wanted.SimpleName()));
}

void ContentReader::ReadArguments(std::span<const Json> values, const Method& method, WiredCall& call) {
  // ReadCall has made sure that there are as many values as parameters.
  for (std::size_t i = 0; i < values.size(); ++i) {
    const Json& json = values[i];
    const ValueType& type = *method.parameters[i];
    WiredCall::Argument& argument = call.arguments.emplace_back();
    argument.type = &type;
    // "$1" to "$9" become 0 to 8, whatever type the parameter has. "$0" and "$10" are read like
    // other values.
    if (json.text.size() == 2 && json.text[0] == '$' && json.text[1] > '0' && json.text[1] <= '9') {
      argument.fromEvent = json.text[1] - '1';
    } else if (type.kind == Kind::Other || type.kind == Kind::Reference) {
      // null leaves the argument without an object.
      if (json.kind != Json::Kind::None) argument.object = FindArgument(json, *type.record);
    } else {
      // The value is made by its type first and then read in place, so Read needs no knowledge of
      // the C++ type.
      argument.constant = Value(type);
      Read(json, argument.constant.Data(), type);
    }
  }
}
