import { StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';

/** Covers a chart without data. */
export const TrendNoDataOverlay = ({ title, description }: { title: string; description: string }) => (
  <View style={styles.layer}>
    <Icon name="lockWhite" size={scaleByHeight(32)} />
    <BodyText style={styles.title}>{title}</BodyText>
    <BodyText style={styles.description}>{description}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '10%',
  },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginVertical: scaleByHeight(12) },
  description: { textAlign: 'center' },
});
