import { useDeferredValue } from 'react';
import { CardErrorBoundary } from '@/common/cards/CardErrorBoundary';
import { failIfMissing } from '@/common/loading/useLoad';
import { type MetricKey, metricDefinitions } from '@/core/reference/metrics';
import { ComparisonCardView } from './cards/ComparisonCardView';
import type { CardName } from './cards/cardsInView';
import { FiveMinBreakdownCardView } from './cards/FiveMinBreakdownCardView';
import { firstHalfShare } from './cards/fiveMinuteFigures';
import { MetricCardView } from './cards/MetricCardView';
import { isGameSession } from './isGameSession';
import { BasePitchCardView } from './pitch/BasePitchCardView';
import type { useSessionDetails } from './useSessionDetails';

interface SessionCardsProps extends ReturnType<typeof useSessionDetails> {
  metricId: MetricKey;
  isShareable: boolean;
  /** The player whose session it is. Defaults to the signed-in user. */
  playerId?: number;
  /** The cards whose figures are animated, because they are on the screen. */
  animatedCards: readonly CardName[];
}

const findCard = <Card extends { metricName: string }>(cards: readonly Card[] | undefined, name?: string) =>
  cards?.find(({ metricName }) => metricName === name);

/** A session's cards about one metric. */
export const SessionCards = ({
  details,
  loads,
  metricId,
  isShareable,
  playerId,
  animatedCards,
}: SessionCardsProps) => {
  const { sessionMetaDetails: record, sessionDetailsCards: cards } = details;
  const { PerMinuteKey, map } = metricDefinitions[metricId];
  const isGame = isGameSession(details);
  // Cards below the screen's edge are drawn later, so that the first figures appear sooner.
  const showsLowerCards = useDeferredValue(true, false);
  const metricDetails = findCard(cards?.metricCards, metricId);
  const isCardUnreadable = metricDetails === undefined && cards?.hasGaps === true;
  const cardsLoad = failIfMissing(loads.cards, !isCardUnreadable);
  /** Whether the session has values of this metric. This is assumed until the server has answered. */
  const isMeasured = metricDetails !== undefined || cardsLoad.status !== 'arrived';
  const { fiveMinuteData: answer } = details;
  const series = answer?.series.find(({ metric }) => metric === metricId);
  // If the answer was read completely, a metric without a series has no values.
  const fiveMinutes = series?.data ?? (answer?.hasGaps === false ? [] : undefined);
  const common = { metricId, isGame, isShareable, playerId, sportId: record?.sportID };
  const mapLoads = {
    heatmap: loads.heat,
    topSpeedMap: loads.topSpeeds,
    powerPlaysMap: loads.powerPlays,
    zonalMap: loads.heat,
  };
  return (
    <>
      <CardErrorBoundary>
        <MetricCardView
          {...common}
          load={cardsLoad}
          skipAnimation={!animatedCards.includes('metric')}
          metricDetails={metricDetails}
          perMinMetricDetails={findCard(cards?.metricCards, PerMinuteKey)}
          gameFormatId={record?.gameFormatId}
        />
      </CardErrorBoundary>
      {isGame && (
        <CardErrorBoundary>
          <ComparisonCardView
            {...common}
            load={loads.cards}
            skipAnimation={!animatedCards.includes('comparison')}
            comparisonDetails={findCard(cards?.comparisonCards, metricId)}
          />
        </CardErrorBoundary>
      )}
      {showsLowerCards && (
        <>
          {isMeasured && (
            <CardErrorBoundary>
              <FiveMinBreakdownCardView
                {...common}
                load={failIfMissing(loads.fiveMinutes, fiveMinutes !== undefined)}
                skipAnimation={!animatedCards.includes('fiveMinutes')}
                fiveMinuteData={fiveMinutes}
                unit={metricDetails?.unit}
                firstHalf={firstHalfShare(record?.firstHalfDuration, record?.secondHalfDuration)}
              />
            </CardErrorBoundary>
          )}
          <CardErrorBoundary>
            <BasePitchCardView
              {...common}
              load={mapLoads[map.type]}
              statisticsLoad={loads.statistics}
              skipAnimation={!animatedCards.includes('pitch')}
              details={details}
              unit={metricDetails?.unit}
            />
          </CardErrorBoundary>
        </>
      )}
    </>
  );
};
