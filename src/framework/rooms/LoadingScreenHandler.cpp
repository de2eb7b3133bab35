/*
 * Shows the screen for the coming room, then a hint once its picture has been read, and hides both
 * again. ShowLoadingScreen has to come first, as it sets the room whose tooltips the other methods
 * use. The loader at the end makes one hidden copy of the family's screen.
 */
#include "framework/rooms/LoadingScreenHandler.h"

#include "engine/controls/ReadyPictures.h"
#include "engine/objects/Copy.h"
#include "framework/utility/Debug.h"

namespace {

constexpr const char* kLoadScreenName = "Dynamic Loading Screen";

}  // namespace

void LoadingScreenHandler::Initialize() {
  object->name = kLoadScreenName;
  transform->SetLocalScale(Vector3::kOne);
  if (transform->Parent()) transform->SetSiblingIndex(transform->Parent()->ChildCount() - 1);  // in front

  // From here on it is only about hints: a screen that returns early still covers the room, and
  // the empty _toolTipImage turns ShowTooltips off.
  if (!tooltipsSceneObject) return Debug::LogWarningCat(Class().name, " no tooltips game object defined!");
  _toolTipImage = tooltipsSceneObject->Get<Image>();
  if (!_toolTipImage) {
    return Debug::LogWarningCat(Class().name, " no tooltips image on ", tooltipsSceneObject->name);
  }
  tooltipsSceneObject->SetActive(false);
}

void LoadingScreenHandler::ShowLoadingScreen(Room* room) {
  _loadingRoom = room;
  if (!std::exchange(_isInitialized, true)) Initialize();
  object->SetActive(true);
  SetAlpha(1);
}

void LoadingScreenHandler::ShowTooltips(const std::vector<Ref<Sprite>>& extraTooltips) {
  if (!_loadingRoom || !_toolTipImage) return;
  for (Sprite* sprite : extraTooltips) _loadingRoom->tooltips.AddTemporaryTooltip(sprite);
  // A hint that still waits for its picture would otherwise replace the newer one later.
  StopRoutines();
  tooltipsSceneObject->SetActive(false);
  if (Sprite* next = _loadingRoom->tooltips.GetNextTooltip()) Start(ShowTooltip(next));
}

// The screen does not wait for it.
Routine LoadingScreenHandler::ShowTooltip(Ref<Sprite> tooltip) {
  tooltip->ReadSoon();
  while (tooltip->IsComing()) co_await NextFrame();
  // Set before the object appears, or the previous picture would show for a moment.
  _toolTipImage->sprite = tooltip;
  tooltipsSceneObject->SetActive(true);
}

void LoadingScreenHandler::HideLoadingScreenAndTooltip() {
  if (_toolTipImage && _loadingRoom) {
    // The image lets go of the sprite before the room unloads them all.
    _toolTipImage->sprite = nullptr;
    tooltipsSceneObject->SetActive(false);
    _loadingRoom->tooltips.UnloadAllSprites();
  }
  object->SetActive(false);
  SetAlpha(0);
}

// Reaches inactive objects as well, because the hint is switched off when the screen is shown and
// has to be opaque when it appears. Any transparency a graphic had of its own is lost.
void LoadingScreenHandler::SetAlpha(float alpha) {
  object->VisitBelow<Graphic>([&](Graphic* graphic) { return graphic->color.a = alpha, false; },
                              Inactive::Include);
}

void LoadingScreenTemplateLoader::TrySetInstance() {
  // Nimbra's screen wins where both are set. With neither, a later call can still bring one.
  const SceneObject* screen = NimbraLoading ? NimbraLoading : FairvaleLoading;
  if (_instance || !screen) return;
  _instance = Copy(screen, transform);
  _instance->SetActive(false);
  KeepPicturesReady(_instance);
}
