import { StyleSheet, View } from 'react-native';
import { HalvornButton, HalvornOneCard, HalvornText, scaleModerate } from 'ui-components';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { formatNumber } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';

interface CalendarBenchmarkCardProps {
  title: string;
  metrics: readonly { name: string; value: string | number; unit?: string }[];
  /** Left out when the session has no further options. */
  onShowMoreOptionsPress?: () => void;
  buttonTitle: string;
  onShowDetailsPress: () => void;
  testID?: string;
}

/** A session in the calendar that was a benchmark test. */
export const CalendarBenchmarkCard = ({
  title,
  metrics,
  onShowMoreOptionsPress,
  buttonTitle,
  onShowDetailsPress,
  testID,
}: CalendarBenchmarkCardProps) => (
  <HalvornOneCard
    title={title}
    icon={onShowMoreOptionsPress && <MoreOptionsButton onPress={onShowMoreOptionsPress} what={title} />}
    testID={testID}
  >
    <View testID="sessionDetails" style={styles.metrics}>
      {metrics.map(({ name, value, unit }) => (
        <View key={name}>
          <HalvornText style={uiKitTypography.CAPTION_1}>{name}</HalvornText>
          <View style={styles.figure}>
            <HalvornText style={uiKitTypography.HEADING_2}>{formatNumber(value)}</HalvornText>
            <HalvornText style={uiKitTypography.HEADING_4}>{translateUnit(unit)}</HalvornText>
          </View>
        </View>
      ))}
    </View>
    <HalvornButton
      secondary
      noFlex
      icon="icon24PxDetails"
      accessibilityLabel={actionLabel(buttonTitle, title)}
      onPress={onShowDetailsPress}
    >
      {buttonTitle.toUpperCase()}
    </HalvornButton>
  </HalvornOneCard>
);

const styles = StyleSheet.create({
  metrics: { gap: scaleModerate(12), marginBottom: scaleModerate(20) },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: scaleModerate(4) },
});
