import { useFocusEffect } from '@react-navigation/native';
import { Fragment } from 'react';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import Analytics from '@/core/analytics/Analytics';
import { AppEventBus } from '@/core/events/AppEventBus';
import { useAppSelector } from '@/core/store/hooks';
import { HomeAttention } from '@/home/attention/HomeAttention';
import { HOME_EXIT } from '@/home/homeEvents';
import { selectHomeLayout } from '@/home/homeLayout';
import { NewUserHome } from '@/home/layouts/NewUserHome';
import { PlayerHome } from '@/home/layouts/PlayerHome';
import { useHomeLoads } from '@/home/useHomeLoads';

const reportVisit = () => {
  Analytics.trackScreenView('HomeScreen');
  return () => AppEventBus.emit(HOME_EXIT);
};

/** The first tab: latest session, next steps, coaching messages and news. */
export const HomeScreen = () => {
  const userId = useAppSelector(({ userData }) => userData.userId);
  const layout = useAppSelector(selectHomeLayout);
  useHomeLoads();
  useFocusEffect(reportVisit);
  return (
    <SafeAreaScreen accessibilityLabel="homeScreen">
      {/* On the way into the demo and back, nobody is signed in for a moment. */}
      {userId !== null && (
        <Fragment key={userId}>
          {layout === 'new' ? <NewUserHome /> : <PlayerHome isInTeam={layout === 'team'} />}
        </Fragment>
      )}
      <DemoOverlayView />
      <HomeAttention />
    </SafeAreaScreen>
  );
};
