import type { Store } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import type { AppAction, AppDispatch } from './AppThunk';

export type AppStore = Store<RootState, AppAction> & { dispatch: AppDispatch };

let store: AppStore | undefined;

/** Called once, by the module that builds the store. */
export const provideAppStore = (built: AppStore) => {
  store = built;
};

const requireStore = () => {
  if (!store) {
    throw new Error('The store is built when the app starts, before anything asks for it');
  }
  return store;
};

/** The store, for code outside of components and thunks. */
export const appStore = {
  getState: () => requireStore().getState(),
  subscribe: (listener: () => void) => requireStore().subscribe(listener),
  dispatch: ((action: AppAction) => requireStore().dispatch(action)) as AppDispatch,
};
