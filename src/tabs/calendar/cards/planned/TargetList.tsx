import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { Target } from '@/calendar/DayCards';
import BodyText from '@/common/components/BodyText';
import { MetricView } from '@/common/components/MetricView';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import {
  getMetricDisplayNameLocalised,
  getMetricObjectFromKey,
  getMetricUnitHeading,
  MetricTypes,
} from '@/core/reference/metrics';
import { capitalizeString } from '@/core/text';
import { formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';

/** The server sends no unit with a count. Power plays are the only metric that is one. */
const COUNT_UNIT = MetricTypes.POWER_PLAYS.DefaultUnit;

const unitOf = ({ unit }: Target) => translateUnit(unit || COUNT_UNIT);

const nameOf = ({ metricName }: Target) =>
  capitalizeString(getMetricDisplayNameLocalised(metricName).toLowerCase());

/** A range to reach in a training, on a line of its own. */
const TrainingTarget = ({ target, isFirst }: { target: Target; isFirst: boolean }) => {
  const name = getMetricUnitHeading(target.metricName);
  const isTotal = getMetricObjectFromKey(target.metricName)?.hasTotal ?? true;
  return (
    <View style={[styles.row, !isFirst && styles.divided]}>
      <BodyText style={styles.name}>{isTotal ? translate('common.Total {{0}}', [name]) : name}</BodyText>
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}>
        {[target.targetMinValue, target.targetMaxValue]
          .filter((limit) => limit !== undefined)
          .map(formatNumber)
          .join('-')}
      </BodyText>
      <BodyText style={styles.unit}>{unitOf(target)}</BodyText>
    </View>
  );
};

interface TargetListProps {
  targets: readonly Target[];
  isMatch: boolean;
}

/** The targets of a planned session. Those of a match are single values, which stand side by side. */
export const TargetList = ({ targets, isMatch }: TargetListProps) => (
  <View style={styles.targets}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}>
      {translate('common.Targets')}
    </BodyText>
    <View style={isMatch && styles.sideBySide}>
      {targets.map((target, index) =>
        isMatch ? (
          <MetricView
            key={target.metricName}
            name={nameOf(target)}
            value={target.target}
            unit={unitOf(target)}
          />
        ) : (
          <TrainingTarget key={target.metricName} target={target} isFirst={index === 0} />
        ),
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  targets: { padding: scaleModerate(16) },
  sideBySide: { flexDirection: 'row', marginTop: scaleModerate(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    paddingVertical: scaleModerate(10),
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: appColors.GREYS_GREY_3 },
  name: { flex: 1 },
  unit: { width: scaleModerate(40), marginLeft: scaleModerate(6) },
});
