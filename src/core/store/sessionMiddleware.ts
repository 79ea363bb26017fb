import type { Middleware } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { createApi } from '@/core/api/Api';
import { changeCurrentSession, currentSession, hasEnded, type Session } from '@/core/session/session';
import type { OrbaniApi } from '@/platform/pod/orbaniApi';
import { type AppAction, type AppDispatch, type AppThunk, runsWithoutSession } from './AppThunk';

/** One running thunk. */
interface Task {
  /** Null for work that belongs to no user. */
  session: Session | null;
  readonly caller: Task | null;
}

/** A thunk belongs to the session of the thunk that dispatched it, which may not be the current one any more. */
const sessionFor = (thunk: AppThunk<unknown>, caller: Task | null) => {
  if (runsWithoutSession(thunk)) {
    return null;
  }
  return caller ? caller.session : currentSession();
};

const hasSessionEnded = ({ session }: Task) => session !== null && hasEnded(session);

const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof value === 'object' && value !== null && 'then' in value && 'catch' in value;

/**
 * Keeps every thunk in the session in which it began. After that session's end its actions are dropped,
 * thunks that it dispatches do not start, and its own rejection becomes false: one player's late answer can
 * neither be shown to the next nor be stored for them.
 */
export const sessionMiddleware =
  (orbaniApi: OrbaniApi): Middleware<object, RootState> =>
  ({ dispatch: dispatchToStore, getState }) => {
    const run = (thunk: AppThunk<unknown>, caller: Task | null): unknown => {
      const task: Task = { session: sessionFor(thunk, caller), caller };

      const dispatch = (action: AppAction | AppThunk<unknown>) => {
        if (hasSessionEnded(task)) {
          return typeof action === 'function' ? Promise.resolve(false) : action;
        }
        return typeof action === 'function' ? run(action, task) : dispatchToStore(action);
      };

      const changeSession = (token: string | null) => {
        if (hasSessionEnded(task)) {
          return;
        }
        changeCurrentSession(token);
        // This thunk and those that wait for it continue in the new session.
        for (let current: Task | null = task; current; current = current.caller) {
          current.session = currentSession();
        }
      };

      const result = thunk(dispatch as AppDispatch, getState, {
        api: createApi(() => task.session),
        orbaniApi,
        changeSession,
      });
      return isPromise(result)
        ? result.catch((error: unknown) => {
            if (hasSessionEnded(task)) {
              return false;
            }
            throw error;
          })
        : result;
    };

    return (next) => (action) =>
      typeof action === 'function' ? run(action as AppThunk<unknown>, null) : next(action);
  };
