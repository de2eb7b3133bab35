#pragma once

#include <map>
#include <string>

#include "engine/drawing/Texture.h"
#include "engine/objects/Ref.h"

// How something is drawn: colours and textures by the names that it knows, "_Color" and "_MainTex" above all.
class Material : public Asset {
 public:
  bool Has(const std::string& property) const;
  // White and none unless set.
  Color GetColor(const std::string& property = "_Color") const;
  Texture* GetTexture(const std::string& property = "_MainTex") const;
  void SetColor(const Color& color, const std::string& property = "_Color");
  void SetTexture(Texture* texture, const std::string& property = "_MainTex");
  // What all it is drawn on is multiplied with.
  const Color& Tint() const { return _tint; }

  Material* Clone() const;

 private:
  std::map<std::string, Color> _colors;
  std::map<std::string, Ref<Texture>> _textures;
  Color _tint = Color::kWhite;
};
