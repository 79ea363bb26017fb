import { act, renderHook } from '@testing-library/react-native';
import * as phone from 'expo-localization';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { change } from '@/common/forms/formActions';
import { useForm } from '@/common/forms/useForm';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { SYNC_START } from '@/pod/podActions';
import { LIVE_DATA_SESSION_END, LIVE_DATA_SESSION_START } from '@/teams/live/k5LiveSlice';
import { useRestartInNewTimeZone } from './useRestartInNewTimeZone';

afterEach(() => jest.restoreAllMocks());

const changeTimeZone = () => {
  const [calendar] = phone.getCalendars();
  jest.spyOn(phone, 'getCalendars').mockReturnValue([{ ...calendar, timeZone: 'Asia/Tokyo' }] as never);
};

test('the app restarts in another time zone, but never during a sync, below a pop-up or over unsaved input', () => {
  const restart = jest.fn(async () => {});
  Object.assign(globalThis.expo, { reloadAppAsync: restart });
  const store = createAppStore();
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const app = renderHook(({ isCovered }: { isCovered: boolean }) => useRestartInNewTimeZone(isCovered), {
    wrapper,
    initialProps: { isCovered: false },
  });
  const restartsOnReturn = () => {
    restart.mockClear();
    act(() => AppEventBus.emit(APP_INTO_FOREGROUND));
    return restart.mock.calls.length > 0;
  };
  expect(restartsOnReturn()).toBe(false);
  changeTimeZone();
  expect(restartsOnReturn()).toBe(true);

  app.rerender({ isCovered: true });
  expect(restartsOnReturn()).toBe(false);
  app.rerender({ isCovered: false });

  const form = renderHook(() => useForm('userFeedbackForm'), { wrapper });
  expect(restartsOnReturn()).toBe(true);
  act(() => store.dispatch(change('userFeedbackForm', 'text', 'My pod')));
  expect(restartsOnReturn()).toBe(false);
  form.unmount();
  expect(restartsOnReturn()).toBe(true);

  const unsavedScreen = renderHook(() => useUnsavedChanges(() => true), { wrapper });
  expect(restartsOnReturn()).toBe(false);
  unsavedScreen.unmount();

  act(() => store.dispatch(LIVE_DATA_SESSION_START()));
  expect(restartsOnReturn()).toBe(false);
  act(() => store.dispatch(LIVE_DATA_SESSION_END()));
  expect(restartsOnReturn()).toBe(true);

  act(() => store.dispatch(SYNC_START([])));
  expect(restartsOnReturn()).toBe(false);
});
