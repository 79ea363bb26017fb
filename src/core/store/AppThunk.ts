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

/** Ends the session or begins the next one, into which the thunk that calls this goes on. */
export type ChangeSession = (token: string | null) => void;

export interface ThunkServices {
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

const thunksOfNobody = new WeakSet<AppThunk<unknown>>();

/** For loads that hold no user's data, such as countries: they outlive sign-in and sign-out. */
export const ofNobody = <Result>(thunk: AppThunk<Result>) => {
  thunksOfNobody.add(thunk);
  return thunk;
};

export const isOfNobody = (thunk: AppThunk<unknown>) => thunksOfNobody.has(thunk);
