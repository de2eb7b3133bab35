/*
 * Checks that the settings of engine components survive a save and a load. The first tests set
 * chosen fields by hand, pass the objects through Reload of the SavedRoom fixture and compare what
 * comes back. The later ones walk the class descriptions instead: AddChanged gives a component's
 * described fields other values, IsSame compares them after loading, and KeysOf lists the keys and
 * lengths in the saved bytes. A setting added to a component is thus tested without a line here,
 * while the table of keys has to be kept by hand.
 */
#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/controls/RectTransform.h"
#include "engine/drawing/LineRenderer.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteMask.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CapsuleCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/HingeJoint2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/physics/SpringJoint2D.h"
#include "engine/text/MeshRenderer.h"
#include "engine/text/TextMesh.h"
#include "tests/framework/serializer/SavedRoom.h"

namespace {

using EngineFields = SavedRoom;

TEST_F(EngineFields, PicturesLookTheSame) {
  auto* ghost = SceneObject::Create("ghost")->Add<SpriteRenderer>();
  ghost->color = {1, 0.9f, 0.8f, 0.5f};
  ghost->flipX = true;
  ghost->sortingLayer = SortingLayer::S_DRAGGABLE;
  ghost->sortingOrder = -3;
  ghost->maskInteraction = MaskInteraction::VisibleOutside;
  auto* carpet = SceneObject::Create("carpet")->Add<SpriteRenderer>();
  carpet->drawMode = SpriteDrawMode::Tiled;
  carpet->size = {5, 3};
  carpet->SetEnabled(false);
  auto* mask = SceneObject::Create("mask")->Add<SpriteMask>();
  mask->alphaCutoff = 0.7f;
  mask->isCustomRangeActive = true;
  mask->frontSortingLayer = SortingLayer::S_OVERLAY;
  mask->backSortingOrder = 4;
  // The group sits on the same object as the mask, so two components of one object have to find
  // their own records again.
  mask->object->Add<SortingGroup>()->sortingOrder = 9;
  auto* sign = SceneObject::Create("sign")->Add<TextMesh>();
  sign->text = "Open";
  sign->anchor = TextAnchor::MiddleCenter;
  sign->fontStyle = FontStyle::Bold;
  sign->color = {0, 0.5f, 0};
  sign->object->Add<MeshRenderer>()->sortingOrder = 2;

  // The loaded roots come in the order in which the objects were passed in. The old pointers are
  // then set to the loaded components, so that nothing below compares an object with itself.
  const auto roots = Reload({ghost->object, carpet->object, mask->object, sign->object});
  ghost = roots.at(0)->Get<SpriteRenderer>();
  EXPECT_EQ(ghost->color, Color(1, 0.9f, 0.8f, 0.5f));
  // flipY and the enabled state were never touched. They are checked along with flipX because a
  // mix-up between neighbouring flags would show only there.
  EXPECT_TRUE(ghost->flipX && !ghost->flipY && ghost->IsEnabled());
  EXPECT_EQ(ghost->sortingLayer, SortingLayer::S_DRAGGABLE);
  EXPECT_EQ(ghost->sortingOrder, -3);
  EXPECT_EQ(ghost->maskInteraction, MaskInteraction::VisibleOutside);
  carpet = roots.at(1)->Get<SpriteRenderer>();
  EXPECT_EQ(carpet->drawMode, SpriteDrawMode::Tiled);
  EXPECT_EQ(carpet->size, Vector2(5, 3));
  EXPECT_FALSE(carpet->IsEnabled());
  mask = roots.at(2)->Get<SpriteMask>();
  // Exact comparison of floats is fine throughout, since their four bytes are stored and not a
  // rounded text.
  EXPECT_EQ(mask->alphaCutoff, 0.7f);
  EXPECT_TRUE(mask->isCustomRangeActive);
  EXPECT_EQ(mask->frontSortingLayer, SortingLayer::S_OVERLAY);
  EXPECT_EQ(mask->backSortingOrder, 4);
  EXPECT_EQ(mask->Get<SortingGroup>()->sortingOrder, 9);
  sign = roots.at(3)->Get<TextMesh>();
  EXPECT_EQ(sign->text, "Open");
  EXPECT_EQ(sign->anchor, TextAnchor::MiddleCenter);
  EXPECT_EQ(sign->fontStyle, FontStyle::Bold);
  EXPECT_EQ(sign->color, Color(0, 0.5f, 0));
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(EngineFields, ThingsMoveTheSame) {
  auto* floor = SceneObject::Create("floor")->Add<BoxCollider2D>();
  floor->SetSize({10, 1});
  // The collider only refers to the material. Its name and friction have to travel with the room,
  // because nothing else brings them back after loading.
  floor->material = MakeAsset<PhysicsMaterial2D>("ice");
  floor->material->friction = 0.01f;
  floor->object->Add<Rigidbody2D>()->bodyType = BodyType::Static;
  auto* ball = SceneObject::Create("ball")->Add<Rigidbody2D>();
  ball->linearDrag = 0.25f;
  ball->angularDrag = 0.75f;
  ball->simulated = false;
  ball->constraints = 4;
  auto* pill = ball->object->Add<CapsuleCollider2D>();
  pill->SetDirection(CapsuleDirection::Horizontal);
  pill->SetOffset({0, 2});
  pill->isTrigger = true;
  ball->object->Add<PolygonCollider2D>()->SetPoints({{0, 0}, {3, 0}, {0, 3}});

  const auto roots = Reload({floor->object, ball->object});
  floor = roots.at(0)->Get<BoxCollider2D>();
  EXPECT_EQ(floor->Size(), Vector2(10, 1));
  EXPECT_EQ(floor->material->name, "ice");
  EXPECT_EQ(floor->material->friction, 0.01f);
  // A static body comes back as a kinematic one, so bodyType is the one setting here that is not
  // expected to return as it was set.
  EXPECT_EQ(floor->Get<Rigidbody2D>()->bodyType, BodyType::Kinematic) << "it stands still all the same";
  ball = roots.at(1)->Get<Rigidbody2D>();
  EXPECT_EQ(ball->linearDrag, 0.25f);
  EXPECT_EQ(ball->angularDrag, 0.75f);
  EXPECT_FALSE(ball->simulated);
  EXPECT_EQ(ball->constraints, 4);
  pill = ball->Get<CapsuleCollider2D>();
  EXPECT_EQ(pill->Direction(), CapsuleDirection::Horizontal);
  EXPECT_EQ(pill->Offset(), Vector2(0, 2));
  EXPECT_TRUE(pill->isTrigger);
  EXPECT_THAT(ball->Get<PolygonCollider2D>()->Points(),
              testing::ElementsAre(Vector2(0, 0), Vector2(3, 0), Vector2(0, 3)));
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(EngineFields, SwingsGoOnSwinging) {
  SceneObject* frame = SceneObject::Create("frame");
  auto* beam = frame->Add<Rigidbody2D>();
  beam->bodyType = BodyType::Kinematic;
  SceneObject* seat = SceneObject::Create("seat");
  // The frame stays at the origin, so the seat hangs at a distance of sqrt(1 + 4), about 2.236.
  // The anchor below is relative to the seat: (1, -2) + (-1, 2) = (0, 0).
  seat->transform->SetPosition({1, -2, 0});
  seat->Add<CircleCollider2D>();
  seat->Add<Rigidbody2D>();
  auto* hinge = seat->Add<HingeJoint2D>();
  hinge->connectedBody = beam;
  hinge->anchor = {-1, 2};  // where the frame is
  hinge->limits = {-60, 60};
  hinge->useLimits = true;
  // The speed is set but the motor stays off. Both have to survive separately, or a stored speed
  // would start the motor after loading.
  hinge->motor.speed = 30;
  hinge->breakForce = 1'000;
  seat->Add<SpringJoint2D>()->frequency = 0.5f;

  const auto roots = Reload({frame, seat});
  seat = roots.at(1);
  hinge = seat->Get<HingeJoint2D>();
  // The reference has to lead to the loaded frame's body, not to the one that was saved.
  EXPECT_EQ(hinge->connectedBody, roots.at(0)->Get<Rigidbody2D>());
  EXPECT_EQ(hinge->limits.upper, 60);
  EXPECT_TRUE(hinge->useLimits && !hinge->useMotor);
  EXPECT_EQ(hinge->motor.speed, 30);
  EXPECT_EQ(hinge->breakForce, 1'000);
  // Nobody set this limit, so the infinite default must pass through the file as well.
  EXPECT_EQ(hinge->breakTorque, kInfinity);
  EXPECT_EQ(seat->Get<SpringJoint2D>()->frequency, 0.5f);
  // The spring would pull on the seat too. Without it the movement below depends on the loaded
  // hinge alone.
  DestroyNow(seat->Get<SpringJoint2D>());
  for (int i = 0; i < 15; ++i) FrameLoop::Step();
  // The seat began at x = 1, to the side of the hinge, so falling takes it towards x = 0. A joint
  // that was loaded but not connected would let it drop straight down and fail here.
  EXPECT_LT(seat->transform->Position().x, 0.9f) << "it swings back";
  EXPECT_NEAR(seat->transform->Position().Length(), std::sqrt(5.0f), 0.05f) << "and still hangs on the frame";
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(EngineFields, SoundsAndAnimationsGoOnTheSame) {
  auto* radio = SceneObject::Create("radio")->Add<AudioSource>();
  radio->volume = 0.2f;
  radio->loop = true;
  radio->playOnStart = false;
  radio->rolloff = AudioSource::Rolloff::Custom;
  radio->customRolloff = AnimationCurve::EaseInOut();
  radio->SetEnabled(false);
  radio->object->Add<Animator>()->speed = 2;

  radio = Reload({radio->object}).at(0)->Get<AudioSource>();
  EXPECT_EQ(radio->volume, 0.2f);
  EXPECT_TRUE(radio->loop);
  EXPECT_FALSE(radio->playOnStart);
  EXPECT_EQ(radio->rolloff, AudioSource::Rolloff::Custom);
  // Only the number of keys is compared, because the curve is among the fields that
  // NothingThatDesignersSetIsLost excuses from an exact return.
  EXPECT_EQ(radio->customRolloff.keyframes.size(), 2u);
  EXPECT_FALSE(radio->IsEnabled());
  EXPECT_EQ(radio->Get<Animator>()->speed, 2);
}

TEST_F(EngineFields, KettlesGoOnSteaming) {
  auto* steam = SceneObject::Create("steam")->Add<ParticleSystem>();
  steam->Stop();
  steam->SetDuration(3);
  steam->rate = 20;
  steam->shape.type = ParticleShape::Type::Edge;
  steam->colorOverLifetime.alphaKeys = {{0, 0}, {1, 0.5f}};
  steam->sortingOrder = 7;

  steam = Reload({steam->object}).at(0)->Get<ParticleSystem>();
  EXPECT_EQ(steam->Duration(), 3);
  // A plain number was assigned to the rate, but it is held as a range, so its upper end is what
  // can be compared.
  EXPECT_EQ(steam->rate.max, 20);
  EXPECT_EQ(steam->shape.type, ParticleShape::Type::Edge);
  EXPECT_EQ(steam->colorOverLifetime.alphaKeys.size(), 2u);
  EXPECT_EQ(steam->sortingOrder, 7);
  EXPECT_THAT(errors, testing::IsEmpty());
}

// --- all settings of all components ---

bool IsSame(const ValueType& type, void* one, void* other) {
  // Goes down through lists and records until plain values are left. Strings, lists and records
  // cannot be compared as raw memory, since they may hold pointers or padding that differ between
  // equal values.
  switch (type.kind) {
    case Kind::String:
      return *static_cast<std::string*>(one) == *static_cast<std::string*>(other);
    case Kind::List:
      // Different counts must end it here, or the loop would ask the shorter list for elements
      // that it does not have.
      if (type.count(one) != type.count(other)) return false;
      for (std::size_t i = 0; i < type.count(one); ++i) {
        if (!IsSame(*type.element, type.at(one, i), type.at(other, i))) return false;
      }
      return true;
    case Kind::Record:
      return std::ranges::all_of(type.record->fields, [&](const Field& field) {
        return IsSame(*field.type, field.In(one), field.In(other));
      });
    // Change leaves references as they are, so AddChanged never sets one and there is nothing to
    // compare.
    case Kind::Reference:  // none
      return true;
    default:
      return std::memcmp(one, other, type.size) == 0;
  }
}

// Gives it another value.
void Change(const ValueType& type, void* value) {
  // The result must differ from the old value and still be one that the component can store.
  // Otherwise a field that is lost on saving would come back with its default and pass as kept.
  switch (type.kind) {
    case Kind::Bool:
      *static_cast<bool*>(value) ^= true;
      break;
    // 0.25 becomes 0.5 and anything else becomes 0.25. Both are exact in binary, so simple scaling
    // on the way cannot blur them, and both also suit settings that run from 0 to 1.
    case Kind::Float:
      *static_cast<float*>(value) = *static_cast<float*>(value) == 0.25f ? 0.5f : 0.25f;
      break;
    case Kind::String:
      *static_cast<std::string*>(value) += "!";
      break;
    case Kind::List:
      // Whatever the length was, one element is left, and that one is changed too. A list that
      // already had a single element therefore differs as well.
      type.resize(value, 1);
      Change(*type.element, type.at(value, 0));
      break;
    case Kind::Record:
      for (const Field& field : type.record->fields) Change(*field.type, field.In(value));
      break;
    case Kind::Reference:
      break;
    case Kind::Enum:
      if (const auto& values = type.enumeration->values; values.size() > 1) {
        // Used as an index: the first value gives 1 and leads to the second, any other gives 0 and
        // leads back to the first. So the result is always a listed value. Only type.size bytes
        // are copied, as enums may be narrower than number.
        const bool isFirst = std::memcmp(value, &values[0].number, type.size) == 0;
        std::memcpy(value, &values[isFirst].number, type.size);
        break;
      }
      // With fewer than two listed values there is none to switch to, so the enum is treated like
      // a number.
      [[fallthrough]];
    // Flipping the lowest bit of the first byte works for integers of any width and stays close to
    // the old value: 4 becomes 5, and 5 becomes 4.
    default:  // numbers
      *static_cast<std::uint8_t*>(value) ^= 1;
      break;
  }
}

template <class Visit>
void VisitFields(const ClassInfo& type, Visit&& visit) {
  // Starts at the class itself and climbs through the first base of each class, so inherited
  // fields are visited after its own. Further bases are not followed.
  for (const ClassInfo* at = &type; at; at = at->bases.empty() ? nullptr : at->bases.front()) {
    for (const Field& field : at->fields) visit(field);
  }
}

// With other settings than a new one.
Component* AddChanged(const ClassInfo& type) {
  SceneObject* object = SceneObject::Create(std::string(type.name));
  // Comes before the component is added, so that the component never sits on an active object with
  // these made-up settings.
  object->SetActive(false);
  Component* component = object->Add(type);
  component->SetEnabled(false);
  VisitFields(type, [&](const Field& field) { Change(*field.type, field.In(component)); });
  return component;
}

// The keys of its fields and their lengths, in order.
std::string KeysOf(const ClassInfo& type, std::vector<std::uint8_t> room) {
  // After the roots and the count, a record is a four byte number, an eight byte type id, a four
  // byte length and the content. The first record of the wanted type is listed. If there is none,
  // the loop has no other way out than the reader's exception at the end of the data.
  SerializationReader reader(room);
  reader.IgnoreField();  // the roots
  reader.ReadInt();      // the count
  while (true) {
    reader.ReadInt();
    const auto typeId = reader.Read<std::int64_t>();
    // Turns the length into an end position right away, as later reads move the reader on.
    const std::int32_t end = reader.EndOf(reader.ReadInt());
    if (typeId != SerializationMappings::GetObjectSerializer(type)->typeId) {
      reader.SetPosition(end);
      continue;
    }
    reader.Skip(5);  // a marker and the owner
    std::string keys;
    while (reader.InObject(end)) {
      keys += (keys.empty() ? "" : " ") + std::to_string(reader.ReadInt());
      // The length is only peeked at because IgnoreField needs to read it itself to find the next
      // key. A key 2 with twelve bytes is listed as 2:12.
      keys += ':' + std::to_string(reader.PeekInt());
      reader.IgnoreField();
    }
    return keys;
  }
}

TEST_F(EngineFields, NothingThatDesignersSetIsLost) {
  // The format has no place for them, or only a rough one, and nobody notices.
  const std::set<std::string> kNotStored = {"AudioSource.customRolloff", "DistanceJoint2D.breakTorque",
                                            "LineRenderer.startColor", "LineRenderer.endColor"};
  for (const ClassInfo* type : Classes::All()) {
    // Classes without make cannot be created, and those that are not components cannot be added to
    // an object.
    if (!type->make || !type->Is(ClassOf<Component>::info)) continue;
    // Transforms are left out because an object already has one when it is created.
    // ControlsKeepTheirPlaces looks after RectTransform.
    if (!Classes::RoomOf(*type).starts_with("engine_") || type->Is(ClassOf<Transform>::info)) continue;
    Component* set = AddChanged(*type);
    Save({set->object});
    const auto components = Load(Bytes()).at(0)->Components();
    // Looks for exactly this class by the address of its description, as the object has other
    // components too, and a derived one would not do.
    const auto read = std::ranges::find(components, type, [](const Component* one) { return &one->Class(); });
    ASSERT_NE(read, components.end()) << type->name;
    VisitFields(*type, [&](const Field& field) {
      // An inherited field carries the name of the class under test, not that of the base that
      // declares it. The excuses above have to be written the same way.
      const std::string name = std::string(type->name) + "." + std::string(field.name);
      EXPECT_TRUE(kNotStored.contains(name) || IsSame(*field.type, field.In(set), field.In(*read))) << name;
    });
  }
  EXPECT_THAT(errors, testing::IsEmpty());
}

// Saves of all games of the family hold them: they never change, and new ones come last.
TEST_F(EngineFields, KeepTheirKeys) {
  // Each entry is a key and the length of its payload, in the order of the file, which is not
  // always ascending: AudioSource begins with 18. Lengths of strings and lists depend on the
  // values that Change sets, so altering Change can alter this table although the format is the
  // same.
  const std::pair<const char*, const char*> kKeys[] = {
      {"Animator", "1:4 2:12 3:16 4:1 5:1 6:1 7:1 8:1 9:4 10:4 11:4 12:4 13:4 14:4"},
      {"AreaEffector2D", "1:1 2:1 3:4 4:4 5:4 6:4 7:4 8:4 9:1 10:4"},
      {"AudioSource",
       "18:1 1:1 2:1 3:1 4:1 5:1 6:1 7:4 8:4 9:4 10:4 11:4 12:4 13:4 14:4 15:4 16:4 17:4 19:4 20:4"},
      {"BoxCollider2D", "2:0 3:0 4:0 5:0 6:8 7:8 8:4 9:0"},
      {"CapsuleCollider2D", "1:4 2:1 3:1 4:8 5:8 6:4 7:1"},
      {"CircleCollider2D", "1:4 2:1 3:1 4:8 5:4 6:1"},
      {"DistanceJoint2D", "1:1 2:4 3:1 4:8 5:8 6:1 7:4 8:1 9:4 10:1"},
      {"EdgeCollider2D", "2:1 3:1 4:8 5:4 6:1 7:8"},
      {"HingeJoint2D", "1:4 2:4 3:1 4:4 5:4 6:1 7:8 8:8 9:1 10:4 11:4 12:4 13:1 14:1"},
      {"LineRenderer",
       "1:4 2:1 3:1 4:4 5:4 6:12 7:1 8:1 9:4 10:4 11:4 12:4 13:4 14:4 15:1 16:26 17:4 18:4 19:4 20:1 21:65 "
       "22:4"},
      {"MeshRenderer", "1:4 2:4 3:4 4:4 5:1 6:4 7:4 8:4 9:1 10:4 11:4 12:4"},
      {"PlatformEffector2D", "1:1 2:4 3:4 4:1 5:1 6:4 7:1 8:1 9:4"},
      {"PolygonCollider2D", "2:1 3:1 4:1 5:1 6:8 7:8 8:1"},
      {"RectTransform", "-1:0 -2:0 1:12 2:12 3:16 4:8 5:8 6:12 7:8 8:8 9:8 10:8 11:8"},
      {"Rigidbody2D", "1:1 3:0 4:0 5:4 6:4 7:4 8:4 9:1 10:1 11:1 12:1"},
      {"SortingGroup", "1:4 3:4 4:1"},
      {"SpriteMask", "1:4 2:1 3:1 4:4 5:4 6:4 7:4 8:4"},
      {"SpriteRenderer", "1:16 2:0 3:0 4:4 5:4 6:4 7:4 8:4 9:0 10:4 11:8"},
      {"SurfaceEffector2D", "1:1 2:4 3:4 4:4 5:4 6:1 7:1 8:1 9:1"},
      {"TargetJoint2D", "1:8 2:8 3:1 4:4 5:4 6:4 7:4 8:1"},
      {"TextMesh", "1:2 2:4 3:4 4:4 5:4 6:4 7:4 8:4 9:4 10:1 11:4 12:16"},
  };
  for (const auto& [name, keys] : kKeys) {
    // The name has to belong to a known class, as the result is used without a check.
    const ClassInfo& type = *Classes::Find(name);
    Save({AddChanged(type)->object});
    EXPECT_EQ(KeysOf(type, Bytes()), keys) << name;
  }
}

// A display with a button in its corner, which hangs on the display's size.
TEST_F(EngineFields, ControlsKeepTheirPlaces) {
  auto* display = SceneObject::Create("display")->Add<RectTransform>();
  display->SetLocalPosition({3, 4, 5});
  display->SetSizeDelta({400, 300});
  auto* button = SceneObject::Create("button", display)->Add<RectTransform>();
  // The anchors span the right half of the display's width and no height. The button's width is
  // therefore 0.5 * 400 - 20 = 180, and its height is the 40 of its size delta.
  button->SetAnchors({0.5f, 1}, {1, 1});
  button->SetPivot({1, 1});
  button->SetAnchoredPosition({-10, -10});
  button->SetSizeDelta({-20, 40});
  SceneObject::Create("spark", button)->transform->SetLocalPosition({1, 1, 0});
  // Taken before saving, so that the loaded button can be compared with the place where it really
  // was.
  const auto corners = button->Corners();

  display = As<RectTransform>(Reload({display->object}).at(0)->transform);
  ASSERT_TRUE(display);
  EXPECT_EQ(display->LocalPosition(), Vector3(3, 4, 5));
  ASSERT_EQ(display->ChildCount(), 1);
  button = As<RectTransform>(display->Child(0));
  EXPECT_EQ(button->Corners(), corners);
  EXPECT_EQ(button->AnchoredPosition(), Vector2(-10, -10));
  EXPECT_EQ(button->Child(0)->LocalPosition(), Vector3(1, 1, 0));
  // A button that had merely kept its size would still pass up to here. Only with its anchors
  // restored does it follow the display: 0.5 * 800 - 20 = 380.
  display->SetSizeDelta({800, 300});
  EXPECT_EQ(button->Size(), Vector2(380, 40));
  EXPECT_THAT(errors, testing::IsEmpty());
}

}  // namespace
