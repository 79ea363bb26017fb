import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { cardBorderRadius } from '@/common/styles/cardStyles';
import Analytics from '@/core/analytics/Analytics';
import type { SessionTypeFilter } from '@/core/reference/gameFormats';
import {
  getMetricDisplayNameLocalised,
  getMetricUnit,
  getMetricValue,
  type MetricEntry,
  type MetricKey,
  MetricTypes,
  mainMetrics,
} from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate, translateUnit } from '@/i18n/translate';

interface ProfilePerformanceCardViewProps {
  bests: readonly MetricEntry[] | undefined;
  /** Draws metrics that were never measured too. */
  showCardIfZero?: boolean;
  /** Whose trends the cards open, and of which sessions. */
  playerId: number;
  sessionTypeFilter: SessionTypeFilter;
}

/** A player's best figures, each the way to how it developed. */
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

  const cards = mainMetrics
    .map(({ Key }) => ({
      key: Key,
      value: getMetricValue(bests, Key) ?? 0,
      unit:
        getMetricUnit(bests, Key, userMetrics) ||
        (Key === MetricTypes.POWER_PLAYS.Key ? MetricTypes.POWER_PLAYS.DefaultUnit : ''),
    }))
    .filter(({ value }) => showCardIfZero || value > 0);

  if (cards.length === 0) {
    return <BodyText style={styles.nothing}>{translate('common.No data is available')}</BodyText>;
  }
  return (
    <View style={styles.grid}>
      {cards.map(({ key, value, unit }) => (
        <Touchable key={key} style={styles.card} onPress={() => goToProfileTrends(key)}>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1} numberOfLines={1}>
            {getMetricDisplayNameLocalised(key).toUpperCase()}
          </BodyText>
          <BodyText style={styles.value} numberOfLines={1} adjustsFontSizeToFit>
            {value}
          </BodyText>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
            {unit && translateUnit(unit).toLowerCase()}
          </BodyText>
          <View style={styles.details}>
            <Icon name="icon24PxDetails" size={16} color={appColors.PRIMARY_HALVORN_ORANGE} />
            <BodyText style={styles.detailsText}>{translate('common.Details').toUpperCase()}</BodyText>
          </View>
        </Touchable>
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
  card: {
    width: '47%',
    alignItems: 'center',
    paddingVertical: scaleModerate(16),
    paddingHorizontal: scaleModerate(8),
    borderRadius: cardBorderRadius,
    backgroundColor: appColors.GREYS_GREY_1,
  },
  value: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1, marginTop: scaleModerate(8) },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(6),
    marginTop: scaleModerate(16),
  },
  detailsText: {
    ...appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
  nothing: { textAlign: 'center', padding: scaleModerate(24) },
});
