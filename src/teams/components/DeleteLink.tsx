import { StyleSheet } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface DeleteLinkProps {
  text: string;
  onPress: () => void;
}

/** A link to the screen on which the user confirms a deletion. */
export const DeleteLink = ({ text, onPress }: DeleteLinkProps) => (
  <Touchable onPress={onPress} style={styles.link}>
    <BodyText style={styles.text}>{text.toUpperCase()}</BodyText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-end', paddingVertical: scaleModerate(12) },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
    color: appColors.SEMANTIC_ALERT_RED_LIGHT,
  },
});
