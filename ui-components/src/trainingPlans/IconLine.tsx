import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

interface IconLineProps {
  icon: IconName;
  children: string;
  textStyle?: StyleProp<TextStyle>;
}

export const IconLine = ({ icon, children, textStyle }: IconLineProps) => (
  <View style={styles.line}>
    <Icon name={icon} size={scaleModerate(20)} />
    <HalvornText style={[styles.text, textStyle]}>{children}</HalvornText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8) },
  text: { ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flexShrink: 1 },
});
