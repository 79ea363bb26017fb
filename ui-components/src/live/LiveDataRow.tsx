import { StyleSheet, View } from 'react-native';
import { ProgressBar } from 'ui-components/tabs/ProgressBar';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { PodSeenIndicator } from './PodSeenIndicator';

interface LiveDataRowProps {
  name: string;
  secondsSinceSeen: number | undefined;
  metricValue: string | number;
  metricUnit: string;
  progressPercent: number;
}

export const LiveDataRow = ({
  name,
  secondsSinceSeen,
  metricValue,
  metricUnit,
  progressPercent,
}: LiveDataRowProps) => (
  <View style={styles.column}>
    <View style={styles.row}>
      <PodSeenIndicator secondsSinceSeen={secondsSinceSeen} radius={4} />
      <HalvornText style={[uiKitTypography.BODY_2, styles.name]} numberOfLines={1}>
        {name}
      </HalvornText>
      <HalvornText style={[uiKitTypography.LABEL_2, styles.value]}>
        {`${metricValue} ${metricUnit}`}
      </HalvornText>
    </View>
    <ProgressBar progressPercent={progressPercent} accessibilityLabel={name} />
  </View>
);

const styles = StyleSheet.create({
  column: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8), marginBottom: scaleModerate(6) },
  name: { flex: 1 },
  value: { textAlign: 'right' },
});
