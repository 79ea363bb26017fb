import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import { BarChart } from '@/common/charts/BarChart';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { round } from '@/core/figures';
import { formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import type { CardProps } from './CardProps';
import { fiveMinuteFigures } from './fiveMinuteFigures';
import { infoModalOrderIndexes, SessionDetailsCard } from './SessionDetailsCard';

interface FiveMinBreakdownCardViewProps extends CardProps {
  /** One number for every five minutes. */
  fiveMinuteData: readonly number[] | undefined;
  unit: string | undefined;
  /** The first half's share of the match, from 0 to 1. */
  firstHalf: number;
}

/** In a chart with this many bars or more, the bars are thinner, so that they don't touch. */
const MANY_BARS = 20;

const FIRST_HALF_COLOR = appColors.PRIMARY_HALVORN_WHITE;
const SECOND_HALF_COLOR = appColors.PRIMARY_HALVORN_ORANGE;

const LegendEntry = ({ mark, text }: { mark: ReactNode; text: string }) => (
  <View style={styles.legendEntry}>
    {mark}
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{text.toUpperCase()}</BodyText>
  </View>
);

const Legend = ({ isGame }: { isGame: boolean }) =>
  isGame ? (
    <View style={styles.legend}>
      <LegendEntry
        mark={<View style={[styles.square, { backgroundColor: FIRST_HALF_COLOR }]} />}
        text={translate('common.1st Half')}
      />
      <LegendEntry
        mark={<View style={[styles.square, { backgroundColor: SECOND_HALF_COLOR }]} />}
        text={translate('common.2nd Half')}
      />
    </View>
  ) : (
    <View style={[styles.legend, styles.trainingLegend]}>
      <LegendEntry mark={<View style={styles.averageLine} />} text={translate('common.Average')} />
    </View>
  );

const Detail = ({ title, caption, children }: { title: string; caption?: string; children: ReactNode }) => (
  <View style={styles.detail}>
    <BodyText style={styles.detailTitle}>{title}</BodyText>
    <View style={styles.detailValue}>{children}</View>
    {/* Without a caption, a blank keeps the line, so that the chart keeps its height when the unit arrives. */}
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{caption || ' '}</BodyText>
  </View>
);

/** Shows the metric's value for every five minutes of a session. */
export const FiveMinBreakdownCardView = ({
  metricId,
  isGame,
  isShareable,
  skipAnimation,
  load,
  fiveMinuteData,
  unit,
  firstHalf,
}: FiveMinBreakdownCardViewProps) => {
  const heading = translate('fiveMinBreakdownCardView.5-Min Breakdown');

  const content = (data: readonly number[]) => {
    const figures = fiveMinuteFigures(data, firstHalf);
    const number = { skipAnimation, style: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3 };
    return (
      <View style={styles.content}>
        <View style={styles.chart}>
          <BarChart
            style={styles.chart}
            accessibilityLabel={`${heading}: ${data.map((value) => formatNumber(round(value, 2))).join(', ')}`}
            // Leaves some room to the right of the last bar.
            length={data.length + 1}
            topValue={figures.top}
            ticks={figures.ticks}
            barWidth={data.length < MANY_BARS ? 5 : 3}
            endsAtPosition
            bars={data.map((value, index) => ({
              at: index + 1,
              value,
              color: isGame && figures.isSecondHalf(index) ? SECOND_HALF_COLOR : FIRST_HALF_COLOR,
            }))}
            level={{ value: figures.average, color: appColors.SEMANTIC_INFORMATION_BLUE_DARK }}
            skipAnimation={skipAnimation}
          />
          {figures.isEmpty && (
            <View style={styles.empty}>
              <BodyText style={styles.emptyText}>
                {translate('fiveMinBreakdownCardView.No Data Recorded')}
              </BodyText>
            </View>
          )}
        </View>
        <Legend isGame={isGame} />
        <View style={styles.details}>
          <Detail title={translate('fiveMinBreakdownCardView.Session Ave')} caption={translateUnit(unit)}>
            <AnimatedNumber {...number} value={figures.shownAverage} />
          </Detail>
          <Detail title={translate('fiveMinBreakdownCardView.Highest 5 mins')}>
            <AnimatedNumber {...number} value={figures.highestFrom} unit="' - " />
            <AnimatedNumber {...number} value={figures.highestTo} unit="'" />
          </Detail>
        </View>
      </View>
    );
  };

  return (
    <SessionDetailsCard
      metricKey={metricId}
      heading={heading}
      isShareable={isShareable && fiveMinuteData !== undefined}
      infoModalIndex={infoModalOrderIndexes.sessionDetails.FiveMinBreakdownCard}
    >
      <Loaded load={load} hasContent={fiveMinuteData !== undefined}>
        {() => content(fiveMinuteData ?? [])}
      </Loaded>
    </SessionDetailsCard>
  );
};

const styles = StyleSheet.create({
  // The negative margins leave room for the labels of the chart's lines.
  content: { height: scaleModerate(420), marginLeft: -20, marginRight: -6 },
  chart: { flex: 1 },
  empty: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  emptyText: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  legend: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleModerate(20),
    marginLeft: scaleModerate(14),
    marginTop: scaleModerate(4),
  },
  trainingLegend: { justifyContent: 'flex-end' },
  legendEntry: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(6) },
  square: { width: 8, height: 8 },
  averageLine: {
    width: scaleModerate(12),
    height: 2,
    backgroundColor: appColors.SEMANTIC_INFORMATION_BLUE_DARK,
  },
  details: { flexDirection: 'row', marginLeft: scaleModerate(14), marginTop: scaleModerate(20) },
  detail: { flex: 1, alignItems: 'center' },
  detailTitle: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  detailValue: { flexDirection: 'row' },
});
