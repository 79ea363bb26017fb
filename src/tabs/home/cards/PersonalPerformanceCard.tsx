import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import CardContainer from '@/common/cards/CardContainer';
import { SessionTypeFilterSelector } from '@/common/fields/SessionTypeFilterSelector';
import { EmptyText } from '@/common/loading/EmptyText';
import { homeCardStyle } from '@/common/styles/homeCardStyle';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { getMetricObjectFromKey, MetricTypes } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getPersonalBestMetrics, hasBests, type PersonalBests } from '@/profile/PersonalBests';
import { BestTile } from '@/profile/panels/BestTile';
import { MissingPart } from './MissingPart';

/** The server sends an empty unit with a count. Power plays are the only metric that is one. */
const COUNT_UNIT = MetricTypes.POWER_PLAYS.DefaultUnit;

/** The main metrics' bests that came with a unit, each with its metric's key for the trend screen. */
const measuredBests = (bests: PersonalBests, filter: SessionTypeFilter) =>
  (getPersonalBestMetrics(bests, filter) ?? []).flatMap(({ metric, data, unit }) => {
    const key = getMetricObjectFromKey(metric)?.Key;
    return key && unit !== undefined ? [{ key, value: data, unit: unit || COUNT_UNIT }] : [];
  });

/** The player's best figures by type of session, each with a link to its trend. */
export const PersonalPerformanceCard = () => {
  const bests = useAppSelector(({ profile }) => profile.personalBest);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const [sessionTypeFilter, setSessionTypeFilter] = useState(SessionTypeFilter.ALL_SESSIONS);
  const shown = measuredBests(bests, sessionTypeFilter);
  return (
    <CardContainer
      shareable
      title={translate('personalPerformanceCard.Trends & PB')}
      testID="personalPerformanceCard"
      cardContainerStyle={homeCardStyle}
    >
      <SessionTypeFilterSelector
        userType={userType}
        // Without a sport, the selector leaves out the game formats.
        sportId={undefined}
        selectedSessionTypeFilter={sessionTypeFilter}
        handleCallback={setSessionTypeFilter}
      />
      <View style={styles.grid}>
        {shown.map(({ key, value, unit }) => (
          <BestTile
            key={key}
            metric={key}
            value={value}
            unit={unit}
            onPress={() => router.open('homeMetricsTrendScreen', { selectedMetric: key, sessionTypeFilter })}
          />
        ))}
        {shown.length === 0 && <EmptyText>{translate('common.No data is available')}</EmptyText>}
      </View>
    </CardContainer>
  );
};

/** Draws nothing for a player without bests, and offers to try again when they did not load. */
export const PersonalPerformanceCardContainer = () => {
  const isShown = useAppSelector(({ profile }) => hasBests(profile.personalBest));
  return isShown ? (
    <PersonalPerformanceCard />
  ) : (
    <MissingPart part="personalBests" title={translate('personalPerformanceCard.Trends & PB')} />
  );
};

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: scaleModerate(10),
    marginTop: scaleModerate(16),
  },
});
