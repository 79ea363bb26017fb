import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { CaptureContext } from 'ui-components/images/captureContext';
import BodyText from '@/common/components/BodyText';
import ModalPicker from '@/common/fields/ModalPicker';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { getMetricDisplayNameLocalised, type MetricKey, metricDefinitions } from '@/core/reference/metrics';
import { translate } from '@/i18n/translate';

/** What a metric's card shows: the total of the session, or its value per minute. */
export enum MetricsPerMinFilter {
  TOTAL = 0,
  METRICS_PER_MIN = 1,
}

interface MetricPerMinuteSelectorProps {
  metric: MetricKey;
  /** The selected option. */
  metricsPerMinFilter: MetricsPerMinFilter;
  /** Called when the user selects an option. */
  handleCallback: (filter: MetricsPerMinFilter) => void;
}

/**
 * Switches between total values and values per minute. For top speed, which has no value per minute, it only keeps its
 * space free, so that the rest of the card doesn't move.
 */
export const MetricPerMinuteSelector = ({
  metric,
  metricsPerMinFilter,
  handleCallback,
}: MetricPerMinuteSelectorProps) => {
  const isBeingCaptured = useContext(CaptureContext);
  const options = [
    { value: MetricsPerMinFilter.TOTAL, label: translate('common.Total').toUpperCase() },
    {
      value: MetricsPerMinFilter.METRICS_PER_MIN,
      label: translate('metricPerMinuteSelector.Per minute').toUpperCase(),
    },
  ];
  if (!metricDefinitions[metric].PerMinuteKey) {
    return <View style={styles.space} />;
  }
  return (
    <ModalPicker
      selectedValue={metricsPerMinFilter}
      onValueChange={handleCallback}
      accessibilityLabel={getMetricDisplayNameLocalised(metric)}
      testID="metricPerMinute"
      viewComponent={
        <View style={[styles.space, styles.pill, isBeingCaptured && styles.borderless]}>
          <Icon name="icon24PxChevronDown" size={16} />
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2}>
            {options.find(({ value }) => value === metricsPerMinFilter)?.label}
          </BodyText>
        </View>
      }
    >
      {options.map((option) => ({ ...option, key: option.value }))}
    </ModalPicker>
  );
};

const styles = StyleSheet.create({
  space: { height: scaleModerate(28) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleModerate(4),
    paddingHorizontal: scaleModerate(24),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  borderless: { borderColor: appColors.transparent },
});
