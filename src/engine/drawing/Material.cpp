/*
 * Keeps colours and textures in two maps by property name. Looking one up never adds an entry.
 */
#include "engine/drawing/Material.h"

bool Material::Has(const std::string& property) const {
  return _colors.contains(property) || _textures.contains(property);
}

Color Material::GetColor(const std::string& property) const {
  const auto color = _colors.find(property);
  return color == _colors.end() ? Color::kWhite : color->second;
}

Texture* Material::GetTexture(const std::string& property) const {
  const auto texture = _textures.find(property);
  return texture == _textures.end() ? nullptr : texture->second.Get();
}

void Material::SetColor(const Color& color, const std::string& property) {
  _colors[property] = color;
  // Worked out here so that Tint() only has to return it. A name that is not set counts as white
  // and leaves the product as it is.
  _tint = GetColor("_Color") * GetColor("_Tint") * GetColor("_TintColor");
}

void Material::SetTexture(Texture* texture, const std::string& property) { _textures[property] = texture; }

Material* Material::Clone() const {
  auto* clone = MakeObject<Material>();
  clone->name = name;
  clone->_colors = _colors;
  clone->_textures = _textures;
  // Copied too, since the colours did not pass through SetColor.
  clone->_tint = _tint;
  return clone;
}
