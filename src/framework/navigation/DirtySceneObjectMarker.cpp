/*
 * Runs the marker that shows an object's name in debug builds; elsewhere it destroys its object at
 * the start. A press held for 1 second shows the name in white, at 3 seconds it turns black and at
 * 5 it hides, each step scheduling the next. Letting go only cancels the first step, so a name
 * that shows runs through to the end.
 */
#include "framework/navigation/DirtySceneObjectMarker.h"

#include "framework/utility/Debug.h"

namespace {

constexpr float kPress = 1;  // seconds until the name shows
constexpr float kStep = 2;   // seconds in each colour

}  // namespace

void DirtySceneObjectMarker::OnStart() {
  if (!Debug::IsDebugBuild()) return Destroy(object);
  _clickable = object->GetBelow<Clickable>(Inactive::Include);
  _textMesh = object->GetBelow<TextMesh>(Inactive::Include);
  if (!_clickable || !_textMesh) return;
  HideName();
  SetNameToText();
  _clickable->onPointerTap += {this, &DirtySceneObjectMarker::OnTap};
  _clickable->onPointerDown += {this, &DirtySceneObjectMarker::OnPointerDown};
  _clickable->onPointerUp += {this, &DirtySceneObjectMarker::OnPointerUp};
  // Switched on last, when its listeners are in place.
  _clickable->object->SetActive(true);
}

void DirtySceneObjectMarker::SetNameToText() {
  const std::size_t end = object->name.find(kSubstringFlag);
  // "Lamp_dirtyMarker" gives "Lamp"; without the flag the text stays as it is.
  if (end != std::string::npos) _textMesh->text = object->name.substr(0, end);
}

void DirtySceneObjectMarker::OnPointerDown() { Invoke(&DirtySceneObjectMarker::ShowName, kPress); }

void DirtySceneObjectMarker::ShowName() {
  _textMesh->object->SetActive(true);
  Invoke(&DirtySceneObjectMarker::ChangeTextColorToBlack, kStep);
}

void DirtySceneObjectMarker::ChangeTextColorToBlack() {
  _textMesh->color = Color::kBlack;
  Invoke(&DirtySceneObjectMarker::HideName, kStep);
}

void DirtySceneObjectMarker::HideName() {
  _textMesh->object->SetActive(false);
  _textMesh->color = Color::kWhite;
}
