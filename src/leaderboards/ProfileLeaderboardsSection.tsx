import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornButton, HalvornOneCard, HalvornText, scaleModerate, TabSelector } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { LoadingCard } from '@/common/cards/LoadingCard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { LeaderboardRecord } from './LeaderboardRecord';
import { beginLeaderboardsPoll } from './leaderboardsPoll';
import {
  hasRows,
  LEADERBOARDS_UPDATE_SELECTED,
  selectMonthly,
  selectShowsLeaderboards,
  selectYearly,
} from './leaderboardsSlice';
import { forceRefreshLeaderboards } from './loadLeaderboards';
import { GetOnBoardCard } from './views/GetOnBoardCard';
import { LeaderboardMetaView } from './views/LeaderboardMetaView';
import { LeaderboardRow } from './views/LeaderboardRow';
import { LeaderboardUploadMore } from './views/LeaderboardUploadMore';
import { metricTabs } from './views/metricTabs';
import { needsMoreSessions, rowsAroundPlayer } from './views/ranks';

interface ProfileLeaderboardsSectionProps {
  cardTitle?: string;
  showHeader?: boolean;
  testID?: string;
}

const track = (label: string) => Analytics.trackEvent('LeaderboardsScreen', label);

const goToTracker = (label: string) => () => {
  track(label);
  router.open('tracker');
};

/** The player's place in this month's leaderboard. Draws nothing for users who can't see leaderboards. */
export const ProfileLeaderboardsSection = ({
  cardTitle = translate('leaderboardsScreen.Leaderboard'),
  showHeader = false,
  testID,
}: ProfileLeaderboardsSectionProps) => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(selectShowsLeaderboards);
  const monthly = useAppSelector(selectMonthly);
  const yearly = useAppSelector(selectYearly);
  const hasLoadEnded = useAppSelector(({ leaderboards }) => leaderboards.loaded);
  const hasArrived = useAppSelector(({ leaderboards }) => leaderboards.ownIds !== null);
  const [metric, setMetric] = useState<MetricKey>('distance');

  useOnMount(() => {
    dispatch(beginLeaderboardsPoll());
  });

  if (!isShown) {
    return null;
  }
  if (!hasLoadEnded) {
    return <LoadingCard title={cardTitle} />;
  }

  const open = (label: string, { leaderboardID }: LeaderboardRecord) => {
    track(label);
    dispatch(LEADERBOARDS_UPDATE_SELECTED(leaderboardID));
    router.open('leaderboards', { selectedTabKey: metric });
  };
  const selectMetric = (key: MetricKey) => {
    track(`Leaderboard Tab Selected: ${key}`);
    setMetric(key);
  };

  const ranking = (leaderboard: LeaderboardRecord) =>
    needsMoreSessions(leaderboard.rankings, metric) ? (
      <LeaderboardUploadMore onPress={goToTracker('Leaderboard Upload More Button Press')} />
    ) : (
      <>
        {rowsAroundPlayer(leaderboard.rankings?.[metric] ?? [], { size: 3, before: 1 }).map((rank) => (
          <LeaderboardRow key={rank.playerID} rank={rank} />
        ))}
        <HalvornButton
          primary
          noFlex
          buttonStyle={styles.button}
          onPress={() => open('Leaderboard Bottom Button Press', leaderboard)}
        >
          {translate('leaderboardsScreen.View Leaderboard').toUpperCase()}
        </HalvornButton>
      </>
    );

  const card = () => {
    if (!hasArrived) {
      return (
        <HalvornOneCard title={cardTitle} cardContainerStyle={styles.card}>
          <LoadFailedView onRetry={() => dispatch(forceRefreshLeaderboards())} />
        </HalvornOneCard>
      );
    }
    if (!monthly || !hasRows(monthly)) {
      return (
        <GetOnBoardCard
          title={cardTitle}
          style={styles.card}
          onSync={goToTracker('Leaderboard Sync A Session Button Press')}
          onYearly={yearly && (() => open('Leaderboard Yearly Button Press', yearly))}
        />
      );
    }
    return (
      <HalvornOneCard title={cardTitle} cardContainerStyle={styles.card} cardBodyStyle={styles.body}>
        <LeaderboardMetaView leaderboard={monthly} style={styles.meta} />
        <TabSelector
          tabDataArray={metricTabs()}
          selectedKey={metric}
          onTabSelected={selectMetric}
          accessibilityLabel={cardTitle}
        />
        {ranking(monthly)}
      </HalvornOneCard>
    );
  };

  return (
    <View testID={testID}>
      {showHeader && (
        <HalvornText style={styles.heading} isHeading>
          {translate('leaderboardsScreen.Leaderboards')}
        </HalvornText>
      )}
      {card()}
    </View>
  );
};

const styles = StyleSheet.create({
  heading: {
    ...uiKitTypography.HEADING_3,
    textAlign: 'center',
    marginTop: scaleModerate(16),
    marginBottom: scaleModerate(25),
  },
  card: { marginHorizontal: scaleModerate(16), marginBottom: scaleModerate(16) },
  body: { padding: 0 },
  meta: {
    marginTop: scaleModerate(4),
    marginHorizontal: scaleModerate(20),
    marginBottom: scaleModerate(20),
  },
  button: { margin: scaleModerate(20) },
});
