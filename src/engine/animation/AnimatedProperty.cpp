/*
 * Finds a value of an object by path and name, and then reads and writes it as a float or a
 * reference. Find must succeed first: it settles the part, the owner and, for component fields,
 * the type and offset that the other methods rely on. Transform values and the active flag go
 * through their setters, while fields are written straight into the component's memory. Callers
 * ask IsGone before use, because the owner can disappear, and IsReference to choose between Get
 * and GetObject.
 */
#include "engine/animation/AnimatedProperty.h"

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"

namespace {

// What stands before the separator; `text` keeps what stands behind it.
std::string_view TakeFirst(std::string_view& text, char separator) {
  // "arm/hand" gives "arm" and leaves "hand". Without a separator, find gives npos, so the whole
  // text is taken and nothing is left, which ends the loops of the callers.
  const std::size_t end = std::min(text.find(separator), text.size());
  const std::string_view first = text.substr(0, end);
  text.remove_prefix(std::min(end + 1, text.size()));
  return first;
}

std::string Quoted(std::string_view name) { return '"' + std::string(name) + '"'; }

}  // namespace

std::string AnimatedProperty::Find(Transform* top, std::string_view path, std::string_view name) {
  static constexpr struct {
    std::string_view name;
    Part part;
    float Vector3::*axis;
  } kWords[] = {{"x", Part::Position, &Vector3::x},   {"y", Part::Position, &Vector3::y},
                {"z", Part::Position, &Vector3::z},   {"angle", Part::Angle, nullptr},
                {"scaleX", Part::Scale, &Vector3::x}, {"scaleY", Part::Scale, &Vector3::y},
                {"active", Part::Active, nullptr}};
  Transform* transform = top;
  // An empty path means `top` itself.
  while (!path.empty()) {
    const std::string_view child = TakeFirst(path, '/');
    transform = transform->FindChild(child);
    if (!transform) return Quoted(child) + " is not below it";
  }
  // These words are tried before components, so a component called "x" could not be reached.
  for (const auto& [word, part, axis] : kWords) {
    if (word != name) continue;
    _part = part;
    _axis = axis;
    // Owner casts back to the very type that is stored here: the SceneObject for Active, the
    // Transform for the other words.
    _owner = part == Part::Active ? static_cast<Object*>(transform->object) : transform;
    return {};
  }
  return FindField(transform->object, name);
}

std::string AnimatedProperty::FindField(const SceneObject* object, std::string_view name) {
  const std::string_view wanted = TakeFirst(name, '.');
  for (Component* component : object->Components()) {
    // The first component of that class decides; a second one of the same class is not reached.
    if (component->Class().SimpleName() != wanted) continue;
    const ClassInfo* type = &component->Class();
    // Walks into nested records and adds up offsets. For "SpriteRenderer.color.a" it adds that of
    // color in the component, then that of a in color.
    for (_offset = 0; !name.empty();) {
      const std::string_view part = TakeFirst(name, '.');
      const Field* field = type ? type->FindField(part) : nullptr;
      if (!field || !field->IsPublic()) return Quoted(part) + " is no public field";
      _field = field->type;
      _offset += field->offset;
      // Only records have fields of their own, so a further name after a plain number ends in the
      // error above.
      type = _field->kind == Kind::Record ? _field->record : nullptr;
    }
    // The kinds that Get, Set and the reference methods can handle. A name without any field, like
    // "SpriteRenderer", fails here too.
    constexpr Kind kKinds[] = {Kind::Bool, Kind::Int, Kind::Float, Kind::Reference};
    if (!_field || !Contains(kKinds, _field->kind)) {
      return std::string(wanted) + " has nothing there that can be animated";
    }
    _owner = component;
    return {};
  }
  return object->name + " has no " + std::string(wanted);
}

bool AnimatedProperty::HasSteps() const {
  return _part == Part::Active || (_field && _field->kind != Kind::Float);
}

// Only meant for Part::Field, since the offset is counted within a component.
void* AnimatedProperty::Place() const { return reinterpret_cast<char*>(_owner.Get()) + _offset; }

float AnimatedProperty::Get() const {
  switch (_part) {
    case Part::Position:
      return Owner<Transform>()->LocalPosition().*_axis;
    case Part::Scale:
      return Owner<Transform>()->LocalScale().*_axis;
    case Part::Angle:
      return Owner<Transform>()->LocalAngle();
    case Part::Active:
      return Owner<SceneObject>()->IsActive();
    case Part::Field:
      break;
  }
  // Flags read as 0 or 1 and whole numbers as floats. A reference must not come here, as its bytes
  // would be read as a float.
  if (_field->kind == Kind::Bool) return *static_cast<const bool*>(Place());
  if (_field->kind == Kind::Int) return *static_cast<const int*>(Place());
  return *static_cast<const float*>(Place());
}

void AnimatedProperty::Set(float value) const {
  // Changes one axis of a copy, so that the other two go back as they were.
  const auto changed = [&](Vector3 vector) {
    vector.*_axis = value;
    return vector;
  };
  switch (_part) {
    case Part::Position:
      return Owner<Transform>()->SetLocalPosition(changed(Owner<Transform>()->LocalPosition()));
    case Part::Scale:
      return Owner<Transform>()->SetLocalScale(changed(Owner<Transform>()->LocalScale()));
    case Part::Angle:
      return Owner<Transform>()->SetLocalAngle(value);
    case Part::Active:
      return Owner<SceneObject>()->SetActive(value != 0);
    case Part::Field:
      break;
  }
  // Whatever is not 0 sets a flag, while whole numbers are rounded: 0.4 gives true for a flag, but
  // 0 for an int.
  if (_field->kind == Kind::Bool) {
    *static_cast<bool*>(Place()) = value != 0;
  } else if (_field->kind == Kind::Int) {
    *static_cast<int*>(Place()) = RoundToInt(value);
  } else {
    *static_cast<float*>(Place()) = value;
  }
}

Object* AnimatedProperty::GetObject() const { return References::Get(Place()); }
void AnimatedProperty::SetObject(Object* object) const { References::Set(Place(), *_field->record, object); }
