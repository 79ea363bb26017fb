import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HalvornOneCard, scaleModerate } from 'ui-components';
import { BusyIndicator } from '@/common/components/BusyIndicator';

interface LoadingCardProps {
  title: string;
  /** The style of the card that is loading, so that nothing moves when that card appears. */
  style?: StyleProp<ViewStyle>;
}

/** Shown in place of a card that is still loading. */
export const LoadingCard = ({ title, style }: LoadingCardProps) => (
  <HalvornOneCard title={title} cardContainerStyle={style ?? styles.card}>
    <BusyIndicator containerStyle={styles.busy} />
  </HalvornOneCard>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: scaleModerate(16), marginBottom: scaleModerate(16) },
  busy: { height: scaleModerate(100) },
});
