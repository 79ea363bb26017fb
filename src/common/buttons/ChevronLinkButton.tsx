import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface ChevronLinkButtonProps {
  children: string;
  /** Leave this out in a card that is itself a button. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A text link with a chevron. */
export const ChevronLinkButton = ({ children, onPress, style, textStyle }: ChevronLinkButtonProps) => {
  const content = (
    <>
      <BodyText style={[styles.text, textStyle]} numberOfLines={2}>
        {children}
      </BodyText>
      <Icon name="icon24PxChevronRight" size={scaleModerate(16)} color={appColors.PRIMARY_HALVORN_ORANGE} />
    </>
  );
  return onPress ? (
    <Touchable style={[styles.row, style]} onPress={onPress}>
      {content}
    </Touchable>
  ) : (
    <View style={[styles.row, style]}>{content}</View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(12) },
  text: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, flexShrink: 1 },
});
