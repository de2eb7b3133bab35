#pragma once

// Marks on fields and classes that the reflector reads. They stand before the type.
//
//   STORED float _rest = 1;         a private field that designers set and rooms store
//   NOT_STORED Ref<Zone> zone;      designers set it, rooms leave it out
//   RUNTIME std::set<int> seen;     a public field that is neither
//   MAYBE Ref<Clickable> bell;      content may leave it empty, and the class asks for it
//   NAMED("template") Ref<SceneObject> original;   stored under another name than its C++ one
//   TYPED("Wheel") Ref<WheelBase> wheel;   saves name another type: one of a higher floor, which derives from it
//   void Play(INDEX_OF(songs) int song);   content names no song that is not in the list
//   STORED_LAST Color color;        a public field that derived classes store where private ones stand
//   KEPT_BEFORE(rest) int old = 0;  nobody reads it any more: it stands last, and is stored where it always was
//   class RUNTIME Handler {         no field of this type is set by designers or stored
//   struct STORED SaveRecord {      a record that no field uses, such as the root of a JSON file
//   class STORED FrameworkEvent {   a record that many rooms use: its own room writes the table for all

#ifdef REFLECTOR
#define STORED __attribute__((annotate("stored")))
#define NOT_STORED __attribute__((annotate("not stored")))
#define RUNTIME __attribute__((annotate("runtime")))
#define MAYBE __attribute__((annotate("maybe")))
#define NAMED(name) __attribute__((annotate("named " name)))
#define TYPED(name) __attribute__((annotate("typed " name)))
#define INDEX_OF(field) __attribute__((annotate("index of " #field)))
#define STORED_LAST __attribute__((annotate("stored last")))
#define KEPT_BEFORE(field) __attribute__((annotate("kept before " #field)))
#else
#define STORED
#define NOT_STORED
#define RUNTIME
#define MAYBE
#define NAMED(name)
#define TYPED(name)
#define INDEX_OF(field)
#define STORED_LAST
#define KEPT_BEFORE(field)
#endif
