import { useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { scaleModerate, TabSelector } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { LeaderboardRecord } from '@/leaderboards/LeaderboardRecord';
import {
  CLEAR_LEADERBOARD_FILTERS,
  selectIsFilterApplied,
  selectShownId,
  selectShownLeaderboard,
  selectShowsLeaderboards,
} from '@/leaderboards/leaderboardsSlice';
import { loadLeaderboard } from '@/leaderboards/loadLeaderboards';
import { LeaderboardMetaView } from '@/leaderboards/views/LeaderboardMetaView';
import { LeaderboardRow, ROW_HEIGHT } from '@/leaderboards/views/LeaderboardRow';
import { LeaderboardUploadMore } from '@/leaderboards/views/LeaderboardUploadMore';
import { metricTabs } from '@/leaderboards/views/metricTabs';
import { Podium } from '@/leaderboards/views/Podium';
import { needsMoreSessions, podiumOf, rowsAroundPlayer } from '@/leaderboards/views/ranks';

interface LeaderboardScreenProps {
  selectedTabKey?: MetricKey;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    leaderboards: LeaderboardScreenProps | undefined;
  }
}

const syncSession = () => {
  Analytics.trackEvent('LeaderboardsScreen', 'Leaderboard Upload More Button Press');
  router.pop();
  router.open('tracker');
};

interface RankingProps {
  leaderboard: LeaderboardRecord;
  metric: MetricKey;
}

/** The places of a leaderboard. The list opens at the player's own place. */
const Ranking = ({ leaderboard, metric }: RankingProps) => {
  const topRanks = useAppSelector(({ leaderboards }) => leaderboards.topRanks[leaderboard.leaderboardID]);
  const ranks = leaderboard.rankings?.[metric] ?? [];
  const topThree = podiumOf(topRanks?.[metric], ranks);
  const rows = rowsAroundPlayer(ranks, { size: 20, before: 10 });
  const player = rows.findIndex(({ isCurrentPlayer }) => isCurrentPlayer);
  const list = useRef<FlatList>(null);
  const isTouched = useRef(false);

  // Runs at every layout, because the podium may arrive later and then makes the list shorter.
  const showPlayer = () => {
    if (player > 0 && !isTouched.current) {
      list.current?.scrollToIndex({ index: player, viewPosition: 0.5, animated: false });
    }
  };

  return (
    <>
      {/* An empty podium above a list of names would look like an error. */}
      {(topThree.length > 0 || ranks.length === 0) && <Podium topThree={topThree} />}
      <FlatList
        renderScrollComponent={renderPageScroll}
        ref={list}
        data={rows}
        keyExtractor={({ playerID }) => String(playerID)}
        renderItem={({ item }) => <LeaderboardRow rank={item} />}
        getItemLayout={(_rows, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        onLayout={showPlayer}
        onTouchStart={() => {
          isTouched.current = true;
        }}
        style={[styles.list, topThree.length === 0 && ranks.length > 0 && styles.alone]}
      />
    </>
  );
};

/** The leaderboard that was chosen last. */
export const LeaderboardScreen = ({ selectedTabKey = 'distance' }: LeaderboardScreenProps) => {
  const dispatch = useAppDispatch();
  const shownId = useAppSelector(selectShownId);
  const leaderboard = useAppSelector(selectShownLeaderboard);
  const isFilterApplied = useAppSelector(selectIsFilterApplied);
  const showsLeaderboards = useAppSelector(selectShowsLeaderboards);
  const [metric, setMetric] = useState(selectedTabKey);
  const load = useLoad(loadLeaderboard, shownId);

  useOnMount(() => trackComponentMountEffect('Leaderboards Screen'));
  // Makes the next visit load the filters again, as there may be new leaderboards.
  useOnMount(() => () => {
    dispatch(CLEAR_LEADERBOARD_FILTERS());
  });

  const selectMetric = (key: MetricKey) => {
    MixpanelInstance.track(`Leaderboards Screen: View Tab - ${key}`);
    setMetric(key);
  };

  return (
    <SafeAreaScreen testID="leaderboardsScreen">
      <ScreenHeader
        headerText={translate('leaderboardsScreen.Leaderboard')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        rightIcon="icon24PxFilter"
        rightIconFunc={() => router.open('leaderboardsFilterScreen')}
        rightAccessibilityLabel="leaderboardsFilter"
        showFilterBadge={isFilterApplied}
      />
      <TabSelector tabDataArray={metricTabs()} selectedKey={metric} onTabSelected={selectMetric} />
      <Loaded load={load} hasContent={leaderboard !== undefined || !showsLeaderboards}>
        {() =>
          leaderboard ? (
            <>
              <LeaderboardMetaView leaderboard={leaderboard} style={styles.meta} />
              {needsMoreSessions(leaderboard.rankings, metric) ? (
                <LeaderboardUploadMore onPress={syncSession} />
              ) : (
                <Ranking
                  key={`${leaderboard.leaderboardID} ${metric}`}
                  leaderboard={leaderboard}
                  metric={metric}
                />
              )}
            </>
          ) : showsLeaderboards ? (
            // The player is in no leaderboard yet.
            <LeaderboardUploadMore onPress={syncSession} />
          ) : (
            <EmptyText>{translate('common.No data is available')}</EmptyText>
          )
        }
      </Loaded>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  meta: { marginTop: scaleModerate(16), marginHorizontal: scaleModerate(16) },
  list: { flex: 1 },
  alone: { marginTop: scaleModerate(16) },
});
