const realTimeout = setTimeout;

const answersArrive = () => new Promise((resolve) => realTimeout(resolve, 10));

/** For tests that wait long and talk to a real server: the timers are the test's own, the network is not. */
export const useTestClock = () =>
  jest.useFakeTimers({
    now: Date.now(),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'],
  });

/** Lets time pass in small steps, with room for answers in between. */
export const passTime = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += 250) {
    await jest.advanceTimersByTimeAsync(250);
    await answersArrive();
  }
};
