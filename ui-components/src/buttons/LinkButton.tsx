import { StyleSheet } from 'react-native';
import { HalvornText, type HalvornTextProps } from 'ui-components/text/HalvornText';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

type LinkButtonProps = Pick<HalvornTextProps, 'children' | 'onPress'> & {
  textStyle?: HalvornTextProps['style'];
};

/** The link is a text component, so that it can be used inside a sentence. */
export const LinkButton = ({ children, onPress, textStyle }: LinkButtonProps) => (
  <HalvornText style={[styles.link, textStyle, styles.underlined]} onPress={onPress}>
    {children}
  </HalvornText>
);

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-end',
    ...uiKitTypography.MARK_PRO_LIGHT_THEME_LINK_PRIMARY_LINK,
  },
  underlined: {
    textDecorationLine: 'underline',
  },
});
