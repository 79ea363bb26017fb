import '@/app/restOfApp';
import { useIsFocused } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import type { FastifyInstance } from 'fastify';
import { DeviceEventEmitter, Text } from 'react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { sceneScreens } from '@/app/sceneScreens';
import { setLanguage } from '@/auth/session/language';
import { trackSlowRequest } from '@/core/api/slowRequests';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { router, sceneLayers } from '@/core/router/router';
import { sleep } from '@/core/time/waiting';
import { startTestServer } from '../../../local-server/startTestServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { AppShell } from './AppShell';

let server: FastifyInstance;

beforeEach(async () => {
  useTestClock();
  ({ server } = await startTestServer());
});

afterEach(async () => {
  jest.useRealTimers();
  await server.close();
});

const openTabs = async () => {
  const store = createAppStore();
  render(
    <Provider store={store}>
      <AppShell />
    </Provider>,
  );
  await act(() => passTime(100));
  // Closes the splash that opened at the start.
  act(() => router.reset('authorization'));
  act(() => router.reset('nav_tabs'));
  return store;
};

it('shows the open screens in another language as soon as it is chosen', async () => {
  const store = await openTabs();
  act(() => ConnectivityManager.getInstance().setNoInternet());
  screen.getByText('Offline Mode');
  act(() => store.dispatch(setLanguage('fr', true)));
  expect(screen.getAllByText('Accueil')).not.toHaveLength(0);
  screen.getByText('Mode hors ligne');
  expect(screen.queryByText('Offline Mode')).toBeNull();
  act(() => ConnectivityManager.getInstance().setHasInternet());
  expect(screen.queryByText('Mode hors ligne')).toBeNull();
});

it('loads the settings that all users share when it starts', async () => {
  const store = await openTabs();
  await act(() => passTime(500));
  const address = expect.stringMatching(/^http/);
  expect(store.getState().util).toMatchObject({
    storeLink: address,
    systemSettings: { inviteHostAddress: address },
  });
});

it('shows a spinner for as long as the server is slow', async () => {
  await openTabs();
  trackSlowRequest(sleep(3000));
  await act(() => passTime(2000));
  screen.getByTestId('networkLoading');
  await act(() => passTime(1500));
  expect(screen.queryByTestId('networkLoading')).toBeNull();
});

it('closes only the topmost layer with the back button, and never the splash', async () => {
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  // Screens may use the navigators' hooks in a layer too.
  sceneScreens.kinetagOptionScreen = () => () => <Text>{useIsFocused() ? 'In front' : 'Behind'}</Text>;
  await openTabs();
  act(() => router.open('leaderboardsFilterScreen'));
  act(() => router.open('kinetagOptionScreen'));
  screen.getByText('In front');
  expect(sceneLayers.get()).toHaveLength(1);
  pressBack();
  expect(sceneLayers.get()).toHaveLength(0);
  expect(router.currentScene()).toBe('leaderboardsFilterScreen');
  act(() => router.open('loadingLightbox'));
  pressBack();
  expect(sceneLayers.get()).toHaveLength(1);
});
