#pragma once

// Kits for a game that is to show how it looks with advertisements. They load nothing from the net, and lead
// nowhere.
void UseSimulatedKits();
