#pragma once

#include <string>
#include <typeinfo>

// For messages about a class that has no table: TypeName(typeid(*this)).
std::string TypeName(const std::type_info& type);
