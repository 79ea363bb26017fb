import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { SportIds } from '@/core/reference/sports';
import { changeCurrentSession } from '@/core/session/session';
import type { AppThunk } from '@/core/store/AppThunk';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { shownDialog } from '@/platform/memory/systemDialog';
import { updateSport } from '@/profile/saveProfile';
import { loadUnits } from '@/profile/units/metricUnits';
import { removeSession } from '@/sessions/removeSession';
import { UnitsCard } from '@/settings/cards/UnitsCard';
import { DeleteAccountScreen } from '@/settings/screens/DeleteAccountScreen';
import { markTrainingPlanWorkoutComplete } from '@/training/plans/workout/completeWorkout';
import { demoUser, kioskUser } from '../../local-server/data/accounts';
import { startObservedServer } from '../../local-server/startObservedServer';
import { createAppStore } from './createAppStore';

test.each([
  ['the demo', demoUser, /demo mode/],
  ["a shop's phone", kioskUser, /kiosk mode/],
])('a visitor of %s changes nothing for the next one, and a toast says why', async (_, account, reason) => {
  const server = await startObservedServer();
  const { userId, playerId, isDemo } = account;
  changeCurrentSession(server.state.newToken(account));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId, isDemo }));
  setUserKiosk(!isDemo);
  await store.dispatch(loadUnits());
  const toasts: string[] = [];
  const record = AppEventBus.listen(TOAST, ({ toastText }) => toasts.push(toastText));

  const doing = (thunk: AppThunk<Promise<unknown>>) => () => store.dispatch(thunk);
  const pressing = (element: ReactElement, touch: () => void) => async () => {
    render(<Provider store={store}>{element}</Provider>);
    touch();
    screen.unmount();
  };
  const changes = [
    doing(saveOrShowError(updateSport(playerId, { sportID: SportIds.rugby }))),
    doing(removeSession(1, 0)),
    pressing(<UnitsCard />, () =>
      fireEvent(screen.getByTestId('distanceMetricPicker'), 'valueChange', 'mi', 1),
    ),
    pressing(<DeleteAccountScreen />, () => fireEvent.press(screen.getByTestId('deleteAccountButton'))),
  ];
  for (const change of changes) {
    await change();
    expect(toasts.splice(0)).toEqual([expect.stringMatching(reason)]);
    expect(shownDialog()).toBeUndefined();
  }
  await store.dispatch(markTrainingPlanWorkoutComplete('1'));
  expect(toasts).toEqual([]);
  expect(server.received.filter(({ method }) => method !== 'GET')).toEqual([]);

  AppEventBus.removeListener(TOAST, record);
  setUserKiosk(false);
  changeCurrentSession(null);
  await server.close();
});
