import { StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

/** Covers a chart without data. */
export const TrendNoDataOverlay = ({ title, description }: { title: string; description: string }) => (
  <View style={styles.layer}>
    <Icon name="lockWhite" size={scaleByHeight(32)} />
    <BodyText style={styles.title} isHeading>
      {title}
    </BodyText>
    <BodyText style={styles.description}>{description}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '12%',
    // Without this background, the chart's lines would run through the words.
    backgroundColor: `${appColors.PRIMARY_HALVORN_BLACK}b3`,
  },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginVertical: scaleByHeight(12) },
  description: { textAlign: 'center' },
});
