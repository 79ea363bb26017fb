import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { Icon } from 'ui-components/images/Icon';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

type RadioButtonProps = {
  displayText?: string;
  isSelected?: boolean;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const RadioButton = ({
  displayText,
  isSelected = false,
  onPress,
  containerStyle,
  textStyle,
}: RadioButtonProps) => (
  <Touchable
    style={[styles.touch, containerStyle]}
    hitSlop={HIT_SLOP}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={isSelected}
  >
    <View style={styles.row}>
      <Icon
        name={isSelected ? 'componentsRadioButtonOn' : 'componentsRadioButtonOff'}
        style={styles.picture}
      />
      <HalvornText style={[styles.text, textStyle]}>{displayText}</HalvornText>
    </View>
    <View style={styles.rule} />
  </Touchable>
);

/** The user can also tap the margin above the row. */
const HIT_SLOP = { top: 12 };

const styles = StyleSheet.create({
  touch: {
    marginTop: scaleModerate(40),
  },
  row: {
    flexDirection: 'row',
  },
  picture: {
    alignSelf: 'center',
    marginLeft: scaleModerate(22),
    marginRight: scaleModerate(16),
  },
  text: {
    flexShrink: 1,
    alignSelf: 'center',
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  },
  rule: {
    height: 1,
    marginTop: scaleModerate(16),
    opacity: 0.4,
    backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE,
  },
});
