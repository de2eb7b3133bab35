/*
 * Saves and restores engine objects field by field: a constexpr table per class pairs keys with
 * rules, and a rule is one function that writes a property and one that reads it back. Serialize
 * walks a table from top to bottom, so its order is the order in the stream; Deserialize goes by
 * the keys it meets and passes over those it does not know. A key that a record lacks calls no
 * rule, so apart from a hinge's motor and limits the object keeps what it had. References go
 * through the two trees, which deal in identifiers. RegisterEngineClasses has to run before
 * records are read, since DeserializationTree looks up the functions for a class in
 * SerializationMappings.
 */
#include "framework/serializer/EngineFields.h"

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/controls/RectTransform.h"
#include "engine/drawing/LineRenderer.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteMask.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/AreaEffector2D.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CapsuleCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/DistanceJoint2D.h"
#include "engine/physics/EdgeCollider2D.h"
#include "engine/physics/HingeJoint2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/physics/TargetJoint2D.h"
#include "engine/text/MeshRenderer.h"
#include "engine/text/TextMesh.h"
#include "framework/serializer/DeserializationTree.h"
#include "framework/serializer/SceneObjectSerialization.h"
#include "framework/serializer/SerializationTree.h"
#include "framework/serializer/StoredFields.h"

namespace {

// --- rules: when a property is written, and what reading does ---

struct Rule {
  // Gets the key because it decides itself whether the field appears at all.
  void (*write)(std::int32_t key, Object* object, SerializationTree& tree);
  // Called with the reader just behind the key. It has to take the length and the whole content,
  // or Deserialize would look for the next key in the wrong place.
  void (*read)(Object* object, DeserializationTree& tree);
};

// A property is a public field, or a method that answers it and one that sets it, or two functions.
template <class>
struct OwnerOf;
// Fits methods as well as fields, since for a method Value is a function type. Class is where the
// member is declared: an inherited one gives the base, even when a table names it through the
// derived class.
template <class Value, class Class>
struct OwnerOf<Value Class::*> {
  using Type = Class;
};
// A free getter must take its owner by const reference, for this is the only form of function that
// yields a Type.
template <class Value, class Class>
struct OwnerOf<Value (*)(const Class&)> {
  using Type = Class;
};

// The casts from Object are unchecked, so a table may only be registered for a class that has all
// the owners in it. Value is stripped of const and reference, so that a getter answering a const
// reference still gives a type that can be read into.
template <auto get, auto set>
struct Property {
  using Owner = typename OwnerOf<decltype(get)>::Type;
  using Value = std::remove_cvref_t<std::invoke_result_t<decltype(get), const Owner&>>;

  // decltype(auto) hands a field on by reference, without a copy, while a getter that answers by
  // value stays a value.
  static decltype(auto) Get(Object* object) { return std::invoke(get, *static_cast<const Owner*>(object)); }
  static void Set(Object* object, Value value) {
    auto& owner = *static_cast<Owner*>(object);
    // Without a setter `get` must point to a data member, as it is assigned through. A getter
    // method given alone would not compile once its rule is used.
    if constexpr (std::is_null_pointer_v<decltype(set)>) {
      owner.*get = std::move(value);
    } else {
      std::invoke(set, owner, std::move(value));
    }
  }
};

// The plain case, on which Unless and If build: they only decide whether to call this write, and
// take this read as it is.
template <auto get, auto set = nullptr>
constexpr Rule Always = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      // The const reference also keeps alive what a getter answers by value, so its address can be
      // handed to WriteValue below.
      const auto& value = Property<get, set>::Get(object);
      if constexpr (std::is_convertible_v<decltype(value), Object*>) {
        // References are sorted out at compile time by whether they convert to Object*; they are
        // stored as identifiers, not as values.
        tree.SerializeObject(key, value);  // none is written too
      } else {
        WriteValue(key, valueType<typename Property<get, set>::Value>, &value, tree);
      }
    },
    [](Object* object, DeserializationTree& tree) {
      // Read into a value of its own and set in one go: a setter runs once, with the complete
      // value, and a read that throws leaves the property untouched.
      typename Property<get, set>::Value value{};
      ReadValue(valueType<decltype(value)>, &value, tree);
      Property<get, set>::Set(object, std::move(value));
    },
};

// A field of a record that is a field itself.
template <auto record, auto field>
constexpr Rule AlwaysIn = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      // Works on the part inside the object itself, so the rest of the record stays as it is and
      // two keys can fill one record, as speed and maxTorque do with the motor of a hinge.
      auto& value = static_cast<typename OwnerOf<decltype(record)>::Type*>(object)->*record.*field;
      WriteValue(key, valueType<std::remove_cvref_t<decltype(value)>>, &value, tree);
    },
    [](Object* object, DeserializationTree& tree) {
      auto& value = static_cast<typename OwnerOf<decltype(record)>::Type*>(object)->*record.*field;
      ReadValue(valueType<std::remove_cvref_t<decltype(value)>>, &value, tree);
    },
};

// Leaves out a property that has its usual value. Reading does nothing about a key that is not
// there, so the value comes back only if the object already holds `usual` when its fields are
// read; choose it to match what a new object starts with.
template <auto usual, auto get, auto set = nullptr>
constexpr Rule Unless = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      // Compared with ==, so `usual` may be of another type than the property, like nullptr
      // against a reference.
      if (!(Property<get, set>::Get(object) == usual)) Always<get, set>.write(key, object, tree);
    },
    Always<get, set>.read,
};

// The condition counts for writing alone: a field that is there is read whatever the object's
// state. Its parameter names the class to cast to, so it must be a free function of a const
// reference.
template <auto condition, auto get, auto set = nullptr>
constexpr Rule If = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      using Owner = typename OwnerOf<decltype(condition)>::Type;
      if (condition(*static_cast<const Owner*>(object))) Always<get, set>.write(key, object, tree);
    },
    Always<get, set>.read,
};

// The field's presence says that the property has this value. It has no content.
template <auto value, auto get, auto set = nullptr>
constexpr Rule Flag = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      // With Flag<true, ...> a property that is false writes nothing, and the object must be false
      // already to come back so.
      if (Property<get, set>::Get(object) == value) tree.writer.WriteEmptyField(key);
    },
    [](Object* object, DeserializationTree& tree) {
      // Passes over the length, the only thing behind the key of an empty field.
      tree.reader.Skip(sizeof(std::int32_t));
      Property<get, set>::Set(object, value);
    },
};

// The three ways to store the enabled state are not all alike in the stream. This one and the next
// both carry a value and share a reader, so a table can change between them and still read older
// records.
constexpr Rule kEnabled = Always<&Component::IsEnabled, &Component::SetEnabled>;
constexpr Rule kEnabledUnlessOn = Unless<true, &Component::IsEnabled, &Component::SetEnabled>;
// Has no content and stands for disabled by being there. Put in place of one of the two above, it
// would leave their value unread in the stream.
constexpr Rule kDisabledFlag = Flag<false, &Component::IsEnabled, &Component::SetEnabled>;

// For renderers that leave out None; kSpriteRenderer writes the same property in any case.
constexpr Rule kMasked = Unless<MaskInteraction::None, &Renderer::maskInteraction>;

// Keys count only within their table: 4 is usedByComposite for a box and the offset for a capsule.
// Within one table they must differ, as the search stops at the first match.
struct EngineField {
  std::int32_t key;
  Rule rule;
};

// --- drawing ---

// Pictures in one piece have no size of their own.
bool HasPieces(const SpriteRenderer& renderer) { return renderer.drawMode != SpriteDrawMode::Simple; }

// An enabled, unflipped renderer in Simple mode writes just the keys 1, 4, 6, 7, 8 and 10; a
// sliced one adds 5 and 11. Deserialize relies on the keys, so the gaps do no harm.
constexpr EngineField kSpriteRenderer[] = {
    {1, Always<&SpriteRenderer::color>},
    {2, Flag<true, &SpriteRenderer::flipX>},
    {3, Flag<true, &SpriteRenderer::flipY>},
    {4, Always<&SpriteRenderer::material>},
    {5, Unless<SpriteDrawMode::Simple, &SpriteRenderer::drawMode>},
    {6, Always<&SpriteRenderer::sortingLayer>},
    {7, Always<&SpriteRenderer::sortingOrder>},
    {8, Always<&SpriteRenderer::maskInteraction>},
    {9, kDisabledFlag},
    {10, Always<&SpriteRenderer::sprite>},
    {11, If<&HasPieces, &SpriteRenderer::size>},
};

// The range between front and back is written even while isCustomRangeActive is false, so it is
// still there when it is switched on after a load.
constexpr EngineField kSpriteMask[] = {
    {1, Always<&SpriteMask::alphaCutoff>},
    {2, Always<&SpriteMask::isCustomRangeActive>},
    {3, kEnabled},
    {4, Always<&SpriteMask::frontSortingLayer>},
    {5, Always<&SpriteMask::frontSortingOrder>},
    {6, Always<&SpriteMask::backSortingLayer>},
    {7, Always<&SpriteMask::backSortingOrder>},
    {8, Always<&SpriteMask::sprite>},
};

// Key 2 has no rule here, so Deserialize steps over a field that bears it.
constexpr EngineField kSortingGroup[] = {
    {1, Always<&SortingGroup::sortingLayer>},
    {3, Always<&SortingGroup::sortingOrder>},
    {4, kEnabled},
};

// --- lines and texts ---

// Files have room for many materials.
constexpr Rule kMaterials = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      // Written as an array of one identifier, the form that DeserializeArrayObject takes apart
      // again.
      const std::int32_t material = tree.AddObjectDependency(static_cast<Renderer*>(object)->material);
      tree.writer.WriteArrayField(key, std::span<const std::int32_t>(&material, 1));
    },
    [](Object* object, DeserializationTree& tree) {
      // Every material in the list is loaded, but the renderer keeps the first: of three, the
      // other two are dropped. An empty list clears the material it had.
      std::vector<Ref<Material>> materials;
      tree.DeserializeArrayObject(valueType<std::vector<Ref<Material>>>, &materials);
      static_cast<Renderer*>(object)->material = materials.empty() ? nullptr : materials.front();
    },
};

// By its name, as nobody else stores it.
std::string SortingLayerName(const LineRenderer& line) {
  return std::string(EnumOf<SortingLayer>::info.NameOf(std::int64_t(line.sortingLayer)));
}
// A name that the enum does not know gives the layer with the value 0 rather than an error.
void SetSortingLayerName(LineRenderer& line, const std::string& name) {
  line.sortingLayer = static_cast<SortingLayer>(EnumOf<SortingLayer>::info.Find(name).value_or(0));
}

// One colour for the whole line.
Color32 LineColor(const LineRenderer& line) { return Color32(line.startColor); }
// Only startColor is written, so after a load both ends have the colour of the start.
void SetLineColor(LineRenderer& line, Color32 color) { line.startColor = line.endColor = color; }

// A curve without keyframes is stored as none, and SetWidthCurve turns none back into an empty
// curve, so the round trip keeps it. A load therefore also clears a curve that the line had
// before.
std::optional<AnimationCurve> WidthCurve(const LineRenderer& line) {
  if (line.widthCurve.keyframes.empty()) return std::nullopt;
  return line.widthCurve;
}
void SetWidthCurve(LineRenderer& line, const std::optional<AnimationCurve>& curve) {
  line.widthCurve = curve.value_or(AnimationCurve());
}

// The sorting layer goes by name here and by its enum value in the other renderers, so the rules
// for it cannot be exchanged between the tables.
constexpr EngineField kLineRenderer[] = {
    {1, Always<&LineRenderer::shadowCastingMode>},
    {2, Always<&LineRenderer::receiveShadows>},
    {3, Always<&LineRenderer::allowOcclusionWhenDynamic>},
    {4, Always<&LineRenderer::motionVectorGenerationMode>},
    {5, kMaterials},
    {6, Always<&LineRenderer::positions>},
    {7, Always<&LineRenderer::useWorldSpace>},
    {8, Always<&LineRenderer::loop>},
    {9, Always<&LineRenderer::widthMultiplier>},
    {10, Always<&LineColor, &SetLineColor>},
    {11, Always<&LineRenderer::cornerVertices>},
    {12, Always<&LineRenderer::capVertices>},
    {13, Always<&LineRenderer::alignment>},
    {14, Always<&LineRenderer::textureMode>},
    {15, Always<&LineRenderer::generateLightingData>},
    {16, Always<&SortingLayerName, &SetSortingLayerName>},
    {17, Always<&LineRenderer::sortingOrder>},
    {18, Always<&LineRenderer::lightProbeUsage>},
    {19, Always<&LineRenderer::reflectionProbeUsage>},
    {20, kEnabled},
    {21, Always<&WidthCurve, &SetWidthCurve>},
    {22, kMasked},
};

// Layer, order and mask interaction appear only when they differ from the usual; a record without
// them leaves the renderer's own values standing.
constexpr EngineField kMeshRenderer[] = {
    {1, Always<&MeshRenderer::lightProbeUsage>},
    {2, Always<&MeshRenderer::reflectionProbeUsage>},
    {3, Always<&MeshRenderer::probeAnchor>},
    {4, Always<&MeshRenderer::shadowCastingMode>},
    {5, Always<&MeshRenderer::receiveShadows>},
    {6, Always<&MeshRenderer::motionVectorGenerationMode>},
    {7, kMaterials},
    {8, Always<&MeshRenderer::lightProbeProxyVolumeOverride>},
    {9, kEnabled},
    {10, Unless<SortingLayer::Default, &Renderer::sortingLayer>},
    {11, Unless<0, &Renderer::sortingOrder>},
    {12, kMasked},
};

constexpr EngineField kTextMesh[] = {
    {1, Always<&TextMesh::text>},          {2, Always<&TextMesh::offsetZ>},
    {3, Always<&TextMesh::characterSize>}, {4, Always<&TextMesh::lineSpacing>},
    {5, Always<&TextMesh::anchor>},        {6, Always<&TextMesh::alignment>},
    {7, Always<&TextMesh::tabSize>},       {8, Always<&TextMesh::fontSize>},
    {9, Always<&TextMesh::fontStyle>},     {10, Always<&TextMesh::richText>},
    {11, Always<&TextMesh::font>},         {12, Always<&TextMesh::color>},
};

// --- animation and sound ---

constexpr EngineField kAnimator[] = {
    {1, Always<&Animator::controller>},
    {2, Always<&Animator::rootPosition>},
    {3, Always<&Animator::rootRotation>},
    {4, Always<&Animator::applyRootMotion>},
    {5, Always<&Animator::layersAffectMassCenter>},
    {6, Always<&Animator::logWarnings>},
    {7, Always<&Animator::fireEvents>},
    {8, kEnabled},
    {9, Always<&Animator::feetPivotActive>},
    {10, Always<&Animator::speed>},
    {11, Always<&Animator::recorderStartTime>},
    {12, Always<&Animator::recorderStopTime>},
    {13, Always<&Animator::updateMode>},
    {14, Always<&Animator::cullingMode>},
};

// The curve is written for Custom alone; with another rolloff a load leaves the source's
// customRolloff as it is.
bool HasOwnRolloff(const AudioSource& source) { return source.rolloff == AudioSource::Rolloff::Custom; }

// 18 stands first on purpose of order, not of number: a source written here gets its enabled state
// before the rest. The table need not be sorted, since the search goes through it from the start.
constexpr EngineField kAudioSource[] = {
    {18, kEnabled},
    {1, Always<&AudioSource::mute>},
    {2, Always<&AudioSource::bypassEffects>},
    {3, Always<&AudioSource::bypassListenerEffects>},
    {4, Always<&AudioSource::bypassReverbZones>},
    {5, Always<&AudioSource::playOnStart>},
    {6, Always<&AudioSource::loop>},
    {7, Always<&AudioSource::priority>},
    {8, Always<&AudioSource::volume>},
    {9, Always<&AudioSource::pitch>},
    {10, Always<&AudioSource::pan>},
    {11, Always<&AudioSource::spatialBlend>},
    {12, Always<&AudioSource::reverbZoneMix>},
    {13, Always<&AudioSource::dopplerLevel>},
    {14, Always<&AudioSource::spread>},
    {15, Always<&AudioSource::rolloff>},
    {16, Always<&AudioSource::minDistance>},
    {17, Always<&AudioSource::maxDistance>},
    {19, Always<&AudioSource::clip>},
    {20, Always<&AudioSource::outputGroup>},
    {21, If<&HasOwnRolloff, &AudioSource::customRolloff>},
};

// --- layout ---

template <class Get>
void WriteChildren(std::int32_t key, Object* object, SerializationTree& tree, Get&& get) {
  // The length goes out before the content, so it is reckoned from the number of children: three
  // make 12 bytes. The loop must then write one identifier for each child, with none left out, or
  // the length no longer fits.
  const auto& children = static_cast<Transform*>(object)->Children();
  tree.writer.WriteHashAndLength(key, std::int32_t(children.size() * sizeof(std::int32_t)));
  for (Transform* child : children) tree.writer.Write(tree.AddObjectDependency(get(child)));
}

constexpr Rule kChildObjects = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      WriteChildren(key, object, tree, [](Transform* child) { return child->object; });
    },
    // Their transforms come next and need them.
    [](Object*, DeserializationTree& tree) {
      // The list itself is let go at once. Loading is what counts: the tree keeps each object in
      // its record, where the transforms find it.
      std::vector<Ref<SceneObject>> objects;
      tree.DeserializeArrayObject(valueType<std::vector<Ref<SceneObject>>>, &objects);
    },
};

constexpr Rule kChildTransforms = {
    [](std::int32_t key, Object* object, SerializationTree& tree) {
      WriteChildren(key, object, tree, [](Transform* child) { return child; });
    },
    // What they have read is measured from this one, which has not been placed yet: it stays as it is.
    [](Object* object, DeserializationTree& tree) {
      // Reading the list loads the children, and theirs in turn, so a whole hierarchy comes in
      // through this field before its parent is placed.
      std::vector<Ref<Transform>> children;
      tree.DeserializeArrayObject(valueType<std::vector<Ref<Transform>>>, &children);
      for (Transform* child : children) {
        // A child that could not be loaded is null in the list and is passed over; the others are
        // attached in the order of the list.
        if (child) TransformSerialization::Attach(child->object, static_cast<Transform*>(object)->object);
      }
    },
};

// Follow from what has been read before, so that nothing is rounded twice.
void SetOffsetMin(RectTransform& rect, Vector2 offset) {
  // An offset that differs from what the earlier fields gave is still set, so a record that holds
  // only offsets is honoured too.
  if (rect.OffsetMin() != offset) rect.SetOffsetMin(offset);
}
void SetOffsetMax(RectTransform& rect, Vector2 offset) {
  if (rect.OffsetMax() != offset) rect.SetOffsetMax(offset);
}

// The order matters, for later fields work on what earlier ones have set. Child objects come
// before child transforms, both before the placing of this one, and the offsets last, when
// anchors, position, size and pivot are known and can be compared with.
constexpr EngineField kRectTransform[] = {
    {-1, kChildObjects},
    {-2, kChildTransforms},
    {1, Always<&Transform::LocalPosition, &Transform::SetLocalPosition>},
    {2, Always<&Transform::LocalScale, &Transform::SetLocalScale>},
    {3, Always<&Transform::LocalRotation, &Transform::SetLocalRotation>},
    {4, Always<&RectTransform::AnchorMax, &RectTransform::SetAnchorMax>},
    {5, Always<&RectTransform::AnchorMin, &RectTransform::SetAnchorMin>},
    {6, Always<&RectTransform::AnchoredPosition3D, &RectTransform::SetAnchoredPosition3D>},
    {7, Always<&RectTransform::AnchoredPosition, &RectTransform::SetAnchoredPosition>},
    {8, Always<&RectTransform::SizeDelta, &RectTransform::SetSizeDelta>},
    {9, Always<&RectTransform::Pivot, &RectTransform::SetPivot>},
    {10, Always<&RectTransform::OffsetMin, &SetOffsetMin>},
    {11, Always<&RectTransform::OffsetMax, &SetOffsetMax>},
};

// --- physics ---

// One that stands still for good is stored as one that moves only as it is told.
BodyType StoredBodyType(const Rigidbody2D& body) {
  // Whatever is not Dynamic is written as Kinematic, so a body that was neither comes back as
  // Kinematic.
  return body.bodyType == BodyType::Dynamic ? BodyType::Dynamic : BodyType::Kinematic;
}
// Does not narrow as the getter does: another type that a record holds goes into the body
// unchanged.
void SetBodyType(Rigidbody2D& body, BodyType type) { body.bodyType = type; }

// The two flags point opposite ways: key 3 being there means not simulated, key 4 means that
// useAutoMass is on. The mass is written in either case.
constexpr EngineField kRigidbody2D[] = {
    {1, Always<&StoredBodyType, &SetBodyType>},
    {2, Unless<nullptr, &Rigidbody2D::material>},
    {3, Flag<false, &Rigidbody2D::simulated>},
    {4, Flag<true, &Rigidbody2D::useAutoMass>},
    {5, Always<&Rigidbody2D::mass>},
    {6, Always<&Rigidbody2D::linearDrag>},
    {7, Always<&Rigidbody2D::angularDrag>},
    {8, Always<&Rigidbody2D::gravityScale>},
    {9, Always<&Rigidbody2D::collisionDetection>},
    {10, Unless<SleepMode::StartAwake, &Rigidbody2D::sleepMode>},
    {11, Unless<Interpolation::None, &Rigidbody2D::interpolation>},
    {12, Unless<0, &Rigidbody2D::constraints>},
};

constexpr EngineField kPhysicsMaterial2D[] = {
    {1, Always<&PhysicsMaterial2D::bounciness>},
    {2, Always<&PhysicsMaterial2D::friction>},
    {3, Always<&PhysicsMaterial2D::name>},
};

// The switches are empty fields here, while capsule and circle store them with a value. Rules for
// the same property can thus not be copied from one collider to another without changing what is
// read.
constexpr EngineField kBoxCollider2D[] = {
    {1, Unless<nullptr, &Collider2D::material>},
    {2, Flag<true, &Collider2D::isTrigger>},
    {3, Flag<true, &Collider2D::usedByEffector>},
    {4, Flag<true, &BoxCollider2D::usedByComposite>},
    {5, Flag<true, &BoxCollider2D::autoTiling>},
    {6, Always<&Collider2D::Offset, &Collider2D::SetOffset>},
    {7, Always<&BoxCollider2D::Size, &BoxCollider2D::SetSize>},
    {8, Unless<0.0f, &BoxCollider2D::EdgeRadius, &BoxCollider2D::SetEdgeRadius>},
    {9, kDisabledFlag},
};

constexpr EngineField kCapsuleCollider2D[] = {
    {1, Always<&Collider2D::material>},
    {2, Always<&Collider2D::isTrigger>},
    {3, Always<&Collider2D::usedByEffector>},
    {4, Always<&Collider2D::Offset, &Collider2D::SetOffset>},
    {5, Always<&CapsuleCollider2D::Size, &CapsuleCollider2D::SetSize>},
    {6, Always<&CapsuleCollider2D::Direction, &CapsuleCollider2D::SetDirection>},
    {7, kEnabled},
};

constexpr EngineField kCircleCollider2D[] = {
    {1, Always<&Collider2D::material>},
    {2, Always<&Collider2D::isTrigger>},
    {3, Always<&Collider2D::usedByEffector>},
    {4, Always<&Collider2D::Offset, &Collider2D::SetOffset>},
    {5, Always<&CircleCollider2D::Radius, &CircleCollider2D::SetRadius>},
    {6, kEnabled},
};

// isTrigger and usedByEffector are left out when false, yet carry a value when true, unlike the
// empty flags of the box. The points are written even if all else is usual.
constexpr EngineField kEdgeCollider2D[] = {
    {1, Unless<nullptr, &Collider2D::material>},
    {2, Unless<false, &Collider2D::isTrigger>},
    {3, Unless<false, &Collider2D::usedByEffector>},
    {4, Always<&Collider2D::Offset, &Collider2D::SetOffset>},
    {5, Unless<0.0f, &EdgeCollider2D::EdgeRadius, &EdgeCollider2D::SetEdgeRadius>},
    {6, kEnabledUnlessOn},
    {7, Always<&EdgeCollider2D::Points, &EdgeCollider2D::SetPoints>},
};

// Mixes both habits: isTrigger is always there, usedByComposite and autoTiling only when true.
constexpr EngineField kPolygonCollider2D[] = {
    {1, Unless<nullptr, &Collider2D::material>},
    {2, Always<&Collider2D::isTrigger>},
    {3, Always<&Collider2D::usedByEffector>},
    {4, Unless<false, &PolygonCollider2D::usedByComposite>},
    {5, Unless<false, &PolygonCollider2D::autoTiling>},
    {6, Always<&Collider2D::Offset, &Collider2D::SetOffset>},
    {7, Always<&PolygonCollider2D::Points, &PolygonCollider2D::SetPoints>},
    {8, kEnabledUnlessOn},
};

// Reaches the number inside the record, so that Unless can compare it with -1; AlwaysIn could
// reach it too but has no usual value.
int ColliderMask(const AreaEffector2D& effector) { return effector.colliderMask.mask; }
void SetColliderMask(AreaEffector2D& effector, int mask) { effector.colliderMask.mask = mask; }

// A mask of -1 has every bit set and is left out; a mask of 5 is written under key 10. An effector
// that is to be read back with -1 must have it beforehand.
constexpr EngineField kAreaEffector2D[] = {
    {1, Always<&Effector2D::useColliderMask>},
    {2, Always<&AreaEffector2D::useGlobalAngle>},
    {3, Always<&AreaEffector2D::forceAngle>},
    {4, Always<&AreaEffector2D::forceMagnitude>},
    {5, Always<&AreaEffector2D::forceVariation>},
    {6, Always<&AreaEffector2D::forceTarget>},
    {7, Always<&AreaEffector2D::drag>},
    {8, Always<&AreaEffector2D::angularDrag>},
    {9, kEnabled},
    {10, Unless<-1, &ColliderMask, &SetColliderMask>},
};

// Here the mask is written in any case, -1 included, and read straight into colliderMask.
constexpr EngineField kPlatformEffector2D[] = {
    {1, Always<&Effector2D::useColliderMask>},
    {2, AlwaysIn<&Effector2D::colliderMask, &LayerMask::mask>},
    {3, Always<&PlatformEffector2D::rotationalOffset>},
    {4, Always<&PlatformEffector2D::useOneWay>},
    {5, Always<&PlatformEffector2D::useOneWayGrouping>},
    {6, Always<&PlatformEffector2D::surfaceArc>},
    {7, Always<&PlatformEffector2D::useSideFriction>},
    {8, Always<&PlatformEffector2D::useSideBounce>},
    {9, Always<&PlatformEffector2D::sideArc>},
};

constexpr EngineField kSurfaceEffector2D[] = {
    {1, Always<&Effector2D::useColliderMask>},
    {2, AlwaysIn<&Effector2D::colliderMask, &LayerMask::mask>},
    {3, Always<&SurfaceEffector2D::speed>},
    {4, Always<&SurfaceEffector2D::speedVariation>},
    {5, Always<&SurfaceEffector2D::forceScale>},
    {6, Always<&SurfaceEffector2D::useContactForce>},
    {7, Always<&SurfaceEffector2D::useFriction>},
    {8, Always<&SurfaceEffector2D::useBounce>},
    {9, kEnabled},
};

// Apart from the enabled state these are plain fields without setters, so reading an anchor or the
// distance sets off nothing and the autoConfigure switches may come before or after them.
constexpr EngineField kDistanceJoint2D[] = {
    {1, Always<&AnchoredJoint2D::enableCollision>},
    {2, Always<&AnchoredJoint2D::connectedBody>},
    {3, Always<&AnchoredJoint2D::autoConfigureConnectedAnchor>},
    {4, Always<&AnchoredJoint2D::anchor>},
    {5, Always<&AnchoredJoint2D::connectedAnchor>},
    {6, Always<&DistanceJoint2D::autoConfigureDistance>},
    {7, Always<&DistanceJoint2D::distance>},
    {8, Always<&DistanceJoint2D::maxDistanceOnly>},
    {9, Always<&AnchoredJoint2D::breakForce>},
    {10, kEnabled},
};

// Stands beside the setter below because a plain field would be overwritten by whatever the record
// says.
float BreakForce(const HingeJoint2D& hinge) { return hinge.breakForce; }
float BreakTorque(const HingeJoint2D& hinge) { return hinge.breakTorque; }
// Infinite is what a file says of a joint without limits: one that has some here keeps them.
void SetBreakForce(HingeJoint2D& hinge, float force) {
  // With 500 in the hinge, a stored 250 replaces it, while kInfinity fails the strict comparison
  // and 500 stays. NaN fails it as well.
  if (force < kInfinity) hinge.breakForce = force;
}
void SetBreakTorque(HingeJoint2D& hinge, float torque) {
  if (torque < kInfinity) hinge.breakTorque = torque;
}

// Motor and limits are spread over two keys each, and each key touches its own half only. That is
// why DeserializeHinge clears both records before the first field.
constexpr EngineField kHingeJoint2D[] = {
    {1, AlwaysIn<&HingeJoint2D::motor, &HingeJoint2D::Motor::speed>},
    {2, AlwaysIn<&HingeJoint2D::motor, &HingeJoint2D::Motor::maxTorque>},
    {3, Always<&HingeJoint2D::useMotor>},
    {4, AlwaysIn<&HingeJoint2D::limits, &HingeJoint2D::Limits::lower>},
    {5, AlwaysIn<&HingeJoint2D::limits, &HingeJoint2D::Limits::upper>},
    {6, Always<&HingeJoint2D::useLimits>},
    {7, Always<&AnchoredJoint2D::anchor>},
    {8, Always<&AnchoredJoint2D::connectedAnchor>},
    {9, Always<&AnchoredJoint2D::autoConfigureConnectedAnchor>},
    {10, Always<&BreakForce, &SetBreakForce>},
    {11, Always<&BreakTorque, &SetBreakTorque>},
    {12, Always<&AnchoredJoint2D::connectedBody>},
    {13, Always<&AnchoredJoint2D::enableCollision>},
    {14, kEnabled},
};

constexpr EngineField kTargetJoint2D[] = {
    {1, Always<&TargetJoint2D::anchor>},
    {2, Always<&TargetJoint2D::target>},
    {3, Always<&TargetJoint2D::autoConfigureTarget>},
    {4, Always<&TargetJoint2D::maxForce>},
    {5, Always<&TargetJoint2D::dampingRatio>},
    {6, Always<&TargetJoint2D::frequency>},
    {7, Always<&TargetJoint2D::breakForce>},
    {8, kEnabled},
};

// --- all of them ---

template <const auto& fields>
void Serialize(Object* object, SerializationTree& tree) {
  // `fields` is bound to the array itself, so its length is known here and every table gets a
  // function of its own that fits a plain function pointer.
  for (const EngineField& field : fields) field.rule.write(field.key, object, tree);
}

template <const auto& fields>
void Deserialize(Object* object, DeserializationTree& tree, std::int32_t end) {
  // `end` is the end of this record, so the loop stops there even if the next record follows at
  // once. A record without fields calls nothing.
  while (tree.reader.InObject(end)) {
    // The key is taken here, for known and unknown fields alike. If one occurs twice, its rule
    // runs twice and the later value stands.
    const auto* field = std::ranges::find(fields, tree.reader.ReadInt(), &EngineField::key);
    if (field == std::end(fields)) {
      // Steps over length and content, so records with fields that this table does not have can
      // still be read.
      tree.reader.IgnoreField();
    } else {
      field->rule.read(object, tree);
    }
  }
}

// What a file does not say about motor and limits is off and 0, whatever the hinge had before.
void DeserializeHinge(Object* object, DeserializationTree& tree, std::int32_t end) {
  // Only a record that has fields clears anything; an empty one leaves the hinge as it was. A
  // record with nothing but -30 as lower limit gives -30 and 0, with useLimits off. The break
  // forces are not cleared, as their setters may want the old ones.
  if (tree.reader.InObject(end)) {
    auto* hinge = static_cast<HingeJoint2D*>(object);
    hinge->motor = {0, 0};
    hinge->limits = {0, 0};
    hinge->useMotor = hinge->useLimits = false;
  }
  Deserialize<kHingeJoint2D>(object, tree, end);
}

// Ties a table to the class whose records it describes. This is where the unchecked casts in the
// rules get their footing: T must be, or derive from, each class that owns a property in `fields`.
template <class T, const auto& fields>
void Register(SerializationData::Deserialize deserialize = Deserialize<fields>) {
  SerializationMappings::RegisterObjectSerializeDeserializeMethods(Serialize<fields>, deserialize,
                                                                   ClassOf<T>::info);
}

}  // namespace

// A table takes effect only through its line here. Without one ReadHeaders finds no serializer
// under the type's own number, and unless a near match turns up it logs an error and skips the
// object.
void RegisterEngineClasses() {
  Register<SpriteRenderer, kSpriteRenderer>();
  Register<SpriteMask, kSpriteMask>();
  Register<SortingGroup, kSortingGroup>();
  Register<LineRenderer, kLineRenderer>();
  Register<MeshRenderer, kMeshRenderer>();
  Register<TextMesh, kTextMesh>();
  Register<Animator, kAnimator>();
  Register<AudioSource, kAudioSource>();
  Register<RectTransform, kRectTransform>();
  Register<Rigidbody2D, kRigidbody2D>();
  Register<PhysicsMaterial2D, kPhysicsMaterial2D>();
  Register<BoxCollider2D, kBoxCollider2D>();
  Register<CapsuleCollider2D, kCapsuleCollider2D>();
  Register<CircleCollider2D, kCircleCollider2D>();
  Register<EdgeCollider2D, kEdgeCollider2D>();
  Register<PolygonCollider2D, kPolygonCollider2D>();
  Register<AreaEffector2D, kAreaEffector2D>();
  Register<PlatformEffector2D, kPlatformEffector2D>();
  Register<SurfaceEffector2D, kSurfaceEffector2D>();
  Register<DistanceJoint2D, kDistanceJoint2D>();
  // The only class with a reader of its own; it clears motor and limits and then goes on with the
  // common loop.
  Register<HingeJoint2D, kHingeJoint2D>(DeserializeHinge);
  Register<TargetJoint2D, kTargetJoint2D>();
}
