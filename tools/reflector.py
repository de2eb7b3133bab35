#!/usr/bin/python3
"""Reads the headers of one folder and writes the tables of its classes as a C++ file.

    reflector.py FOLDER TABLE.cpp --name ROOM --dep TABLE.cpp.d -Isrc -DNAME ...

Folders and definitions are the compiler's: the parser must see what it sees. Errors look like a compiler's. What the
tables are for, and the marks that fields can carry, stand in Reflection.h and Markers.h in src/engine/reflection.
"""
import argparse
import functools
import locale
import re
import sys
from pathlib import Path

from clang.cindex import (AccessSpecifier, AvailabilityKind, CursorKind, Diagnostic, Index, TranslationUnit, TypeKind,
                          conf)

locale.setlocale(locale.LC_CTYPE, "C.UTF-8")  # in Turkish, where I is no large i, libclang 14 reads nothing

ROOT = "Object"  # the class of everything that has an identity
EVENT = "Event"
HOLDERS = {"std::vector", "std::optional", "std::shared_ptr"}
NEVER_STORED = {EVENT, "std::function", "std::map", "std::unordered_map"}
PLAIN_KINDS = {TypeKind.BOOL, TypeKind.SCHAR, TypeKind.UCHAR, TypeKind.INT, TypeKind.UINT, TypeKind.LONG,
               TypeKind.FLOAT, TypeKind.DOUBLE}
FLAGS = {"not stored": "kNotStored", "stored last": "kPrivate"}
SOURCES = Path(__file__).resolve().parent.parent / "src"
SAVED_NAMES = SOURCES / "saved-names.txt"
ASKING = ["engine", "framework"]  # shared with games whose content leaves more out: all their fields count as MAYBE
CONTENT_HOOKS = {"CheckContent", "FillReferences"}  # called by name when content is read
STORING_HOOKS = {"beforeSerialize": "OnBeforeSerialize", "afterDeserialize": "OnAfterDeserialize"}
CLASS_KINDS = {CursorKind.CLASS_DECL, CursorKind.STRUCT_DECL}
TEMPLATE_PARAMETER = re.compile(r"(const )?type-parameter-0-(\d+)(?(1) &)")


class Undescribed(Exception):
    """A type that the tables have no word for."""


# --- what libclang tells ----------------------------------------------------------------------------------------------


# Of the headers that were parsed last.
answers = {}       # what libclang said about each type, for asking it is slow
closed_bases = {}  # bases such as Base<T> with T filled in, by name; None where libclang was not told of them


def parse(headers, arguments, ask):
    """What `ask` finds out about the headers. They are read once more for each level of bases that depend on the parameters
    of a template."""
    bases_to_close = []
    while True:
        unit = parse_once(headers, arguments, bases_to_close)
        answer = ask(unit)
        if all(closed_bases.values()):
            return answer
        bases_to_close = list(closed_bases)


def parse_once(headers, arguments, bases_to_close):
    answers.clear()
    closed_bases.clear()
    text = "".join(f'#include "{header}"\n' for header in headers)
    text += "".join(f"struct Closed{number} : {name} {{}};\n" for number, name in enumerate(bases_to_close))
    unit = Index.create().parse("headers.cpp", args=["-xc++", "-std=c++20", "-DREFLECTOR", *arguments],
                                unsaved_files=[("headers.cpp", text)],
                                options=TranslationUnit.PARSE_SKIP_FUNCTION_BODIES)
    errors = [error_text(problem.location, problem.spelling) for problem in unit.diagnostics
              if problem.severity >= Diagnostic.Error]
    if errors:
        sys.exit("\n".join(errors))
    written = [cursor for cursor in unit.cursor.get_children() if str(cursor.location.file) == "headers.cpp"]
    closed_bases.update(zip(bases_to_close, (next(cursor.get_children()).type.get_canonical() for cursor in written)))
    return unit


def error_text(location, message):
    return f"{location.file}:{location.line}:{location.column}: error: {message}"


def marks(cursor):
    """What stands before a field, class or parameter: "stored", "not stored", "maybe", "named ..." and the like."""
    return [child.spelling for child in cursor.get_children() if child.kind == CursorKind.ANNOTATE_ATTR]


def pattern_of(declaration):
    """The template that a class was made from, where its methods and bases are written; else the class itself."""
    return conf.lib.clang_getSpecializedCursorTemplate(declaration) or declaration


def template_arguments(type):
    return [type.get_template_argument_type(i) for i in range(type.get_num_template_arguments())]


def closing_arguments(declaration):
    """What stands for the template's parameters in a class, or in the class around it."""
    while declaration.kind in CLASS_KINDS:
        if declaration.type.get_num_template_arguments() >= 0:
            return template_arguments(declaration.type)
        declaration = declaration.semantic_parent
    return []


def closed(type, arguments):
    """Methods are written in the template: puts in what its parameter stands for."""
    type = type.get_canonical()
    parameter = TEMPLATE_PARAMETER.fullmatch(type.spelling)
    return arguments[int(parameter[2])].get_canonical() if parameter else type


def bare(type):
    """The class or enumeration without const and other names for it."""
    return type.get_canonical().get_declaration().type.get_canonical()


def has_name(cursor):
    """Newer parsers say "(unnamed struct at ...)" where older ones say nothing."""
    return cursor.spelling.isidentifier()


def qualified(cursor):
    """The name with namespaces and classes around it, without template arguments."""
    owner = cursor.semantic_parent
    if not owner or owner.kind == CursorKind.TRANSLATION_UNIT:
        return cursor.spelling
    if not has_name(owner) or owner.spelling == "__cxx11":
        return qualified(owner).removesuffix(owner.spelling) + cursor.spelling
    return f"{qualified(owner)}::{cursor.spelling}"


def is_complete(type):
    return type.get_size() >= 0


def per_type(function):
    @functools.wraps(function)
    def ask(type):
        question = (function, type.spelling)
        if question not in answers:
            answers[question] = function(type)
        return answers[question]
    return ask


@per_type
def members(type):
    """All that is written in a class, bases included."""
    pattern = pattern_of(type.get_declaration()).get_definition()
    return list(pattern.get_children()) if pattern else []


def is_standard(type):
    return qualified(type.get_declaration()).startswith("std::")


@per_type
def bases(type):
    if is_standard(type):
        return []  # its insides are nobody's business
    written = [child.type.get_canonical() for child in members(type) if child.kind == CursorKind.CXX_BASE_SPECIFIER]
    return [base for base in (closed_base(base, type) for base in written) if base]


def closed_base(base, type):
    """None when the headers have to be read again to know it."""
    if "type-parameter" not in base.spelling or is_standard(base):
        return base
    if parameter := TEMPLATE_PARAMETER.fullmatch(base.spelling):  # template <class Base> class Loud : public Base
        return closing_arguments(type.get_declaration())[int(parameter[2])].get_canonical()
    arguments = [argument.spelling for argument in closing_arguments(type.get_declaration())]

    def close(parameter):
        first = int(parameter[1])
        return ", ".join(arguments[first:] if parameter[2] else arguments[first:first + 1])
    written = base.spelling[base.spelling.index("<"):]
    name = qualified(base.get_declaration()) + re.sub(r"type-parameter-0-(\d+)(\.\.\.)?", close, written)
    return closed_bases.setdefault(name)


def above(type):
    for base in bases(type):
        yield base
        yield from above(base)


@per_type
def methods(type):
    return [child for child in members(type) if child.kind == CursorKind.CXX_METHOD]


@per_type
def fields(type):
    """In the order in which they are stored."""
    ordered = []
    for field in type.get_fields():
        next_one = marked_text(field, "kept before ")
        names = [other.spelling for other in ordered] + [None]
        if next_one not in names:
            sys.exit(error_text(field.location, f"no {next_one} stands before {field.spelling}"))
        ordered.insert(names.index(next_one), field)
    return ordered


@per_type
def is_object(type):
    return type.spelling == ROOT or any(is_object(base) for base in bases(type))


@per_type
def is_interface(type):
    if not is_complete(type) or is_object(type) or fields(type):
        return False
    return any(method.is_virtual_method() for method in methods(type)) or any(is_interface(base) for base in bases(type))


def has_own_room(type):
    """Tables of other records, and of closed templates, are written by each room that uses them."""
    is_template = type.get_num_template_arguments() >= 0
    return not is_template and (is_object(type) or is_interface(type) or "stored" in marks(type.get_declaration()))


@per_type
def is_record(type):
    """Made to carry data: something in it is shown, or it says so itself."""
    if type.kind != TypeKind.RECORD or not is_complete(type) or is_standard(type) or is_object(type):
        return False
    return has_own_room(type) or not fields(type) or any(is_kept(field) for field in fields(type))


@per_type
def is_left_out(type):
    """Types that neither designers nor saves know."""
    if type.kind in (TypeKind.POINTER, TypeKind.MEMBERPOINTER, TypeKind.LVALUEREFERENCE):
        return True
    if type.kind != TypeKind.RECORD:
        return False
    declaration = type.get_declaration()
    if qualified(declaration) in HOLDERS:
        return is_left_out(type.get_template_argument_type(0).get_canonical())
    if qualified(declaration) in NEVER_STORED or "runtime" in marks(pattern_of(declaration)):
        return True
    return not any(is_kept(field) for field in fields(type)) and any(is_left_out(base) for base in bases(type))


def is_kept(field):
    """Whether a field is in the table."""
    marked = marks(field)
    if "runtime" in marked or field.type.is_const_qualified() or is_left_out(field.type.get_canonical()):
        return False
    return field.access_specifier == AccessSpecifier.PUBLIC or "stored" in marked or "not stored" in marked


def may_be_empty(field):
    """Whether content can leave a reference out, and the class asks for it."""
    header = Path(str(field.location.file)).resolve()
    return "maybe" in marks(field) or any(header.is_relative_to(SOURCES / folder) for folder in ASKING)


def marked_text(cursor, mark):
    """What stands in the brackets of such a mark, or None."""
    return next((text.removeprefix(mark) for text in marks(cursor) if text.startswith(mark)), None)


def last_name(cursor):
    return marked_text(cursor, "named ") or cursor.spelling


def designers_name(field):
    """What content calls it: as saves do, or as its own class does where saves have a name of their own."""
    name, word = last_name(field), field.spelling.lstrip("_")
    return name if name in (word, field.spelling) else word


@functools.cache
def saved_names():
    """What saves call a class whose C++ name is another one."""
    lines = [line.split() for line in SAVED_NAMES.read_text().splitlines() if line and not line.startswith("#")]
    return {renamed[0] if renamed else saved.rpartition(".")[2]: saved for saved, *renamed in lines}


def stored_name(declaration):
    owner = declaration.semantic_parent
    if owner.kind == CursorKind.TRANSLATION_UNIT:
        name = saved_names().get(declaration.spelling, declaration.spelling)
    else:
        name = stored_name(owner) + ("." if owner.kind == CursorKind.NAMESPACE else "+") + declaration.spelling
    if declaration.type.get_num_template_arguments() >= 0:
        arguments = ",".join(argument.spelling for argument in template_arguments(declaration.type))
        arguments = arguments.replace("std::basic_string<char>", "string").replace("::", ".")
        name += "<" + re.sub(r"(?<![.\w])\w+", lambda word: saved_names().get(word[0], word[0]), arguments) + ">"
    return name


# --- which tables a room needs ----------------------------------------------------------------------------------------


class Room:
    """The classes and enumerations of one folder, and those that their fields and methods use."""

    def __init__(self, unit, headers):
        self.needed = {}  # C++ name: type, in order of finding
        self.errors = []
        self.hooks = set()
        self._described = set()
        self._headers = {str(header) for header in headers}
        self._read(unit.cursor)

    def _read(self, scope):
        for cursor in scope.get_children():
            if cursor.kind == CursorKind.NAMESPACE:
                if cursor.spelling != "std":
                    self._read(cursor)
            elif cursor.spelling == "Describe":
                self._described |= {qualified(child.referenced) for child in cursor.get_children()
                                    if child.kind in (CursorKind.TEMPLATE_REF, CursorKind.TYPE_REF)}
            elif cursor.spelling == "Hook" and cursor.kind == CursorKind.ENUM_DECL:
                self.hooks = {value.spelling for value in cursor.get_children()}
            elif self._is_here(cursor):
                self._read_own(cursor)

    def _is_here(self, cursor):
        return str(cursor.location.file) in self._headers

    def _read_own(self, cursor):
        if not cursor.is_definition() or not has_name(cursor):
            return
        type = cursor.type.get_canonical()
        if cursor.kind == CursorKind.ENUM_DECL and cursor.access_specifier != AccessSpecifier.PRIVATE:
            self.need({type.spelling: type})
        elif cursor.kind in CLASS_KINDS:
            if has_own_room(type):
                self.need({type.spelling: type})
            for child in members(type):
                self._read_own(child)

    def need(self, types):
        for name, type in types.items():
            self.needed.setdefault(name, type)

    def error(self, cursor, message):
        self.errors.append(error_text(cursor.location, message))

    def classes(self):
        return [type for type in self.needed.values() if type.kind == TypeKind.RECORD]

    def enumerations(self):
        return [type for type in self.needed.values() if type.kind == TypeKind.ENUM]

    def describe(self, type):
        """The tables that values of a type need."""
        type = type.get_canonical()
        name = qualified(type.get_declaration())
        if type.kind in PLAIN_KINDS or type.spelling.removeprefix("const ") == "std::basic_string<char>":
            return {}
        if name in HOLDERS:
            if type.get_template_argument_type(0).get_declaration().is_abstract_record():
                raise Undescribed
            return self.describe(type.get_template_argument_type(0))
        if name in self._described:
            return {name: target for argument in template_arguments(type) for name, target in self._refer(argument).items()}
        type = bare(type)
        if not has_name(type.get_declaration()) or not (type.kind == TypeKind.ENUM or is_record(type)):
            raise Undescribed
        return {} if has_own_room(type) else {type.spelling: type}

    def _refer(self, type):
        """A class that is only pointed at, and perhaps only declared."""
        type = bare(type)
        is_declared = type.kind == TypeKind.RECORD and not is_complete(type) and type.get_num_template_arguments() < 0
        if is_declared or is_object(type):
            return {}
        if is_interface(type):
            return {} if has_own_room(type) else {type.spelling: type}
        raise Undescribed

    def can_pass(self, types):
        """Whether methods with such parameters can be called by name. Notes the tables that this takes."""
        found = {}
        try:
            for type in types:
                self._pass(type.get_canonical(), found)
        except Undescribed:
            return False
        self.need(found)
        return True

    def _pass(self, type, found):
        if type.kind == TypeKind.LVALUEREFERENCE and type.get_pointee().is_const_qualified():
            type = type.get_pointee()
        if type.kind == TypeKind.POINTER:
            found.update(self._refer(type.get_pointee()))
            return
        for name, part in self.describe(type).items():
            if name in found or name in self.needed:
                continue
            found[name] = part
            for field in filter(is_kept, fields(part)):  # nobody promised that they can be described
                self._pass(field.type.get_canonical(), found)


# --- one class --------------------------------------------------------------------------------------------------------


def array(type, name, rows):
    return f"constexpr {type} {name}[] = {{\n" + "".join(f"    {row},\n" for row in rows) + "};\n" if rows else ""


class Table:
    """The C++ text about one class."""

    def __init__(self, room, type, number):
        self.room, self.type, self.number = room, type, number
        self.alias = f"Class{number}"
        self.arguments = closing_arguments(type.get_declaration())

    def write(self):
        """The lists of its members, and the table that refers to them."""
        calls = self._calls()
        lists = {
            "bases": ("const ClassInfo*", self._bases()),
            "fields": ("Field", self._fields()),
            "methods": ("Method", [method for method, _ in calls]),
            "events": ("EventField", self._events()),
        }
        text = (f"using {self.alias} = {self.type.spelling};\n"
                f"static_assert(sizeof({self.alias}) == {self.type.get_size()}, "
                '"the reflector and the compiler see different fields");\n')
        text += "".join(array(type, f"{name}{self.number}", rows) for name, (type, rows) in lists.items())
        text += self._caller([call for _, call in calls])
        used = {name: f"{name}{self.number}" for name, (_, rows) in lists.items() if rows}
        return text, self._info(used, bool(calls))

    def _bases(self):
        found = []
        for base in bases(self.type):
            if not is_standard(base):
                self._check_base(base, is_first=not found)
                found.append(f"Base<{self.alias}, {base.spelling}>()")
        return found

    def _check_base(self, base, is_first):
        if not is_first and not is_interface(base):
            self._error(f"{base.spelling} is no interface: all bases but the first have virtual methods and no fields")
        if not has_own_room(base):
            self.room.need({base.spelling: base})

    def _error(self, message):
        self.room.error(pattern_of(self.type.get_declaration()), message)

    def _fields(self):
        return [self._field(field) for field in fields(self.type) if is_kept(field) and self._can_describe(field)]

    def _can_describe(self, field):
        try:
            if field.is_bitfield():
                raise Undescribed
            self.room.need(self.room.describe(field.type))
            return True
        except Undescribed:
            kind = "a bit field" if field.is_bitfield() else field.type.spelling
            self.room.error(field, f"{field.spelling} is {kind}, which nobody described: "
                                   "write RUNTIME before it if neither designers nor saves need it")
            return False

    def _field(self, field):
        flags = {AccessSpecifier.PUBLIC: "Field::kPublic", AccessSpecifier.PRIVATE: "Field::kPrivate"}
        written = flags.get(field.access_specifier, "0")
        written += "".join(f" | Field::{flag}" for mark, flag in FLAGS.items() if mark in marks(field))
        written += " | Field::kMaybe" if may_be_empty(field) else ""
        name, word, saved = last_name(field), designers_name(field), marked_text(field, "typed ")
        word = word if word != name else ""
        also = f', "{word}"' if word or saved else ""
        also += f', "{saved}"' if saved else ""
        return (f'{{"{name}", &valueType<decltype({self.alias}::{field.spelling})>, '
                f"__builtin_offsetof({self.alias}, {field.spelling}), {written}{also}}}")

    def _events(self):
        return [f'{{"{field.spelling}", &eventType<decltype({self.alias}::{field.spelling})>, '
                f"__builtin_offsetof({self.alias}, {field.spelling})}}"
                for field in fields(self.type)
                if field.access_specifier == AccessSpecifier.PUBLIC
                and qualified(field.type.get_canonical().get_declaration()) == EVENT
                and self.room.can_pass(template_arguments(field.type.get_canonical()))]

    def _calls(self):
        """For each method that can be called by name its row in the table and the call."""
        found = {}
        for method in methods(self.type):
            self._check_hook(method)
            if (method.access_specifier != AccessSpecifier.PUBLIC or method.spelling.startswith("operator")
                    or method.availability == AvailabilityKind.NOT_AVAILABLE):
                continue
            parameters = [self._closed(type) for type in method.type.get_canonical().argument_types()]
            if self.room.can_pass(parameters):
                types = [type.get_canonical().spelling for type in parameters]
                found.setdefault((method.spelling, *types), self._call(method, types))
        return list(found.values())

    def _check_hook(self, method):
        is_found = method.access_specifier == AccessSpecifier.PUBLIC and not list(method.get_arguments())
        if method.spelling in CONTENT_HOOKS and not is_found:
            self.room.error(method, f"nobody would ever call {method.spelling}: it has to be public, without parameters")

    def _call(self, method, types):
        is_static = method.is_static_method()
        result = self._closed(method.result_type)
        is_any = result.spelling in ("Value", "const Value &")  # it brings its type along
        has_answer = result.kind != TypeKind.VOID and (is_any or self.room.can_pass([result]))
        arguments = ", ".join(f"Argument<{type}>(arguments[{i}])" for i, type in enumerate(types))
        call = (f"{self.alias}::" if is_static else f"static_cast<{self.alias}*>(self)->") + f"{method.spelling}({arguments})"
        parameters = f"Parameters<{', '.join(types)}>" if types else "{}"
        answer = f"&valueType<{'Value' if is_any else result.spelling}>" if has_answer else "nullptr"
        lists = [marked_text(parameter, "index of ") for parameter in method.get_arguments()]
        counted = next((f', "{name}", {i}' for i, name in enumerate(lists) if name), "")
        row = f'{{"{method.spelling}", {parameters}, {answer}, {str(is_static).lower()}{counted}}}'
        return row, f"Answer(result, {call})" if has_answer else f"static_cast<void>({call})"

    def _closed(self, type):
        return closed(type, self.arguments)

    def _caller(self, calls):
        if not calls:
            return ""
        cases = "".join(f"    case {i}: {call}; break;\n" for i, call in enumerate(calls))
        return (f"void Call{self.number}([[maybe_unused]] void* self, std::size_t index, "
                "[[maybe_unused]] void* const* arguments, [[maybe_unused]] void* result) {\n"
                f"  switch (index) {{\n{cases}  }}\n}}\n")

    def _hooks(self):
        """The hooks that the class overrides. Whoever declares one first only offers it."""
        offered = {method.spelling for base in above(self.type) for method in methods(base)}
        return [f"Bit(Hook::{method.spelling})" for method in methods(self.type)
                if method.spelling in self.room.hooks & offered]

    def _info(self, lists, has_methods):
        parts = {"name": f'"{stored_name(self.type.get_declaration())}"', "size": f"sizeof({self.alias})", **lists}
        if hooks := self._hooks():
            parts["hooks"] = " | ".join(hooks)
        if has_methods:
            parts["call"] = f"Call{self.number}"
        parts["make"] = f"Maker<{self.alias}>()"
        if is_object(self.type) or is_interface(self.type):
            parts["fromObject"] = f"FromObject<{self.alias}>"
            parts["value"] = f"&valueType<{self.alias}*>"
        else:
            parts["value"] = f"&valueType<{self.alias}>"
        for part, method in STORING_HOOKS.items():
            if any(method == own.spelling for owner in [self.type, *above(self.type)] for own in methods(owner)):
                parts[part] = f"[](void* record) {{ static_cast<{self.alias}*>(record)->{method}(); }}"
        return class_info(self.type, parts)


def class_info(type, parts):
    rows = "".join(f"    .{name} = {value},\n" for name, value in parts.items())
    return f"template <>\nconstinit const ClassInfo ClassOf<{type.spelling}>::info = {{\n{rows}}};\n"


# --- the file ---------------------------------------------------------------------------------------------------------


def enum_text(type, number):
    declaration = type.get_declaration()
    rows = [f'{{"{last_name(value)}", static_cast<std::int64_t>(Enum{number}::{value.spelling})}}'
            for value in declaration.get_children() if value.kind == CursorKind.ENUM_CONSTANT_DECL]
    return (f"using Enum{number} = {type.spelling};\n" + array("EnumInfo::Value", f"values{number}", rows),
            f"template <>\nconstinit const EnumInfo EnumOf<{type.spelling}>::info = "
            f'{{"{stored_name(declaration)}", {f"values{number}" if rows else "{}"}, {type.get_size()}, '
            f"&valueType<Enum{number}>}};\n")


def class_texts(room):
    """One table leads to further ones, so the list grows while it is walked."""
    texts = []
    while len(texts) < len(room.classes()):
        texts.append(Table(room, room.classes()[len(texts)], len(texts)).write())
    return texts


def declaration_text(type):
    kind, owner = ("EnumInfo", "EnumOf") if type.kind == TypeKind.ENUM else ("ClassInfo", "ClassOf")
    weak = "" if has_own_room(type) else "[[gnu::weak]] "  # the same table may come from several rooms
    return f"template <>\n{weak}const {kind} {owner}<{type.spelling}>::info;\n"


def file_text(room, name, headers):
    texts = class_texts(room)
    texts += [enum_text(type, number) for number, type in enumerate(room.enumerations())]
    classes = [f"&ClassOf<{type.spelling}>::info" for type in room.classes()]
    enumerations = [f"&EnumOf<{type.spelling}>::info" for type in room.enumerations()]
    return "\n".join([
        "// Written by tools/reflector.py.",
        "".join(f'#include "{header}"\n' for header in headers) + '#include "engine/reflection/Table.h"\n',
        "".join(declaration_text(type) for type in room.needed.values()),
        "namespace {\n",
        *(lists for lists, _ in texts),
        array("const ClassInfo*", "classes", classes) + array("const EnumInfo*", "enumerations", enumerations),
        "}  // namespace\n",
        *(info for _, info in texts),
        f'extern "C" {{\nextern const ReflectedRoom reflected_{name};\n'
        f'const ReflectedRoom reflected_{name}{{"{name}", {"classes" if classes else "{}"}, '
        f'{"enumerations" if enumerations else "{}"}}};\n}}\n',
    ])


def dependency_text(unit, table):
    """The project's headers only: system ones go by names that do not exist once shortened."""
    files = {Path(inclusion.include.name).resolve() for inclusion in unit.get_includes()} | {SAVED_NAMES}
    own = [table, *(file for file in sorted(files) if file.is_relative_to(SOURCES.parent))]
    table, *headers = [str(file).replace(" ", "\\ ") for file in own]
    return f"{table}: {' '.join(headers)}\n"


def read(unit, headers, name):
    room = Room(unit, headers)
    return file_text(room, name, headers), unit, room.errors


def main():
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("folder", type=Path)
    parser.add_argument("table", type=Path)
    parser.add_argument("--name", required=True)
    parser.add_argument("--dep", type=Path, required=True)
    options, arguments = parser.parse_known_args()

    headers = sorted(options.folder.resolve().glob("*.h"))
    text, unit, errors = parse(headers, arguments, lambda unit: read(unit, headers, options.name))
    if errors:
        sys.exit("\n".join(errors))
    if not options.table.exists() or options.table.read_text() != text:  # else nothing has to be compiled
        options.table.write_text(text)
    options.dep.write_text(dependency_text(unit, options.table))


if __name__ == "__main__":
    main()
