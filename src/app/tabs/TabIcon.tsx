import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, type IconName, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

export const TAB_ICON_SIZE = scaleModerate(25);

interface TabIconProps {
  focused: boolean;
  label: string;
  testID: string;
  /** The name of a one-coloured picture. Without it, `children` are drawn instead. */
  icon?: IconName;
  children?: ReactNode;
}

/** A tab's picture over its name. */
export const TabIcon = ({ focused, label, testID, icon, children }: TabIconProps) => {
  const color = focused ? appColors.HALVORN_ORANGE_FF_5500 : appColors.GREYS_GREY_5;
  return (
    <View style={styles.tab} testID={testID}>
      {icon ? <Icon name={icon} size={TAB_ICON_SIZE} color={color} style={styles.picture} /> : children}
      <HalvornText
        style={[appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_2, styles.label, { color }]}
        numberOfLines={1}
      >
        {label}
      </HalvornText>
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { alignItems: 'center', justifyContent: 'center' },
  picture: { margin: scaleModerate(5) },
  label: { width: '100%', textAlign: 'center' },
});
