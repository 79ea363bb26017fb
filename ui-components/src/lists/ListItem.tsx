import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

export type ListItemProps = {
  title?: string;
  value?: string | number;
  style?: StyleProp<ViewStyle>;
};

export const ListItem = ({ title, value, style }: ListItemProps) => (
  <View style={[styles.row, style]}>
    <HalvornText style={[uiKitTypography.BODY_2, styles.title]}>{title}</HalvornText>
    <HalvornText style={[uiKitTypography.BODY_1, styles.value]}>{value}</HalvornText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scaleModerate(12),
  },
  title: {
    flexShrink: 1,
  },
  value: {
    flexShrink: 1,
    textAlign: 'right',
  },
});
