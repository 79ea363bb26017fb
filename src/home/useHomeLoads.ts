import { useEffect, useRef } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppDispatch } from '@/core/store/hooks';
import { loadHome, refreshHome } from './loadHome';

/**
 * Loads the home screen after a sign-in, also after one into the demo while the screen stays; and again when the
 * network is back or another day has begun.
 */
export const useHomeLoads = () => {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const openedAt = Date.now();
    const load = () => {
      dispatch(loadHome(openedAt));
    };
    const signIns = AppEventBus.listen(USER_AUTHENTICATED, load, true);
    const returns = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () => dispatch(refreshHome()));
    return () => {
      AppEventBus.removeListener(USER_AUTHENTICATED, signIns);
      AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, returns);
    };
  }, [dispatch]);

  const today = useToday();
  const loadedDay = useRef(today);
  useEffect(() => {
    if (loadedDay.current !== today) {
      loadedDay.current = today;
      dispatch(refreshHome());
    }
  }, [dispatch, today]);
};
