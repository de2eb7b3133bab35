/*
 * Opens a window where OpenGL exists only in software and checks that the picture arrives in the
 * window's surface all the same, also after a change of size.
 */
#include "engine/drawing/GraphicsDevice.h"

#include <SDL2/SDL.h>

#include "engine/drawing/Window.h"
#include "tests/engine/drawing/Stage.h"
#include "tests/support/HiddenWindows.h"

namespace {

class GraphicsDeviceTest : public Stage {
 protected:
  // In the middle of the window. OpenGL does not draw into its surface.
  static Color32 Shown() {
    SDL_Surface* surface = SDL_GetWindowSurface(Window::Get().Handle());
    // The pitch counts bytes, so the row is found in bytes before the pixels are taken as 32-bit
    // values.
    const auto* row = static_cast<std::byte*>(surface->pixels) + surface->h / 2 * surface->pitch;
    Color32 color;
    SDL_GetRGBA(reinterpret_cast<const Uint32*>(row)[surface->w / 2], surface->format, &color.r, &color.g,
                &color.b, &color.a);
    return color;
  }
};

TEST_F(GraphicsDeviceTest, OpenGLInSoftwareIsNoGraphicsChip) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "it leaks";
#endif
  // Has to be set before the window opens, because Mesa reads it when OpenGL starts.
  setenv("LIBGL_ALWAYS_SOFTWARE", "1", true);
  HideWindows("offscreen");  // where there is OpenGL, too
  Window::Get().Open("a window that nobody sees", 100, 100);
  camera->backgroundColor = Color::kRed;
  Drawing::DrawScreen();
  EXPECT_EQ(Shown(), kRed);

  SDL_SetWindowSize(Window::Get().Handle(), 300, 200);
  // Screen learns the new size from the window's events, which are handled here.
  Window::Get().Pump();
  camera->backgroundColor = Color::kBlue;
  Drawing::DrawScreen();
  EXPECT_EQ(Screen::Width(), 300);
  EXPECT_EQ(Shown(), kBlue);
}

}  // namespace
