/*
 * Copies a template, writes the network's name on it and lets it run until its time is up or
 * somebody closes it. Close reports through onClosed which of the two it was.
 */
#include "market/advertising/networks/simulated/TestAd.h"

#include "engine/objects/NamedCopy.h"
#include "engine/scenes/Resources.h"
#include "engine/time/Time.h"
#include "framework/shell/ScreenManagerBase.h"

TestAd* TestAd::Show(std::string_view nameOfTemplate, std::string_view network) {
  auto* ad = NamedCopy(Resources::Load<SceneObject>(nameOfTemplate))->Get<TestAd>();
  Scenes::Survive(ad->object);
  ad->networkName->text = network;
  return ad;
}

void TestAd::OnStart() {
  // A strip has no close button, and so leaves the back key alone too.
  if (!closeButton) return;
  closeButton->onClick += {this, [this] { Close(false); }};
  *ScreenManagerBase::OnBack += {this, [this] { return Close(false), true; }};
}

void TestAd::OnUpdate() {
  // This also keeps the division and the missing progress image of a strip out of reach.
  if (duration == 0) return;
  _seconds += Time::Frame();
  progress->fillAmount = _seconds / duration;
  if (_seconds >= duration) Close(true);
}

void TestAd::Close(bool isSeen) {
  Destroy(object);
  onClosed(isSeen);
}

void TestStrip::Show(std::string_view network) {
  if (!_shown) _shown = TestAd::Show("testBanner", network);
}

void TestStrip::Hide() {
  // _shown is not cleared: a later Show counts on the Ref testing empty once its object is gone.
  if (_shown) DestroyNow(_shown->object);
}
