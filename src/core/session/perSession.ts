import { currentSession, type Session } from './session';

/** Keeps a value for one user's session only. The next session starts with a new value. */
export const perSession = <Value>(create: () => Value) => {
  let owner: Session | undefined;
  let value: Value;
  return () => {
    if (owner !== currentSession()) {
      owner = currentSession();
      value = create();
    }
    return value;
  };
};
