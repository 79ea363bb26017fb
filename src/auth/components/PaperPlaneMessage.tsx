import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

/** A picture of a paper plane with a heading and a text, for pages about a mailed link. */
export const PaperPlaneMessage = ({ heading, text }: { heading: string; text: string }) => (
  <View style={styles.message}>
    <Icon name="paperPlane" size={scaleModerate(72)} color={appColors.PRIMARY_HALVORN_ORANGE} />
    <BodyText style={styles.heading} isHeading>
      {heading}
    </BodyText>
    <BodyText style={styles.text}>{text}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  message: { alignItems: 'center', paddingVertical: scaleModerate(24) },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    marginTop: scaleModerate(24),
    textAlign: 'center',
  },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginTop: scaleModerate(12),
    textAlign: 'center',
  },
});
