/*
 * Posts work to the main thread and hands work to the workers, then checks what has run after a
 * frame, after waiting and after the end of the game. Posted work runs inside FrameLoop::Step, on
 * the thread that calls it, so the list of calls needs no lock.
 */
#include "engine/time/MainThread.h"

#include <gmock/gmock.h>

#include <atomic>
#include <chrono>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

using testing::ElementsAre;

namespace {

class MainThreadTest : public testing::Test {
 protected:
  void TearDown() override { GameState::End(); }
  std::vector<std::string> calls;
};

TEST_F(MainThreadTest, RunsWhatOtherThreadsPostInOrderWithTheNextFrame) {
  std::thread([&] {
    MainThread::Post([&] {
      calls.push_back("first");
      // Posted while the queue is being run, so it waits for the frame after.
      MainThread::Post([&] { calls.push_back("posted meanwhile"); });
    });
    MainThread::Post([] { throw std::runtime_error("lost"); });
    MainThread::Post([&] { calls.push_back("second"); });
  }).join();
  EXPECT_THAT(calls, ElementsAre());
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre("first", "second"));
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre("first", "second", "posted meanwhile"));
}

TEST_F(MainThreadTest, ForgetsWhatTheGameDidNotRun) {
  MainThread::Post([&] { calls.push_back("too late"); });
  GameState::End();
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre());
}

TEST_F(MainThreadTest, WorkersFinishAllWorkAlsoWhatWorkBeganAndWhatFollowsAFailure) {
  std::atomic<int> done = 0;
  for (int i = 0; i < 50; ++i) {
    // The number is copied because the loop changes it while workers run; the counter is shared,
    // hence atomic.
    Workers::Run([&, i] {
      Workers::Run([&] { ++done; });
      if (i % 10 == 0) throw std::runtime_error("broken disk");
      ++done;
    });
  }
  Workers::WaitUntilIdle();
  // All 50 inner jobs count, but the outer ones for 0, 10, 20, 30 and 40 throw before they do: 50
  // + 45 = 95.
  EXPECT_EQ(done, 95);
}

TEST_F(MainThreadTest, EndOfTheGameWaitsForItsWorkers) {
  std::atomic<bool> isDone = false;
  Workers::Run([&] {
    while (!Workers::AreEnding()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    isDone = true;
  });
  // Has to announce the end before it waits, or the worker above would loop for ever.
  GameState::End();
  EXPECT_TRUE(isDone);
  EXPECT_FALSE(Workers::AreEnding()) << "the next game needs its workers";
}

}  // namespace
