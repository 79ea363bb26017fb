import { StyleSheet, View } from 'react-native';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';

/** A note over an empty pitch. */
export const PitchNote = ({ children }: { children: string }) => (
  <View style={styles.middle}>
    <BodyText style={styles.note}>{children}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  note: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    padding: 4,
    textAlign: 'center',
    backgroundColor: '#00000040',
  },
});
