import { useFocusEffect } from '@react-navigation/native';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { AddActivityButton } from '@/calendar/addActivity/AddActivityButton';
import { CALENDAR_EXIT } from '@/calendar/calendarEvents';
import type { CalendarProps } from '@/calendar/calendarScene';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useWasSeen } from '@/common/screens/useWasSeen';
import Analytics from '@/core/analytics/Analytics';
import { AppEventBus } from '@/core/events/AppEventBus';
import { useAppSelector } from '@/core/store/hooks';
import { Calendar } from './Calendar';

const reportVisit = () => {
  Analytics.trackScreenView('CalendarScreen');
  return () => AppEventBus.emit(CALENDAR_EXIT);
};

/** The sessions tab. */
export const CalendarScreen = (props: CalendarProps) => {
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const wasSeen = useWasSeen();
  useFocusEffect(reportVisit);

  return (
    <SafeAreaScreen accessibilityLabel="calendarScreen">
      {wasSeen && playerId !== null && <Calendar key={playerId} playerId={playerId} {...props} />}
      {!isDemo && <AddActivityButton />}
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};
