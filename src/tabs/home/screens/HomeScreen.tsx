import { useFocusEffect } from '@react-navigation/native';
import { Fragment } from 'react';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import Analytics from '@/core/analytics/Analytics';
import { AppEventBus, HOME_EXIT } from '@/core/events/AppEventBus';
import { useAppSelector } from '@/core/store/hooks';
import { HomeAttention } from '@/tabs/home/HomeAttention';
import { selectHomeLayout } from '@/tabs/home/homeLayout';
import { NewUserHome } from '@/tabs/home/layouts/NewUserHome';
import { PlayerHome } from '@/tabs/home/layouts/PlayerHome';
import { useTrackNewNotifications } from '@/tabs/home/notifications/useTrackNewNotifications';
import { useHomeLoads } from '@/tabs/home/useHomeLoads';

const trackVisit = () => {
  Analytics.trackScreenView('HomeScreen');
  return () => AppEventBus.emit(HOME_EXIT);
};

/** The first tab: latest session, next steps, coaching messages and news. */
export const HomeScreen = () => {
  const userId = useAppSelector(({ userData }) => userData.userId);
  const layout = useAppSelector(selectHomeLayout);
  useHomeLoads();
  useTrackNewNotifications();
  useFocusEffect(trackVisit);
  return (
    <SafeAreaScreen testID="homeScreen">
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
