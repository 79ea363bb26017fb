import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import type { Comparison } from './metricComparisons';

interface MetricComparisonRowProps {
  label: string;
  comparison: Comparison;
  unit: string;
  skipAnimation: boolean;
  /** Shown below the value, such as the game format that a target is for. */
  caption?: string;
}

const VERDICT_STYLES = {
  better: { icon: 'arrowUp', color: appColors.SEMANTIC_SUCCESS_GREEN_LIGHT },
  worse: { icon: 'arrowDown', color: appColors.SEMANTIC_ALERT_RED_LIGHT },
} as const;

/** Shows the target, best or average value, and how far the session's value is from it. */
export const MetricComparisonRow = ({
  label,
  comparison: { value, maxValue, difference, sign, verdict },
  unit,
  skipAnimation,
  caption,
}: MetricComparisonRowProps) => {
  const verdictStyle = verdict && VERDICT_STYLES[verdict];
  return (
    <View style={styles.row}>
      <BodyText style={styles.label}>{label}</BodyText>
      <View style={styles.line}>
        <View style={styles.values}>
          <AnimatedNumber value={value} skipAnimation={skipAnimation} style={styles.value} />
          {maxValue !== undefined && (
            <AnimatedNumber value={maxValue} sign=" - " skipAnimation={skipAnimation} style={styles.value} />
          )}
          {value !== undefined && <BodyText style={styles.unit}>{unit}</BodyText>}
        </View>
        {verdictStyle && <Icon name={verdictStyle.icon} color={verdictStyle.color} />}
        {difference !== undefined && (
          <AnimatedNumber
            value={difference}
            sign={sign}
            unit={` ${unit}`.trimEnd()}
            skipAnimation={skipAnimation}
            style={[styles.difference, verdictStyle && { color: verdictStyle.color }]}
          />
        )}
      </View>
      {caption !== undefined && <BodyText style={styles.caption}>{caption}</BodyText>}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { marginTop: scaleModerate(16) },
  label: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
  line: { flexDirection: 'row', alignItems: 'center' },
  values: { flex: 1, flexDirection: 'row', alignItems: 'baseline' },
  value: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
  unit: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginLeft: scaleModerate(4) },
  difference: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  caption: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: appColors.GREYS_GREY_5,
  },
});
