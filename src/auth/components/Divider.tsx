import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

/** A word between two horizontal lines. */
export const Divider = ({ children }: { children: string }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <BodyText style={styles.word}>{children.toUpperCase()}</BodyText>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: scaleModerate(12) },
  line: { flex: 1, height: 1, backgroundColor: appColors.GREYS_GREY_3 },
  word: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    marginHorizontal: scaleModerate(16),
  },
});
