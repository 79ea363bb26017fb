import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { AnimatedNumber } from '@/common/charts/AnimatedNumber';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { formatNumber, formatWithUnit } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';
import type { TrendFigure } from './TrendData';

interface TrendMetaValueProps {
  heading: string;
  /** The figure. Undefined if the server has none, or has not answered yet. */
  metaData: TrendFigure | undefined;
}

/** The figure's text for screen readers, with a plus or minus sign instead of the arrow. */
const labelOf = (heading: string, { value, unit, percentageDifference: change }: Partial<TrendFigure>) => {
  const figure = `${heading}: ${formatWithUnit(value, unit)}`;
  return change === undefined ? figure : `${figure}, ${change > 0 ? '+' : ''}${formatNumber(change)}%`;
};

const Change = ({ percentage }: { percentage: number }) => {
  const isIncrease = percentage >= 0;
  return (
    <View style={styles.change}>
      <Icon
        name={isIncrease ? 'caretUp' : 'caretDown'}
        size={scaleModerate(18)}
        color={isIncrease ? appColors.PRIMARY_HALVORN_ORANGE : appColors.PRIMARY_HALVORN_WHITE}
      />
      <AnimatedNumber value={Math.abs(percentage)} unit="%" />
    </View>
  );
};

/** One figure of a time frame, and its change since the previous time frame. */
export const TrendMetaValue = ({ heading, metaData }: TrendMetaValueProps) => {
  const { value, unit, percentageDifference } = metaData ?? {};
  return (
    <View accessible role="img" accessibilityLabel={labelOf(heading, metaData ?? {})} style={styles.column}>
      {value === undefined ? (
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>{formatNumber(value)}</BodyText>
      ) : (
        <AnimatedNumber
          value={value}
          unit={unit && ` ${translateUnit(unit)}`}
          style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}
          numberOfLines={1}
        />
      )}
      {percentageDifference === undefined ? (
        <BodyText>—</BodyText>
      ) : (
        <Change percentage={percentageDifference} />
      )}
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{heading}</BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', gap: scaleModerate(4) },
  change: { flexDirection: 'row', alignItems: 'center' },
});
