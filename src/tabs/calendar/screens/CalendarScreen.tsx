import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';
import { CoveredView } from 'ui-components/layers/CoveredView';
import { LayerContext, useOpenLayers } from 'ui-components/layers/useOpenLayers';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import type { CalendarProps } from '@/calendar/calendarScene';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useWasShown } from '@/common/screens/useWasShown';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import Analytics from '@/core/analytics/Analytics';
import { HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppSelector } from '@/core/store/hooks';
import { AddActivityButton } from '@/tabs/calendar/addActivity/AddActivityButton';
import { Calendar } from './Calendar';

const trackVisit = () => Analytics.trackScreenView('CalendarScreen');

/** The calendar is drawn this much later, so that the home screen's cards appear first. */
const PAUSE_MS = 300;

/** Players open the calendar most often, so it is drawn in advance, while they see the home screen. */
const useMayDrawInAdvance = () => {
  const [isHomeLoaded, setIsHomeLoaded] = useState(false);
  const [mayDraw, setMayDraw] = useState(false);
  useAppEvent(HOME_SCREEN_MOUNT_EVENT, () => setIsHomeLoaded(true));
  useEffect(() => {
    if (isHomeLoaded) {
      const timer = setTimeout(() => startTransition(() => setMayDraw(true)), PAUSE_MS);
      return () => clearTimeout(timer);
    }
  }, [isHomeLoaded]);
  return mayDraw;
};

/** The sessions tab. */
export const CalendarScreen = (props: CalendarProps) => {
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isFocused = useIsFocused();
  const wasShown = useWasShown();
  const mayDrawInAdvance = useMayDrawInAdvance();
  const { isCovered, registerLayer } = useOpenLayers();
  useFocusEffect(trackVisit);

  return (
    <SafeAreaScreen testID="calendarScreen">
      <CoveredView isCovered={isCovered}>
        <VisibilityContext value={isFocused}>
          {(wasShown || mayDrawInAdvance) && playerId !== null && (
            <Calendar key={playerId} playerId={playerId} {...props} />
          )}
        </VisibilityContext>
      </CoveredView>
      <LayerContext value={registerLayer}>{!isDemo && <AddActivityButton />}</LayerContext>
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};
