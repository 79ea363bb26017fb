import '@/app/restOfApp';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { router, sceneSteps } from '@/core/router/router';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';

beforeAll(loadRestOfApp);
beforeEach(useTestClock);
afterEach(() => jest.useRealTimers());

test('a success screen that continues by itself waits while the user is on another screen', async () => {
  render(
    <Provider store={createAppStore()}>
      <AppRouter />
    </Provider>,
  );
  await act(async () => router.reset('nav_tabs'));
  await act(async () => router.open('createTeamSuccessScreen'));
  await act(async () => router.open('settings'));
  await act(() => passTime(4000));
  expect(router.currentScene()).toBe('settingsScreen');
  await act(async () => {
    sceneSteps.pop();
  });
  await act(() => passTime(500));
  expect(router.currentScene()).toBe('profileScreen');
});
