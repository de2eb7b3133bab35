/*
 * Switches two lists of objects in opposite directions: Execute shows the first and hides the
 * second, Revert does the reverse.
 */
#include "sights/streets/StreetGameHandler.h"

#include "framework/utility/Debug.h"

void StreetGameHandler::Execute() {
  Debug::LogInfo("Changed to Game3");
  Show(true);
}

void StreetGameHandler::Revert() {
  Debug::LogInfo("Changed to Game2");
  Show(false);
}

void StreetGameHandler::Show(bool isThird) {
  for (SceneObject* one : Existing(nimbra3Activate)) one->SetActive(isThird);
  for (SceneObject* one : Existing(nimbra3Deactivate)) one->SetActive(!isThird);
}
