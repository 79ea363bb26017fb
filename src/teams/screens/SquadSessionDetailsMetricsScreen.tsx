import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { IconButton } from 'ui-components/buttons/IconButton';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import SwiperTabs from '@/common/paging/SwiperTabs';
import { useTabSwipe } from '@/common/paging/useTabSwipe';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { round } from '@/core/figures';
import { getSubPositions } from '@/core/reference/loadReferenceLists';
import {
  getMetricDisplayNameLocalised,
  type MetricKey,
  mainMetrics,
  metricDefinitions,
} from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnixSeconds, formatWithUnit } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { loadSquadSessionDayMetrics } from '@/teams/sessions/loadSquadSessionDayMetrics';
import { MissingPlayersPrompt } from '@/teams/sessions/MissingPlayersPrompt';
import { SquadHeading } from '@/teams/sessions/SquadHeading';
import { SquadPlayerSessionCard } from '@/teams/sessions/SquadPlayerSessionCard';
import { SquadSessionHeaderView } from '@/teams/sessions/SquadSessionHeaderView';
import { showSquadSortOptions } from '@/teams/sessions/showSquadSortOptions';
import {
  figureFor,
  hasSynced,
  type SquadDayRow,
  type SquadMetricSort,
  squadDayRows,
} from '@/teams/sessions/squadDayRows';
import { selectHasSquadDay } from '@/teams/sessions/squadSessionDetailsSlice';
import type { SquadDayProps } from '@/teams/sessions/squadSessionScenes';
import { getTeamBySquadId, squadNameOf } from '@/teams/squadsOfTeam';

const SCENE = 'squadSessionDetailsMetrics';

interface PositionHeaderProps {
  row: SquadDayRow;
  metric: MetricKey;
  unit?: string;
}

/** Shows the average of a position above its first player, or only a line if the position is unknown. */
const PositionHeader = ({ row: { position, positionHeader }, metric, unit }: PositionHeaderProps) =>
  positionHeader && (
    <View style={styles.position}>
      {position !== '' && (
        <BodyText style={styles.positionText}>
          {`${translate('squadSessionDetailsMetricsScreen.{{0}} Avg', [position])} ${formatWithUnit(
            positionHeader.average && round(positionHeader.average, metricDefinitions[metric].digits),
            unit,
          )}`}
        </BodyText>
      )}
    </View>
  );

interface PlayersProps {
  metric: MetricKey;
  isSwiping: boolean;
  day: SquadDayProps;
  ref: React.Ref<ShareableViewHandle>;
}

/** The squad's average and, below it, the list of the players, which `ref` can share as a picture. */
const Players = ({ metric, isSwiping, day, ref }: PlayersProps) => {
  const { squadId } = day;
  const [order, setOrder] = useState<SquadMetricSort>('playerNameAsc');
  const details = useAppSelector((state) => state.squadSessionDetails);
  const subPositions = useAppSelector(({ position }) => position.subPositions);
  const team = useAppSelector(({ teams }) => getTeamBySquadId(teams.teams, squadId));
  const squad = team?.squads.find((candidate) => candidate.squadId === squadId);

  const metricName = getMetricDisplayNameLocalised(metric);
  const average = figureFor(details.avgMetrics, metric);
  // An average without a unit has that of the best player's value.
  const unit = figureFor(details.bestMetricTotals, metric)?.unit;
  const isHidden = (playerId: number) =>
    squad?.players.some(({ playerID, hideUser }) => playerID === playerId && hideUser);
  const unsynced = details.playerSessionDetails.filter(
    (player) => !hasSynced(player) && !isHidden(player.playerID),
  );

  return (
    <>
      <View style={styles.average}>
        <BodyText style={styles.averageText} numberOfLines={1}>
          {`${translate('common.Avg {{0}}', [metricName])} ${formatWithUnit(average?.value, average?.unit || unit)}`}
        </BodyText>
        <IconButton
          name="sort"
          accessibilityLabel={translate('squadSessionDetailsMetricsScreen.Sort By')}
          onPress={() => showSquadSortOptions(order, metric, setOrder)}
        />
      </View>
      <PageScroll scrollEnabled={!isSwiping} style={sharedStyles.flex1}>
        <ShareableView ref={ref} style={styles.picture}>
          {team && squad && (
            <View style={styles.heading}>
              <SquadHeading
                badgeUrl={team.badgeUrl}
                teamName={team.teamName}
                squadName={squadNameOf(team, squad)}
              >
                <BodyText style={styles.day}>
                  {`${formatDateFromUnixSeconds(day.dayStartTimestamp, 'ddd, DD MMMM YYYY')}  |  ${metricName}`}
                </BodyText>
              </SquadHeading>
            </View>
          )}
          {squadDayRows(details, { metric, order, subPositions }).map((row) => (
            <View key={row.player.playerID}>
              <PositionHeader row={row} metric={metric} unit={unit} />
              <SquadPlayerSessionCard row={row} metric={metric} day={day} />
            </View>
          ))}
        </ShareableView>
        {team?.ownedByUser && unsynced.length > 0 && (
          <MissingPlayersPrompt
            onPress={() =>
              router.open('unsyncedPlayers', {
                squadId,
                unsyncedPlayerDetails: unsynced.map(({ playerID, userID }) => ({ playerID, userID })),
              })
            }
          />
        )}
      </PageScroll>
    </>
  );
};

/** Compares the players' figures for a squad's day, one metric at a time. */
export const SquadSessionDetailsMetricsScreen = (day: SquadDayProps) => {
  const { squadId, dayStartTimestamp, coachSessionFilterId, sessionDetail, extraDetail } = day;
  const [metric, setMetric] = useState<MetricKey>('distance');
  const { handlers, isSwiping, setTabs } = useTabSwipe();
  const playerList = useRef<ShareableViewHandle>(null);
  // A player's session opens from here, where its owner can change or delete it.
  const load = useReloadAfter(
    ['sessions'],
    useLoad(loadSquadSessionDayMetrics, squadId, dayStartTimestamp, coachSessionFilterId ?? null),
  );
  useLoad(getSubPositions);
  const hasDay = useAppSelector(selectHasSquadDay);

  const leave = () => {
    Analytics.trackEvent(screens.SquadSessionDetailsMetricsScreen, 'Go Back Pressed');
    router.pop();
  };
  const share = () => {
    if (ensureOnline()) {
      shareView(playerList.current, 'Squad Session Details');
    }
  };
  const tabs = mainMetrics.map(({ Key }) => ({ id: Key, title: getMetricDisplayNameLocalised(Key) }));

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <SquadSessionHeaderView
          sessionTitle={sessionDetail}
          extraDetail={extraDetail}
          onBackPress={leave}
          onSharePress={share}
        />
        <View style={sharedStyles.flex1} {...handlers}>
          <BodyText style={styles.title} isHeading>
            {translate('squadSessionDetailsMetricsScreen.Squad metrics')}
          </BodyText>
          <View>
            <SwiperTabs
              data={tabs}
              isScrollableList={false}
              style={styles.tabs}
              selectedTab={tabs[0]?.title}
              onTabSelected={setMetric}
              onRef={setTabs}
            />
          </View>
          <Loaded load={load} hasContent={hasDay && !load.isGone}>
            {() => <Players metric={metric} isSwiping={isSwiping} day={day} ref={playerList} />}
          </Loaded>
        </View>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    textAlign: 'center',
    paddingVertical: scaleModerate(9),
  },
  tabs: { marginTop: 0 },
  average: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(12),
    paddingHorizontal: scaleModerate(20),
    paddingVertical: scaleModerate(12),
  },
  averageText: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, flex: 1 },
  // The shared picture needs a background of its own, as it would otherwise be transparent.
  picture: { backgroundColor: appColors.HALVORN_BLACK_101010 },
  heading: { paddingHorizontal: scaleModerate(20), paddingVertical: scaleModerate(12) },
  day: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, color: appColors.GREYS_GREY_5 },
  position: {
    marginTop: scaleModerate(8),
    paddingTop: scaleModerate(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  positionText: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD, textAlign: 'center' },
});
