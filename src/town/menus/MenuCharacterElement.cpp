#include "town/menus/MenuCharacterElement.h"

#include "engine/controls/Canvas.h"
#include "engine/controls/LayoutElementControl.h"
#include "engine/drawing/Camera.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/space/SceneObjectCapture.h"
#include "town/characters/CharacterPose.h"
#include "town/menus/MenuCharacter.h"

namespace {

constexpr float kPictureSize = 0.62f;  // of the person's: grown-ups fit into the strip
constexpr float kMargin = 24;          // layout units above and below
constexpr int kSharpness = 2;          // pixels per layout unit
constexpr float kFlight = 0.5f;        // seconds

// One of the two stars, or nullptr.
Image* StarOf(const Button* button, int index) {
  return button && button->transform->ChildCount() > index ? button->transform->Child(index)->Get<Image>()
                                                           : nullptr;
}

}  // namespace

void MenuCharacterElement::Init(CharacterController* newCharacter, Sprite* favOnSprite,
                                Sprite* favOffSprite) {
  character = newCharacter;
  handler = character->Get<DraggableSocketHandler>();
  menuIndex = character->GetShareableCategory();
  const auto* shareable = character->Get<Shareable>();
  favourite = shareable && shareable->Favorite() == 1;
  _scrollRect = object->GetAbove<ScrollViewControl>(Inactive::Include);
  if (_favouriteButton) _favouriteButton->onClick += {this, &MenuCharacterElement::ToggleFavourite};
  if (Image* star = StarOf(_favouriteButton, 0)) star->sprite = favOnSprite;
  if (Image* star = StarOf(_favouriteButton, 1)) star->sprite = favOffSprite;
}

void MenuCharacterElement::OnDestroy() {
  Sprite* picture = captureImage ? captureImage->sprite.Get() : nullptr;
  if (!picture) return;
  Destroy(picture->texture);
  Destroy(picture);
}

// --- the picture ---

void MenuCharacterElement::Show() {
  object->SetActive(true);
  Start(TakePicture());
}

Routine MenuCharacterElement::TakePicture() {
  captureImage->color.a = 0;
  {
    CharacterPose pose(character);
    // Skin, hair and clothes come with the first frame of her life.
    while (!character->IsInitialized()) co_await NextFrame();
    pose.Stand();
    CaptureCharacter();
  }
  Tweens::Fade(captureImage.Get(), 1, duration);
  SetFavouriteButton();
  const float width = captureImage->Rectangle()->Size().x + Spacing;
  Tweens::Change(Get<LayoutElementControl>(), &LayoutElementControl::preferredWidth, width, duration)
      ->SetEase(Ease::InOutQuad);
}

void MenuCharacterElement::CaptureCharacter() {
  const Camera* camera = Camera::Main();
  const float pixels = camera->Area().height / (2 * camera->orthographicSize);  // of a world unit
  const float unit = pixels / object->GetAbove<Canvas>()->ScaleFactor();
  const Vector2 own = SceneObjectCapture::CalculateSpritesView(character->object).Size();
  const float room = static_cast<RectTransform*>(transform->Parent())->Size().y - kMargin;
  const Vector2 size =
      own * std::min(kPictureSize * unit, room / std::max(own.y, 0.1f));  // some wear tall hats
  const int width = int(size.x), height = int(size.y);
  Texture2D* texture =
      SceneObjectCapture::Capture(width * kSharpness, height * kSharpness, character->object);
  if (!texture) return;
  captureImage->sprite = Sprite::Create(texture);
  captureImage->Rectangle()->SetSize({float(width), float(height)});
}

// --- the star ---

void MenuCharacterElement::SetFavorite(bool fav) {
  favourite = fav;
  SetFavouriteButton();
  OnFavouriteSet(this);
}

void MenuCharacterElement::SetFavouriteButton() {
  for (const int index : {0, 1}) {
    Image* star = StarOf(_favouriteButton, index);
    if (!star) continue;
    Tweens::Kill(star);
    Tweens::Fade(star, favourite == (index == 0) ? 1 : 0, duration);
  }
}

// --- fingers ---

void MenuCharacterElement::OnBeginDrag(const PointerEvent& event) {
  if (_scrollRect) _scrollRect->OnBeginDrag(event);
  _isDragged = CanInteractInterogation.AllTrue(this);
  _dragPoint = event.position;
}

void MenuCharacterElement::OnDrag(const PointerEvent& event) {
  if (_scrollRect) _scrollRect->OnDrag(event);
  if (_isDragged && event.position.y - _dragPoint.y > drag_delta) Select(event);
}

void MenuCharacterElement::OnEndDrag(const PointerEvent& event) {
  if (_scrollRect) _scrollRect->OnEndDrag(event);
  _isDragged = false;
}

void MenuCharacterElement::Select(const PointerEvent& event) {
  OnEndDrag(event);  // nobody will tell: the picture is gone before the finger
  StopRoutines();    // she may still be posing
  const Camera* camera = Camera::Main();
  const Vector2 finger = camera->ScreenToWorld(event.position);
  const Vector2 picture = camera->ScreenToWorld(captureImage->transform->Position().XY());

  if (handler) handler->DiscardFromCurrentSocket(false);
  MenuCharacter::BringIntoRoom(character);
  character->transform->SetPosition(Vector3(finger));
  character->object->SetActive(true);
  character->ChangeBodyState(CharacterState::Standing);
  Transform* body = character->transform->Child(0);
  body->SetPosition(Vector3(picture));
  body->SetLocalScale(Vector3::kOne * kPictureSize);
  Tweens::MoveLocal(body, Vector3::kZero, kFlight);
  Tweens::Scale(body, 1, kFlight);

  for (const Transform* child : transform->Children()) child->object->SetActive(false);
  Tweens::Change(Get<LayoutElementControl>(), &LayoutElementControl::preferredWidth, 0, duration);
  Destroy(object, duration);
  OnElementRemoved(this);
  auto* draggable = character->Get<Draggable>();
  Find<InputManager>()->AddExplicitInput(draggable, finger, event.finger, 0);
  draggable->skipNextTap = true;
}
