import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useToday } from '@/calendar/day/useToday';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch } from '@/core/store/hooks';
import { fillHome, loadHome, refreshHome } from './loadHome';

/**
 * Loads the home screen after a sign-in, also after one into the demo while the screen stays; and again when the
 * network is back, when another day has begun, or when the user returns to a screen that lacks something.
 */
export const useHomeLoads = () => {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const openedAt = Date.now();
    const record = AppEventBus.listen(USER_AUTHENTICATED, () => dispatch(loadHome(openedAt)), true);
    return () => AppEventBus.removeListener(USER_AUTHENTICATED, record);
  }, [dispatch]);

  useAppEvent(INTERNET_AVAILABLE_BROADCAST, () => dispatch(refreshHome()));
  useFocusEffect(() => {
    dispatch(fillHome());
  });

  const today = useToday();
  const loadedDay = useRef(today);
  useEffect(() => {
    if (loadedDay.current !== today) {
      loadedDay.current = today;
      dispatch(refreshHome());
    }
  }, [dispatch, today]);
};
