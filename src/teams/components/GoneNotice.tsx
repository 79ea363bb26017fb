import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';

/** A message in place of a team or squad that somebody has deleted. */
export const GoneNotice = ({ children }: { children: string }) => (
  <BodyText style={styles.text}>{children}</BodyText>
);

const styles = StyleSheet.create({
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    marginVertical: 'auto',
    padding: scaleModerate(24),
    textAlign: 'center',
  },
});
