import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface ChevronLinkButtonProps {
  children: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A line that leads somewhere. */
export const ChevronLinkButton = ({
  children,
  onPress,
  style,
  textStyle,
  iconStyle,
}: ChevronLinkButtonProps) => (
  <Touchable style={[styles.row, style]} onPress={onPress}>
    <BodyText style={[styles.text, textStyle]} numberOfLines={1}>
      {children}
    </BodyText>
    <Icon
      name="icon24PxChevronRight"
      size={scaleModerate(16)}
      color={appColors.PRIMARY_HALVORN_ORANGE}
      style={iconStyle}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(4) },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, flexShrink: 1 },
});
