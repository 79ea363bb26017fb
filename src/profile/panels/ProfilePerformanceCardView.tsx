import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { EmptyText } from '@/common/loading/EmptyText';
import Analytics from '@/core/analytics/Analytics';
import type { SessionTypeFilter } from '@/core/reference/gameFormats';
import {
  getMetricUnit,
  getMetricValue,
  type MetricKey,
  MetricTypes,
  mainMetrics,
} from '@/core/reference/metrics';
import type { MetricEntry } from '@/core/reference/UnitTable';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { BestTile } from './BestTile';

interface ProfilePerformanceCardViewProps {
  bests: readonly MetricEntry[] | undefined;
  /** Also shows metrics that were never measured. */
  showCardIfZero?: boolean;
  /** The player and the kind of session whose trends the tiles open. */
  playerId: number;
  sessionTypeFilter: SessionTypeFilter;
}

/** Power plays are only counted, so the server may leave out their unit. */
const unitIfMissing = (metric: MetricKey) =>
  metric === MetricTypes.POWER_PLAYS.Key ? MetricTypes.POWER_PLAYS.DefaultUnit : '';

/** A player's best figures, each with a link to its trend. */
export const ProfilePerformanceCardView = ({
  bests,
  showCardIfZero = false,
  playerId,
  sessionTypeFilter,
}: ProfilePerformanceCardViewProps) => {
  const userMetrics = useAppSelector(({ settings }) => settings.userMetrics);

  const goToProfileTrends = (selectedMetric: MetricKey) => {
    Analytics.trackEvent('ProfilePerformanceCardView', `Trends Button Pressed ${selectedMetric}`, undefined, {
      selectedMetric,
    });
    router.open('profileTrendScreen', { selectedMetric, playerId, sessionTypeFilter });
  };

  const tiles = mainMetrics
    .map(({ Key }) => ({
      key: Key,
      value: getMetricValue(bests, Key),
      unit: getMetricUnit(bests, Key, userMetrics) || unitIfMissing(Key),
    }))
    .filter(({ value }) => showCardIfZero || (value ?? 0) > 0);

  if (tiles.length === 0) {
    return <EmptyText>{translate('common.No data is available')}</EmptyText>;
  }
  return (
    <View style={styles.grid}>
      {tiles.map(({ key, value, unit }) => (
        <BestTile key={key} metric={key} value={value} unit={unit} onPress={() => goToProfileTrends(key)} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: scaleModerate(16),
    paddingHorizontal: scaleModerate(16),
  },
});
