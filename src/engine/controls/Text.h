/*
 * Supplies TextGraphic with a stored text and font settings just as they are; room and colour stay
 * the defaults there.
 */
#pragma once

#include "engine/controls/TextGraphic.h"

// A text in a rectangle.
class Text : public TextGraphic {
 public:
  NAMED("m_FontData") FontData fontData;
  NAMED("m_Text") std::string text;

 private:
  const std::string& Written() const override { return text; }
  FontData Look() const override { return fontData; }
};
