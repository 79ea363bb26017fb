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

export enum MetricsPerMinFilter {
  TOTAL = 0,
  METRICS_PER_MIN = 1,
}

interface MetricPerMinuteSelectorProps {
  metric: MetricKey;
  metricsPerMinFilter: MetricsPerMinFilter;
  handleCallback: (filter: MetricsPerMinFilter) => void;
}

/**
 * Switches between total values and values per minute. It is hidden for top speed, which has no value per minute.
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
    return <View style={styles.place} />;
  }
  return (
    <ModalPicker
      selectedValue={metricsPerMinFilter}
      onValueChange={handleCallback}
      accessibilityLabel={getMetricDisplayNameLocalised(metric)}
      testID="metricPerMinute"
      viewComponent={
        <View style={[styles.place, styles.pill, isBeingCaptured && styles.plain]}>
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
  place: { height: scaleModerate(28) },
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
  plain: { borderColor: appColors.transparent },
});
