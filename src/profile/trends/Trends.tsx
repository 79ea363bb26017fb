import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate, TabSelector } from 'ui-components';
import { useToday } from '@/calendar/day/useToday';
import BodyText from '@/common/components/BodyText';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import sharedStyles from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { getGameFormatIdBySessionTypeFilter, SessionTypeFilter } from '@/core/reference/gameFormats';
import { getMetricDisplayNameLocalised, type MetricKey, mainMetrics } from '@/core/reference/metrics';
import { getSessionTypes } from '@/core/reference/sessionTypes';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { loadTrendDataInTimeFrame, trendPath } from './loadTrends';
import { NoTrends } from './NoTrends';
import { SAMPLE_DAYS, SAMPLE_TODAY, sampleSeries } from './sampleTrend';
import { TrendBarChart } from './TrendBarChart';
import { TrendFigures } from './TrendFigures';
import { DAY_FILTERS, DaysPicker, daysText, TypePicker } from './TrendPickers';
import { seriesOf } from './trendChart';

const track = (label: string, properties: object) =>
  Analytics.trackEvent('TrendScreen', label, undefined, properties);

interface TrendsProps {
  playerId: number;
  /** Whether these are the signed-in user's own trends. */
  isOwn: boolean;
  /** Shows a sample in place of the player's sessions. */
  isLocked: boolean;
  initialMetric: MetricKey;
  /** Without a type, or with one that the user's sport does not have, all sessions are shown at first. */
  wantedType: SessionTypeFilter | undefined;
}

/** A player's figures day by day. The user chooses the metric, the time frame and the kind of session. */
export const Trends = ({ playerId, isOwn, isLocked, initialMetric, wantedType }: TrendsProps) => {
  const userType = useAppSelector(({ userData }) => userData.userType);
  const sportID = useAppSelector(({ profile }) => profile.profileData?.sportID);

  const types = getSessionTypes(userType, sportID);
  const [initialType] = useState(
    () => types.find(({ value }) => value === wantedType)?.value ?? SessionTypeFilter.ALL_SESSIONS,
  );
  const [type, setType] = useState(initialType);
  const [metric, setMetric] = useState(initialMetric);
  /** Null lets the server choose the days, which it can't do for a game format. */
  const [chosenDays, setChosenDays] = useState<number | null>(
    getGameFormatIdBySessionTypeFilter(initialType) ? DAY_FILTERS[0] : null,
  );
  const today = useToday();

  // A change of the type needs no new request, because each answer contains all types. The server uses this
  // one only to choose the days.
  const path = trendPath(today, { playerId, days: chosenDays, type: initialType });
  const trendData = useAppSelector(({ trend }) => trend.trendData[path]);
  const load = useLoad(loadTrendDataInTimeFrame, path);

  const serverDays = DAY_FILTERS.find((days) => days === trendData?.dayFilter);
  const dayCount = chosenDays ?? serverDays ?? SAMPLE_DAYS;

  const shownSeriesOf = (value: SessionTypeFilter) =>
    isLocked ? sampleSeries(metric) : seriesOf(trendData, value);
  const series = shownSeriesOf(type);
  const shownDays = isLocked ? { today: SAMPLE_TODAY, dayCount: SAMPLE_DAYS } : { today, dayCount };

  const hasData = isLocked || trendData !== undefined;
  const isLoading = !hasData && load.status === 'loading';
  const hasFailed = !hasData && load.status === 'failed';
  const isEmpty = hasData && !series?.sessions?.length;

  const nameOfType = (value: SessionTypeFilter) => types.find((option) => option.value === value)?.key;
  /** The type's name and, once they are known, the number of its sessions. */
  const typeText = (value: SessionTypeFilter) => {
    const name = nameOfType(value) ?? '';
    return hasData ? `${name} (${shownSeriesOf(value)?.sessions?.length ?? 0})` : name;
  };

  const selectMetric = (key: MetricKey) => {
    if (key !== metric) {
      track(`Metric Selected: ${key}`, { selectedMetric: key });
      setMetric(key);
    }
  };
  const selectDays = (days: number) => {
    track(`Day Filter Changed: ${days}`, { dayFilter: days });
    setChosenDays(days);
  };
  const selectType = (value: SessionTypeFilter) => {
    track(`Session type Filter Changed: ${value}`, { sessionTypeFilter: nameOfType(value) });
    setType(value);
  };

  return (
    <>
      <TabSelector
        tabDataArray={mainMetrics.map(({ Key }) => ({ key: Key, name: getMetricDisplayNameLocalised(Key) }))}
        selectedKey={metric}
        onTabSelected={selectMetric}
      />
      <View style={styles.choices}>
        <DaysPicker days={dayCount} onSelect={selectDays} />
        <TypePicker
          type={type}
          text={isLocked ? translate('trendScreen.All games (10)') : typeText(type)}
          options={types.map(({ value }) => ({ value, label: typeText(value) }))}
          onSelect={selectType}
        />
      </View>
      {hasFailed ? (
        <LoadFailedView onRetry={load.tryAgain} />
      ) : (
        <>
          <View style={sharedStyles.flex1}>
            <TrendBarChart
              series={series}
              metric={metric}
              {...shownDays}
              isDimmed={isLoading || isEmpty}
              style={sharedStyles.flex1}
              accessibilityLabel={`${getMetricDisplayNameLocalised(metric)}, ${daysText(dayCount)}`}
            />
            <View style={styles.overlay} pointerEvents="box-none">
              {isEmpty && <NoTrends isOwn={isOwn} type={type} days={dayCount} />}
              {isLoading && (
                <BodyText style={styles.loading}>{translate('common.Loading').toUpperCase()}</BodyText>
              )}
            </View>
          </View>
          {/* Never the sample, which has no totals or averages. */}
          <TrendFigures series={seriesOf(trendData, type)} metric={metric} />
        </>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    // In some languages, each of the two choices needs a line of its own.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: scaleModerate(16),
    rowGap: scaleModerate(12),
    paddingHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(16),
  },
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  loading: {
    alignSelf: 'center',
    padding: scaleByHeight(16),
    borderRadius: scaleByHeight(6),
    overflow: 'hidden',
    backgroundColor: `${appColors.PRIMARY_HALVORN_BLACK}cc`,
  },
});
