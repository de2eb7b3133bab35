/*
 * Progress lives in the settings as the number of the next step, while the list holds the steps
 * that have entered themselves. Finishing one saves the new number, destroys the steps before it
 * and plays the next.
 */
#include "game/progress/tutorials/TutorialsManager.h"

#include "engine/device/Settings.h"
#include "engine/maths/Lists.h"
#include "game/progress/tutorials/Tutorial.h"

void TutorialHand::OnCreate() {
  if (auto* tutorials = Find<TutorialsManager>()) tutorials->tutorialHand = object;
}

// An unknown type throws, as at() checks the range.
int TutorialsManager::SavedStep(int type) const { return Settings::GetInt(_tutorialsList.at(type).name); }

std::string TutorialsManager::SeenKey(const Tutorial* step) const {
  return _tutorialsList.at(step->tutorialType).name + "_seen";
}
// Stored is the step plus one: 1 means that step 0 was seen, and 0 that none was.
bool TutorialsManager::WasSeen(const Tutorial* step) const {
  return Settings::GetInt(SeenKey(step)) > step->currentStep;
}
void TutorialsManager::RememberSeen(const Tutorial* step) {
  if (!WasSeen(step)) Settings::SetInt(SeenKey(step), step->currentStep + 1);
}

// Steps that have been destroyed are taken out of it first.
TutorialsManager::TutorialType& TutorialsManager::TypeOf(const Tutorial* step) {
  TutorialType& type = _tutorialsList.at(step->tutorialType);
  std::erase_if(type.steps, [](const Tutorial* one) { return !one; });
  return type;
}

void TutorialsManager::AddTutorial(Tutorial* step) {
  TutorialType& type = TypeOf(step);
  if (!Contains(type.steps, step)) type.steps.push_back(step);
  // With -1 saved, step 0 does not match in Tutorial::OnEnable and waits for a call to Play.
  if (SavedStep(step->tutorialType) <= 0 && type.stepIndex < 0) Settings::SetInt(type.name, type.stepIndex);
}

void TutorialsManager::TutorialStepFinished(Tutorial* step) {
  TutorialType& type = TypeOf(step);
  const int next = step->currentStep + 1;
  // Saved progress does not fall: finishing step 1 with 3 saved leaves 3.
  if (SavedStep(step->tutorialType) < next) Settings::SetInt(type.name, next);
  type.stepIndex = next;
  // Loops over a copy, since the erase below changes type.steps.
  for (Tutorial* other : std::vector(type.steps)) {
    if (other->currentStep < next) {
      std::erase(type.steps, other);
      Destroy(other->object);
    } else if (other->currentStep == next) {
      other->Play();
    }
  }
}
