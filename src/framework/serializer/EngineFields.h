#pragma once

// How rooms store the engine's own components: fields with numbers for keys, that count from 1 in each class.
// The numbers, and when a field is left out, are part of the save format and never change.

// Only while the registry of types is built.
void RegisterEngineClasses();
