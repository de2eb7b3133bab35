/*
 * Spells each layer name in one place for code that looks layers up, such as the measuring of
 * bounds; `inline` lets all files that include it share the same constants.
 */
#pragma once

// The names that Layers::Find knows the game's layers by.
namespace LayerMaskNames {

inline constexpr const char* DEFAULT = "Default";
inline constexpr const char* TRANSPARENTFX = "Transparent_Fx";
inline constexpr const char* IGNORE_RAYCAST = "Ignore Raycast";
inline constexpr const char* WATER = "Water";
inline constexpr const char* UI = "UI";
inline constexpr const char* L_FLOOR = "L_FLOOR";
inline constexpr const char* L_FLOOR_CHARACTER = "L_FLOOR_CHARACTER";
inline constexpr const char* L_NON_FLOOR = "L_NON_FLOOR";
inline constexpr const char* L_IGNOREBOUNDS = "L_IGNOREBOUNDS";
inline constexpr const char* L_ZONE = "L_ZONE";
inline constexpr const char* L_CHARACTER_INTERACTIVE = "L_CHARACTER_INTERACTIVE";
inline constexpr const char* L_OBJECT_INTERACTIVE = "L_OBJECT_INTERACTIVE";
// Layers::Find gets the text, not the name of the constant; here the text has one underscore more.
inline constexpr const char* L_BIGOBJECT_INTERACTIVE = "L_BIG_OBJECT_INTERACTIVE";
inline constexpr const char* L_OBJECT_WITH_SELF = "L_OBJECT_WITH_SELF";

}  // namespace LayerMaskNames
