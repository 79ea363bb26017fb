import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { responsivePixelSize, scaleModerate } from 'ui-components';
import { AnimatedNumber, MetricContext } from '@/common/charts/AnimatedNumber';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { getGameFormatName } from '@/core/reference/gameFormats';
import { getMetricUnitHeading } from '@/core/reference/metrics';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate, translateUnit } from '@/i18n/translate';
import type { SessionMetricCard } from '@/sessions/details/SessionDetailsCards';
import { getGameFormats } from '@/sessions/setup/loadSetup';
import type { CardProps } from './CardProps';
import { MetricComparisonRow } from './MetricComparisonRow';
import { MetricPerMinuteSelector, MetricsPerMinFilter } from './MetricPerMinuteSelector';
import { comparisonsOf } from './metricComparisons';
import { infoModalOrderIndexes, SessionDetailsCard } from './SessionDetailsCard';
import { TrendsButton } from './TrendsButton';

interface MetricCardViewProps extends CardProps {
  metricDetails: SessionMetricCard | undefined;
  perMinMetricDetails: SessionMetricCard | undefined;
  gameFormatId: number | undefined;
}

/** The name of the match's format. Only soccer has formats, and managed teams don't choose one. */
const useFormatName = (gameFormatId: number | undefined, sportId: number | undefined) => {
  useLoad(getGameFormats);
  const name = useAppSelector(({ sessionSetup }) =>
    getGameFormatName(sessionSetup.gameFormats, gameFormatId),
  );
  const userType = useAppSelector(({ userData }) => userData.userType);
  return isSoccerFromSportId(sportId) && !isStrvSubAccount(userType) ? name : undefined;
};

/** Compares the session's value with the player's target, best and average. */
export const MetricCardView = ({
  metricId,
  isGame,
  isShareable,
  playerId,
  skipAnimation,
  sportId,
  load,
  metricDetails,
  perMinMetricDetails,
  gameFormatId,
}: MetricCardViewProps) => {
  const [filter, setFilter] = useState(MetricsPerMinFilter.TOTAL);
  const formatName = useFormatName(gameFormatId, sportId);
  const isPerMinute = filter === MetricsPerMinFilter.METRICS_PER_MIN;
  // Top speed has no value per minute. Its card shows the total, whatever was selected for another metric.
  const card = (isPerMinute && perMinMetricDetails) || metricDetails;
  if (!card && load.status === 'arrived') {
    return null;
  }

  const content = (shown: SessionMetricCard) => {
    const comparisons = comparisonsOf(shown, isGame);
    const unit = translateUnit(shown.unit) || ' ';
    const common = { unit, skipAnimation };
    return (
      <MetricContext value={shown.metricName}>
        <View style={styles.figure}>
          <AnimatedNumber
            value={shown.value}
            skipAnimation={skipAnimation}
            numberOfLines={1}
            style={styles.value}
          />
          <BodyText style={styles.unit}>{unit}</BodyText>
        </View>
        <View style={styles.selector}>
          <MetricPerMinuteSelector
            metric={metricId}
            metricsPerMinFilter={filter}
            handleCallback={setFilter}
          />
        </View>
        <View style={styles.divider} />
        <MetricComparisonRow
          {...common}
          label={translate('common.Target')}
          comparison={comparisons.target}
          caption={isGame ? formatName : undefined}
        />
        <MetricComparisonRow
          {...common}
          label={translate(isGame ? 'metricCardView.Match PB' : 'metricCardView.Training PB')}
          comparison={comparisons.personalBest}
        />
        <MetricComparisonRow
          {...common}
          label={translate(isGame ? 'metricCardView.Match Avg' : 'metricCardView.Training Avg')}
          comparison={comparisons.average}
        />
        <View style={styles.button}>
          <TrendsButton metricId={metricId} playerId={playerId} label={translate('common.See your trends')} />
        </View>
      </MetricContext>
    );
  };

  return (
    <SessionDetailsCard
      metricKey={metricId}
      heading={getMetricUnitHeading(metricId)}
      isShareable={isShareable && card !== undefined}
      infoModalIndex={infoModalOrderIndexes.sessionDetails.MetricCard}
    >
      <Loaded load={load} hasContent={card !== undefined}>
        {() => card && content(card)}
      </Loaded>
    </SessionDetailsCard>
  );
};

const styles = StyleSheet.create({
  figure: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center' },
  value: { ...appTypography.MARK_PRO_STRONG, lineHeight: responsivePixelSize(84) },
  unit: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, marginLeft: scaleModerate(6) },
  selector: { alignItems: 'center', marginTop: scaleModerate(4) },
  divider: {
    height: 1,
    marginTop: scaleModerate(20),
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}26`,
  },
  button: { marginTop: scaleModerate(24) },
});
