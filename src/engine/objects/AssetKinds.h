#pragma once

#include <string>

#include "engine/objects/DataAsset.h"

// Pictures, sounds, fonts, texts: assets that are files of their own. Their class says how one is read, in a
// public static method, and nothing else is needed to name such a file wherever content asks for a Ref to it:
//
//   class Sprite : public Asset {
//    public:
//     static Sprite* Load(const std::string& file);  // ends in MakeObject<Sprite>(); throws when it cannot
//
// Whoever loads it gives it its name, and in the end destroys it like any object.

// Reads a file, named by its whole path, as an asset of this class.
Asset* LoadAsset(const ClassInfo& type, const std::string& file);
