/*
 * Writes the inspector's values to Settings on a press of the Clickable beside it, or when a
 * setter is called. The getters read Settings, not the fields.
 */
#include "framework/reactions/StoredValueSettings.h"

#include "engine/device/Settings.h"
#include "framework/interaction/Clickable.h"

void StoredValueSettings::OnStart() {
  auto* clickable = Get<Clickable>();
  if (clickable && setOnPointerDown) clickable->onPointerDown += {this, &StoredValueSettings::Store};
}

void StoredValueSettings::Store() {
  // A press leaves an empty text unwritten, but a direct SetValue("") does store it.
  if (isString && !value.empty()) SetValue(value);
  if (isInt) SetValueInt(valueInt);
}

void StoredValueSettings::SetValue(std::string newValue) {
  value = std::move(newValue);
  // Without a key the new text stays in the field only.
  if (!key.empty()) Settings::SetText(key, value);
}

std::string StoredValueSettings::GetValue() const { return Settings::GetText(key); }

void StoredValueSettings::SetValueInt(int newValue) {
  valueInt = newValue;
  if (!keyInt.empty()) Settings::SetInt(keyInt, valueInt);
}

int StoredValueSettings::GetValueInt() const { return Settings::GetInt(keyInt, defaultValue); }
