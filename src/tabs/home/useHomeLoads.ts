import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import { INTERNET_AVAILABLE_BROADCAST, isOffline } from '@/core/connectivity/ConnectivityManager';
import { useNetworkChange } from '@/core/connectivity/useNetworkChange';
import {
  APP_INTO_FOREGROUND,
  AppEventBus,
  SERVER_CHANGED,
  USER_AUTHENTICATED,
} from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { logError } from '@/core/log';
import { useAppDispatch } from '@/core/store/hooks';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { sleep } from '@/core/time/waiting';
import { sendWorkouts } from '@/training/plans/workout/completeWorkout';
import {
  loadHome,
  MIN_SPLASH_MS,
  refreshChangedParts,
  reloadMissingParts,
  reloadSquadFigures,
} from './loadHome';
import { refreshAfterReturn, refreshOnNewDay } from './refreshAfterReturn';

/** Spreads the requests of all open apps, which would otherwise reach the server in the same second. */
const MIDNIGHT_SPREAD_MS = 10 * MILLIS_IN_MINUTE;

/**
 * Loads the home screen after each sign-in, also into the demo. Loads missing or old parts again when the
 * network changes, the app or the screen is opened, or a new day begins.
 */
export const useHomeLoads = () => {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const minSplash = sleep(MIN_SPLASH_MS);
    // `true` replays the last event: the user may have signed in before this screen opened.
    const listener = AppEventBus.listen(USER_AUTHENTICATED, () => dispatch(loadHome(minSplash)), true);
    return () => AppEventBus.removeListener(USER_AUTHENTICATED, listener);
  }, [dispatch]);

  useNetworkChange(() => dispatch(reloadMissingParts()));
  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => dispatch(sendWorkouts()));
  useAppEvent(SERVER_CHANGED, (change) => dispatch(refreshChangedParts(change)));
  useReloadAfter(['sessions'], { tryAgain: () => dispatch(reloadSquadFigures()) });
  useAppEvent(APP_INTO_FOREGROUND, () => {
    dispatch(refreshAfterReturn()).catch(logError);
  });
  useFocusEffect(() => {
    if (!isOffline()) {
      dispatch(reloadMissingParts());
    }
  });

  const today = useToday();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect runs on each new day.
  useEffect(() => {
    const timer = setTimeout(() => dispatch(refreshOnNewDay()), Math.random() * MIDNIGHT_SPREAD_MS);
    return () => clearTimeout(timer);
  }, [dispatch, today]);
};
