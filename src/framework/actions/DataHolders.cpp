/*
 * Adds to the lists of values what only one kind of value needs, and makes the values readable in
 * conditions by a word for each of several kinds. Reading through GetValue moves the current index
 * and tells the listeners, whereas the methods that use At or the list itself leave the index
 * alone. An index outside the list is mostly passed over without an error.
 */
#include "framework/actions/DataHolders.h"

#include "framework/interaction/RawConditions.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/MathExtensions.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

// Asking is not free of effects: a value that exists is handed out, so the index moves and
// ValueRequested is told. Index 0 of an empty list gives the default value without a warning, and
// so does a negative index.
template <class Holder>
auto Asked(Holder& holder, int index) {
  if (index > 0 && index >= Count(holder.values)) {
    Debug::LogWarningCat("A condition asks for value ", index, " of ", &holder, ", which has only ",
                         Count(holder.values));
  }
  return holder.GetValue(index);
}

// The number of the value stands behind the one to compare with: "target dataholder_int > 2 0".
template <class Holder>
struct Words : ConditionWords<Holder> {
  Words(const char* word)
      : ConditionWords<Holder>{{word, [](Holder& holder, int index) { return Asked(holder, index); }}} {}
};
const Words<DataHolderString> stringWords("dataholder_string");
const Words<DataHolderKeyTag> keyTagWords("dataholder_keytag");
const Words<DataHolderBool> boolWords("dataholder_bool");
const Words<DataHolderInt> intWords("dataholder_int");
const Words<DataHolderFloat> floatWords("dataholder_float");
const Words<DataHolderColor> colorWords("dataholder_color");

}  // namespace

// Unlike in the base, a null tag is not turned away at once but goes to AreEqual as well.
bool DataHolderKeyTag::ValueExists(KeyTag* value) {
  return std::ranges::any_of(values, [&](KeyTag* tag) { return KeyTag::AreEqual(tag, value); });
}

// --- sounds ---

void DataHolderAudio::Play(int index, float volume, bool is3D, bool lockIt) {
  // An index outside the list passes nullptr on as the clip.
  PlayAudio(At(index), volume, is3D, lockIt);
}

void DataHolderAudio::PlayAudio(AudioClip* clip, float volume, bool is3D, bool) {
  SoundManager::Play(clip, {.volume = volume, .is3D = is3D, .target = transform});
}

// --- yes and no ---

int DataHolderBool::CountTrue() const { return int(std::ranges::count(values, true)); }

// All are cleared first, so exactly one is true afterwards, and the change is told once for the
// whole list. An empty list is left alone and nothing is told.
void DataHolderBool::SetOneRandomTrue() {
  if (values.empty()) return;
  values.assign(values.size(), false);
  values[Random::Range(0, Count())] = true;
  ValueChanged.Invoke();
}

// With all set, the index is not looked at.
void DataHolderBool::SwitchValue(int index, bool all) {
  if (all) {
    values.flip();
  } else if (Has(index)) {
    values[index].flip();
  }
}

bool DataHolderColor::ValueExists(Color value) {
  return std::ranges::any_of(values, [&](const Color& color) { return Compare(color, value); });
}

// --- numbers ---

void DataHolderInt::IncrementValue(int index, int increment) {
  if (!Has(index) || increment == 0) return;
  values[index] += increment;
  ValueChanged.Invoke();
}

// With bounds 0 and 3, a value of 3 and an increment of 1, the sum 4 is too high: Clamp and
// PingPong make it 3, Loop makes it 0. Loop jumps to the other bound and drops the excess, so an
// increment of 5 also ends at 0. PingPong only notes the way back in direction; the increment is
// not turned round here.
void DataHolderInt::IncrementAndClampValue(int index, int increment, int clampMin, int clampMax,
                                           ClampType clampType) {
  if (!Has(index) || increment == 0) return;
  const auto [min, max] = std::minmax({clampMin, clampMax});
  // With equal bounds the count starts from the bound, so the side on which it leaves, and with it
  // the direction, follows from the sign of the increment.
  if (min == max) values[index] = max;
  IncrementValue(index, increment);
  if (!Has(index)) return;  // whoever heard of it may have emptied the list

  // Taken only after the events, since a listener that adds or removes values could leave an
  // earlier reference dangling.
  int& value = values[index];
  const bool isAbove = value > max, isBelow = value < min;
  if (!isAbove && !isBelow) return;
  if (clampType == ClampType::Loop) {
    value = isAbove ? min : max;
  } else {
    value = isAbove ? max : min;
  }
  if (clampType == ClampType::PingPong) direction = isAbove ? -1 : 1;
}

// --- texts ---

bool DataHolderString::ValueExists(std::string value, bool contains) {
  if (!contains) return ValueExists(value);
  return std::ranges::any_of(values, [&](const std::string& text) { return HasText(text, value); });
}

// --- objects ---

void DataHolderTransform::SetActive(int index, bool active) {
  if (Transform* at = At(index)) at->object->SetActive(active);
}

// For index 1 of three, true gives off, on, off, and false gives on, off, on. An index outside the
// list matches none, so all of them get the opposite of active.
void DataHolderTransform::SetActiveExclusive(int index, bool active) {
  for (int i = 0; i < Count(); ++i) SetActive(i, (i == index) == active);
}

void DataHolderTransform::SetActiveRandom(bool active) {
  if (!values.empty()) SetActive(Random::Range(0, Count()), active);
}

void DataHolderTransform::SetActiveRandomExclusive(bool active) {
  if (!values.empty()) SetActiveExclusive(Random::Range(0, Count()), active);
}

// At gives nullptr for an empty place as well as for a wrong index, so both are skipped.
void DataHolderTransform::SetPosition(int index, Vector2 position, bool local) {
  if (Transform* at = At(index)) local ? at->SetLocalPosition(position) : at->SetPosition(position);
}

void DataHolderTransform::SetRotation(int index, float rotation, bool local) {
  if (Transform* at = At(index)) local ? at->SetLocalAngle(rotation) : at->SetAngle(rotation);
}

void DataHolderTransform::SetUniformScale(int index, float scale) {
  if (Transform* at = At(index)) SetLocalScale(at, scale);
}

void DataHolderTransform::SetFreeScale(int index, Vector2 scale, bool) {
  if (Transform* at = At(index)) SetLocalScale(at, scale);
}

// --- places ---

float DataHolderVector2::DistanceTo(Vector2 place, const Transform* from) const {
  // Depth is left out: only x and y of the transform count.
  return (place - (from ? from : transform)->Position().XY()).Length();
}

bool DataHolderVector2::IsInRange(int index, float range, Transform* from) const {
  return Has(index) && DistanceTo(At(index), from) <= range;
}

// Seen from (0, 0), the places (3, 4) and (1, 0) lie 5 and 1 away, so (3, 4) is returned. An empty
// list gives a zero vector, which can't be told from a place at the origin.
Vector2 DataHolderVector2::GetFurthest(Transform* from) const {
  const auto distance = [&](Vector2 place) { return DistanceTo(place, from); };
  const auto furthest = std::ranges::max_element(values, {}, distance);
  return furthest == values.end() || distance(*furthest) == 0 ? Vector2() : *furthest;
}

Vector2 DataHolderVector2::GetClosest(Transform* from) const {
  const auto closest =
      std::ranges::min_element(values, {}, [&](Vector2 place) { return DistanceTo(place, from); });
  return closest == values.end() ? Vector2() : *closest;
}
