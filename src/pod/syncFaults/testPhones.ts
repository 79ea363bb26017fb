import { credentialStore } from '@/platform/storage/credentialStore';

/** The user's phones, each with a credential store of its own that can fail. */
export const testPhones = () => {
  const stores = [new Map<string, string>(), new Map<string, string>()];
  let store = new Map<string, string>();
  let state: 'works' | 'locked' | 'appKilled' = 'works';

  const access = async <Result>(work: () => Result) => {
    if (state === 'locked') {
      throw new Error('The credential store is locked');
    }
    return work();
  };
  const change = (work: () => unknown) =>
    access(() => {
      if (state !== 'appKilled') {
        work();
      }
    });
  jest.spyOn(credentialStore, 'get').mockImplementation((name) => access(() => store.get(name) ?? null));
  jest
    .spyOn(credentialStore, 'set')
    .mockImplementation((name, secret) => change(() => store.set(name, secret)));
  jest.spyOn(credentialStore, 'remove').mockImplementation((name) => change(() => store.delete(name)));

  return {
    switchTo: (index: number) => {
      store = stores[index] ?? store;
      state = 'works';
    },
    lockStore: () => {
      state = 'locked';
    },
    /** Stops the app, so that work which is still running can't change the phone's store any more. */
    killApp: () => {
      state = 'appKilled';
    },
    /** Whether this phone knows that a session was missed. */
    hasMissed: (sessionNumber: number, startedAt: number) =>
      [...store].some(
        ([name, text]) =>
          name.startsWith('missedSessions') &&
          // `missedSessions.ts` writes this text.
          text.split(',').some((span) => {
            const [first = 0, last = first, notedAt = startedAt] = span.split('-').map(Number);
            return first <= sessionNumber && sessionNumber <= last && startedAt <= notedAt;
          }),
      ),
  };
};
