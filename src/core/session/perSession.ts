import { currentSession, type Session } from './session';

/** Remembers something for one user's session only: in the next one it begins anew. */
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
