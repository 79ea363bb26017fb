import '@/app/restOfApp';
import { Picker } from '@react-native-picker/picker';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { clearAuthToken } from '@/core/api/authToken';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';

/** Lets the test's clock run, so that the screens and the server can finish their work. */
export const advanceTime = (ms = 500) => act(() => passTime(ms));

export const open = (...scene: Parameters<typeof router.open>) => {
  act(() => router.open(...scene));
  return advanceTime();
};

export const type = (testID: string, text: string | null) =>
  fireEvent.changeText(screen.getByTestId(testID), text);

export const press = (text: string) => {
  fireEvent.press(screen.getByText(text));
  return advanceTime(1000);
};

export const chooseCountry = (code: string) =>
  fireEvent(screen.UNSAFE_getByType(Picker), 'valueChange', code, 0);

/** Starts the whole app on its intro, with nobody signed in and with a new server for each test. */
export const startSignInTest = async () => {
  useTestClock();
  const server = await startObservedServer();
  const store = createAppStore();
  const app = createElement(AppRouter);
  render(app, { wrapper: ({ children }) => createElement(Provider, { store, children }) });
  act(() => router.reset('authorization'));
  await advanceTime();
  return {
    server,
    store,
    end: async () => {
      jest.useRealTimers();
      await clearAuthToken(changeCurrentSession);
      await clearKeyValueStore();
      await server.close();
    },
  };
};
