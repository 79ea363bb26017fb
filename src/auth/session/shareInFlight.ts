import type { AppThunk } from '@/core/store/AppThunk';

/** Makes a double tap harmless: a second call with the same arguments waits for the running one. */
export const shareInFlight = <Args extends readonly unknown[], Outcome>(
  create: (...args: Args) => AppThunk<Promise<Outcome>>,
) => {
  const running = new Map<string, Promise<Outcome>>();

  return (...args: Args): AppThunk<Promise<Outcome>> =>
    (dispatch, getState, services) => {
      const key = JSON.stringify(args);
      const known = running.get(key);
      if (known) {
        return known;
      }
      const outcome = create(...args)(dispatch, getState, services).finally(() => running.delete(key));
      running.set(key, outcome);
      return outcome;
    };
};
