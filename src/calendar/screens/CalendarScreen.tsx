import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { AddActivityButton } from '@/calendar/addActivity/AddActivityButton';
import { CALENDAR_EXIT } from '@/calendar/calendarEvents';
import type { CalendarProps } from '@/calendar/calendarScene';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import Analytics from '@/core/analytics/Analytics';
import { AppEventBus } from '@/core/events/AppEventBus';
import { useAppSelector } from '@/core/store/hooks';
import { Calendar } from './Calendar';

const reportVisit = () => {
  Analytics.trackScreenView('CalendarScreen');
  return () => AppEventBus.emit(CALENDAR_EXIT);
};

/** The sessions tab. It is there from the start, but draws and loads nothing before it is first seen. */
export const CalendarScreen = (props: CalendarProps) => {
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused);
  if (isFocused && !wasSeen) {
    setWasSeen(true);
  }
  useFocusEffect(reportVisit);

  return (
    <SafeAreaScreen accessibilityLabel="calendarScreen">
      {wasSeen && playerId !== null && <Calendar key={playerId} playerId={playerId} {...props} />}
      {!isDemo && <AddActivityButton />}
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};
