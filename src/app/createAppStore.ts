import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, provideAppStore } from '@/core/store/appStore';
import { sessionMiddleware } from '@/core/store/sessionMiddleware';
import { orbaniApi } from '@/platform/pod/orbaniApi';
import { persistUser } from './persistUser';
import { rootReducer } from './rootReducer';

/** Builds the app's only store. Code outside of components and thunks reaches it through `appStore`. */
export const createAppStore = (): AppStore => {
  const store: AppStore = configureStore({
    reducer: rootReducer,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).prepend(
        sessionMiddleware(orbaniApi),
      ),
    // The state holds tokens, so only development builds show it in developer tools.
    devTools: __DEV__,
  });
  persistUser(store);
  provideAppStore(store);
  return store;
};
