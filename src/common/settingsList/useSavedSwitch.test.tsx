import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { userDataReducer } from '@/core/user/userDataSlice';
import { dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import { useSavedSwitch } from './useSavedSwitch';

const store = configureStore({
  reducer: { userData: userDataReducer },
  middleware: (defaults) =>
    defaults({ thunk: { extraArgument: { api: { signal: new AbortController().signal } } } }),
});
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

/** A switch that is on. Each change waits until the test answers it. */
const show = () => {
  const sent: boolean[] = [];
  const answers: ((isSaved: boolean) => void)[] = [];
  const save = (value: boolean) => () => {
    sent.push(value);
    return new Promise<boolean>((resolve) => answers.push(resolve));
  };
  const { result } = renderHook(() => useSavedSwitch(true, save), { wrapper });
  return {
    sent,
    isOn: () => result.current[0],
    tap: (value: boolean) => act(async () => void result.current[1](value)),
    answer: (isSaved: boolean) => act(async () => answers.shift()?.(isSaved)),
  };
};

test('a choice made while another is being saved shows at once, and is sent afterwards', async () => {
  const { sent, isOn, tap, answer } = show();
  await tap(false);
  await tap(true);
  await tap(false);
  await tap(true);
  expect(isOn()).toBe(true);
  expect(sent).toEqual([false]);
  await answer(true);
  expect(sent).toEqual([false, true]);
  await answer(true);
  expect(sent).toEqual([false, true]);
});

test('if a change is refused, the switch shows the saved value again and an alert says so', async () => {
  const { isOn, tap, answer } = show();
  await tap(false);
  expect(isOn()).toBe(false);
  await answer(false);
  expect(isOn()).toBe(true);
  expect(shownDialog()).toBeTruthy();
  act(dismissDialog);
});
