const realTimeout = setTimeout;

const answersArrive = () => new Promise((resolve) => realTimeout(resolve, 10));

/** Fakes the timers but not the network, for tests that wait long and talk to a real server. */
export const useTestClock = () =>
  jest.useFakeTimers({
    now: Date.now(),
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask', 'performance'],
  });

/** Lets the faked time pass in small steps, with real time for answers to arrive in between. */
export const passTime = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += 250) {
    await jest.advanceTimersByTimeAsync(250);
    await answersArrive();
  }
};
