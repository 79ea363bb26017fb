import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, scaleModerate } from 'ui-components';
import { ArrowDirection, getArrowDirectionColor } from 'ui-components/cards/ArrowDirection';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { LevelBar } from '@/common/charts/LevelBar';
import { round } from '@/core/figures';
import { formatNumber, getLocaleDateFromUnixSeconds } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import type { BenchmarkComparisonEntry } from './comparison';

const Difference = ({ percentage }: { percentage: number }) => {
  const direction = percentage > 0 ? ArrowDirection.Up : ArrowDirection.Down;
  const color = getArrowDirectionColor(direction);
  return (
    <>
      <View style={styles.difference}>
        <Icon name={direction} size={16} color={color} />
        <HalvornText style={{ color }}>{`${formatNumber(percentage)}%`}</HalvornText>
      </View>
      <HalvornText style={uiKitTypography.CAPTION_2}>
        {`(${translate('common.vs')} ${translate('benchmarkDetailsScreen.Initial')})`}
      </HalvornText>
    </>
  );
};

/** The labels of the axis: the highest value, and half of it. */
const Axis = ({ highest }: { highest: number }) => (
  <View style={styles.axis} aria-hidden>
    {[highest, highest / 2].map((value, index) => (
      <View key={index === 0 ? 'top' : 'middle'} style={styles.line}>
        <HalvornText style={styles.axisText}>{formatNumber(round(value, 2))}</HalvornText>
      </View>
    ))}
  </View>
);

/** The tests side by side, each as high as its value. */
export const ComparisonBars = ({ entries }: { entries: readonly BenchmarkComparisonEntry[] }) => (
  <View>
    <Axis highest={Math.max(...entries.map(({ value = 0 }) => value))} />
    <View style={styles.row}>
      {entries.map(({ name, test, value, unit, percentage, percentageDifference }) => (
        <View key={name} style={styles.entry}>
          <View style={styles.bar}>
            <LevelBar percentage={percentage} width={scaleModerate(8)} />
          </View>
          <HalvornText style={[uiKitTypography.CAPTION_2, styles.name]}>{translate(name)}</HalvornText>
          <HalvornText style={uiKitTypography.CAPTION_1}>
            {getLocaleDateFromUnixSeconds(test.startTimestamp)}
          </HalvornText>
          <HalvornText style={uiKitTypography.HEADING_2} numberOfLines={1}>
            {formatNumber(value)}
          </HalvornText>
          <HalvornText style={uiKitTypography.CAPTION_1}>{translateUnit(unit) || ' '}</HalvornText>
          {percentageDifference ? <Difference percentage={percentageDifference} /> : null}
        </View>
      ))}
    </View>
  </View>
);

const HEIGHT = scaleModerate(153);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  entry: { flex: 1, alignItems: 'center' },
  bar: {
    alignSelf: 'stretch',
    alignItems: 'center',
    height: HEIGHT,
    borderBottomWidth: 1,
    borderBottomColor: uiKitColors.GREYS_GREY_3,
  },
  name: { marginTop: scaleModerate(8) },
  difference: { flexDirection: 'row', alignItems: 'center', marginTop: scaleModerate(4) },
  axis: { position: 'absolute', left: 0, right: 0, height: HEIGHT },
  line: { flex: 1, borderTopWidth: 1, borderStyle: 'dotted', borderTopColor: uiKitColors.GREYS_GREY_2 },
  axisText: { ...uiKitTypography.CAPTION_1, color: uiKitColors.GREYS_GREY_5 },
});
