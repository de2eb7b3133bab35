#include "town/kitchen/Sink.h"

#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"

// --- life ---

void Sink::OnCreate() {
  _selfLiquidItem = Get<LiquidItem>();
  if (psDefaultSortingOrder == kBeforeDish) {
    LentStream::PutBefore(psEntity, dishSocket);
  } else if (auto* group = psEntity ? psEntity->Get<SortingGroup>() : nullptr) {
    group->sortingOrder = psDefaultSortingOrder;
  }
  if (tapClickable) tapClickable->onPointerTap += {this, &Sink::TurnOnOrOff};
  if (!dishSocket) return;
  dishSocket->onReceivedHandlerBase += {this, &Sink::Receive};
  dishSocket->onRemovedHandlerBase += {this, &Sink::Lose};
}

void Sink::OnStart() {
  BeforeSave({this, &Sink::Rest}, {this, &Sink::LendStream});
  LendStream();
  if (isOn) StartSink();
}

// A basin that runs empty is empty the next time.
void Sink::Rest() {
  _stream.TakeBack();
  if (!isOn && _basin.IsRunning()) _selfLiquidItem->SetAmount(0);
}

// --- the tap ---

void Sink::StartSink() {
  Tell(BeginPouring, OnBeginPouring);
  isOn = true;
  if (psEntity) psEntity->Play();
  Run();
}

void Sink::StopSink() {
  Tell(EndPouring, OnEndPouring);
  isOn = false;
  _running.Stop();
  if (psEntity) psEntity->Stop();
  _dish.Stop();
  ChangeBasin(false);
}

// --- what stands below it ---

void Sink::Receive(const SocketHandlerBase* item) {
  dishLiquidItem = item->Get<LiquidItem>();
  LendStream();
  Run();
}

void Sink::Lose() {
  dishLiquidItem = nullptr;
  _stream.TakeBack();
  Run();
}

void Sink::LendStream() {
  if (dishLiquidItem) _stream.Lend(this, psEntity, dishLiquidItem);
}

// --- where the water goes ---

void Sink::Run() {
  if (!isOn) return;
  const bool isBare = GuestsOf({dishSocket}).empty();
  _running.Play(isBare ? withoutCupPouringSound : withCupPouringSound, this);
  _dish.Stop();
  if (!dishLiquidItem) return ChangeBasin(true);
  _dish = Start(FillDish());
}

// The basin runs empty meanwhile. What is full runs over.
Routine Sink::FillDish() {
  ChangeBasin(false);
  co_await dishLiquidItem->KeepChanging(dishFillingSpeed, &color);
  ChangeBasin(true);
}

void Sink::ChangeBasin(bool fills) {
  _basin.Stop();
  if (_selfLiquidItem) _basin = Start(RunBasin(fills));
}

Routine Sink::RunBasin(bool fills) {
  if (!fills) co_await Seconds{startToEmptyDelay};
  const float speed = fills ? sinkFillingSpeed : -sinkFillingSpeed * sinkEmptyingMultiplier;
  co_await _selfLiquidItem->KeepChanging(speed, &color);
}
