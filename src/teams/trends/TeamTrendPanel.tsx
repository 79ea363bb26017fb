import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import ModalPicker from '@/common/fields/ModalPicker';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { failIfMissing, useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix, formatNumber, formatWithUnit } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { averageMark, MarkedBar } from '@/teams/components/MarkedBar';
import { getTeamTrends } from '@/teams/loadTeams';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import type { SquadEntry } from '@/teams/squadEntries';
import { squadNameOf } from '@/teams/squadsOfTeam';
import { SessionTypeCounts } from './SessionTypeCounts';
import { SquadSelector } from './SquadSelector';
import {
  squadToShow,
  type TeamTrend,
  type TrendChoice,
  TrendMetricGrouping,
  teamTrendOf,
  trendChoices,
} from './teamTrend';

const metricNameOf = ({ grouping, metric }: TrendChoice) => {
  const name = getMetricDisplayNameLocalised(metric);
  return grouping === TrendMetricGrouping.SUM ? translate('common.Total {{0}}', [name]) : name;
};

const labelOf = (choice: TrendChoice) =>
  choice.grouping === TrendMetricGrouping.SUM
    ? metricNameOf(choice)
    : translate('common.Average {{0}}', [metricNameOf(choice)]);

interface MetricLineProps {
  trend: TeamTrend;
  choice: TrendChoice;
  onChoose: (choice: TrendChoice) => void;
}

/** Shows the average that is marked in the bars. A tap lets the user choose another metric. */
const MetricLine = ({ trend: { average, unit }, choice, onChoose }: MetricLineProps) => {
  const line = `${translate('common.Avg {{0}}', [metricNameOf(choice)])} ${formatWithUnit(average, unit)}`;
  return (
    <ModalPicker
      viewComponent={
        <View style={styles.metric}>
          <View style={averageMark} />
          <BodyText style={styles.metricText} numberOfLines={1} adjustsFontSizeToFit>
            {line}
          </BodyText>
          <Icon name="icon24PxChevronDown" size={scaleModerate(16)} />
        </View>
      }
      selectedValue={trendChoices.findIndex(
        ({ grouping, metric }) => grouping === choice.grouping && metric === choice.metric,
      )}
      onValueChange={(index) => onChoose(trendChoices[index] ?? choice)}
      accessibilityLabel={line}
      testID="teamTrendMetric"
    >
      {trendChoices.map((option, index) => ({ key: index, value: index, label: labelOf(option) }))}
    </ModalPicker>
  );
};

const TrendBars = ({ trend: { sessions, averagePercentage } }: { trend: TeamTrend }) => (
  <View style={styles.bars}>
    {sessions.map(({ startTime, value, unit, percentage }) => (
      <View key={startTime}>
        <View style={styles.session}>
          <BodyText>{formatDateFromUnix(startTime, 'DD/MM')}</BodyText>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}>
            {formatNumber(value)}
            {unit !== '' && <BodyText>{` ${translateUnit(unit)}`}</BodyText>}
          </BodyText>
        </View>
        <MarkedBar percentage={percentage} markPercentage={averagePercentage} />
      </View>
    ))}
  </View>
);

const NoTrend = () => (
  <EmptyText>{translate('teamTrendPanel.Upload sessions to receive trend data')}</EmptyText>
);

/**
 * Loads the trends again for a squad that has sessions but no trend: the loaded trends may be older than the
 * squad, or damaged. If the trend is still missing, the squad's sessions are too old for one.
 */
const TrendsLoad = ({ isDamaged }: { isDamaged: boolean }) => (
  <Loaded load={failIfMissing(useLoad(getTeamTrends), !isDamaged)}>{() => <NoTrend />}</Loaded>
);

/** The trend of one of the user's squads, session by session. */
export const TeamTrendPanel = () => {
  const dispatch = useAppDispatch();
  const { teams, selectedTeamId, selectedSquadId } = useAppSelector((state) => state.teams);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const trends = useAppSelector(({ teamTrends }) => teamTrends.trends?.trends);
  /** The squad that was chosen for this card. The profile tab keeps its own choice. */
  const [chosenSquad, setChosenSquad] = useState<SquadEntry>();
  const [metricChoice, setMetricChoice] = useState<TrendChoice>({
    grouping: TrendMetricGrouping.AVERAGE,
    metric: 'distance',
  });
  const [sessionType, setSessionType] = useState<number>();

  const shown = squadToShow(playerId, teams, {
    runvikTeamId: chosenSquad?.runvikTeamId ?? selectedTeamId,
    squadId: chosenSquad?.squadId ?? selectedSquadId,
  });
  if (!shown) {
    return null;
  }
  const { team, squad } = shown;
  const { sessions, trainings, games } = squad.stats ?? {};
  const squadTrend = trends?.[squad.squadId];
  // The trend that the server has sent could not be read.
  const isDamaged = squadTrend === null;
  const trendSessions = squadTrend?.sessions ?? [];
  const isMissing = trendSessions.length === 0 && (isDamaged || (sessions ?? 0) > 0);
  // Also undefined if none of the sessions is of the selected type.
  const trend = teamTrendOf(trendSessions, metricChoice, sessionType);
  const badgeUrl = squad.badgeUrl || team.badgeUrl;

  const selectSquad = (entry: SquadEntry) => {
    setChosenSquad(entry);
    router.popTo('homeScreen');
  };
  const openTeamProfile = () => {
    dispatch(updateTeamProfileSelected(true));
    dispatch(updateActiveSquad(team.runvikTeamId, squad.squadId));
    router.open('profile');
  };

  return (
    <CardContainer
      shareable
      title={team.teamName}
      headerNoOfLines={1}
      testID="teamTrendPanel"
      cardContainerStyle={homeCardStyle}
    >
      <ProfileImage isSquadBadge image={badgeUrl ? { uri: badgeUrl } : null} />
      <SquadSelector
        squadName={squadNameOf(team, squad)}
        selectedSquadId={squad.squadId}
        onSquadSelected={selectSquad}
      />
      <SessionTypeCounts
        sessionCount={sessions}
        trainingCount={trainings}
        gameCount={games}
        selectedSessionType={sessionType}
        onSelectedSessionTypeChanged={setSessionType}
      />
      <View style={styles.separator} />
      {trend && (
        <>
          <MetricLine trend={trend} choice={metricChoice} onChoose={setMetricChoice} />
          <TrendBars trend={trend} />
        </>
      )}
      {!trend && (isMissing ? <TrendsLoad isDamaged={isDamaged} /> : <NoTrend />)}
      <MainButton secondary onPress={openTeamProfile}>
        {translate('teamTrendPanel.View team profile')}
      </MainButton>
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  separator: {
    height: 1,
    marginVertical: scaleModerate(12),
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}4C`,
  },
  metric: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8), minHeight: scaleModerate(44) },
  metricText: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, flexShrink: 1 },
  bars: { gap: 6, marginTop: scaleModerate(4), marginBottom: scaleModerate(20) },
  session: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
