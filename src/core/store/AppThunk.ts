import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import type { Api } from '@/core/api/Api';
import type { OrbaniApi } from '@/platform/pod/orbaniApi';

export interface AppAction extends UnknownAction {
  payload?: unknown;
}

export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  <Action extends AppAction>(action: Action): Action;
}

/** Ends the session or begins the next one. The thunk that calls this continues in the new one. */
export type ChangeSession = (token: string | null) => void;

interface ThunkServices {
  api: Api;
  /** The newer pod's device interface. */
  orbaniApi: OrbaniApi;
  changeSession: ChangeSession;
}

export type AppThunk<Result = void> = (
  dispatch: AppDispatch,
  getState: () => RootState,
  services: ThunkServices,
) => Result;

const thunksWithoutSession = new WeakSet<AppThunk<unknown>>();

/** Lets a load without user data, such as the list of countries, continue after a sign-in or sign-out. */
export const withoutSession = <Result>(thunk: AppThunk<Result>) => {
  thunksWithoutSession.add(thunk);
  return thunk;
};

export const runsWithoutSession = (thunk: AppThunk<unknown>) => thunksWithoutSession.has(thunk);
