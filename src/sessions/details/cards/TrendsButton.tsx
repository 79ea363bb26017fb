import ActionButton from '@/common/buttons/ActionButton';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';

interface TrendsButtonProps {
  metricId: MetricKey;
  /** The player whose trends are shown. Defaults to the signed-in user. */
  playerId?: number;
  label: string;
}

export const TrendsButton = ({ metricId, playerId, label }: TrendsButtonProps) => (
  <ActionButton
    secondary
    noFlex
    onPress={() => router.open('profileMetricsTrendScreen', { selectedMetric: metricId, playerId })}
  >
    {label.toUpperCase()}
  </ActionButton>
);
