import { StyleSheet } from 'react-native';
import { HalvornOneCard, scaleModerate } from 'ui-components';
import { BusyIndicator } from '@/common/components/BusyIndicator';

/** Stands for a card whose content is on its way. */
export const LoadingCard = ({ title }: { title: string }) => (
  <HalvornOneCard title={title} cardContainerStyle={styles.card}>
    <BusyIndicator containerStyle={styles.busy} />
  </HalvornOneCard>
);

const styles = StyleSheet.create({
  card: { margin: scaleModerate(20) },
  busy: { height: scaleModerate(100) },
});
