import type { ReactNode } from 'react';
import { type Insets, type LayoutChangeEvent, Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface TabProps {
  isSelected: boolean;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  hitSlop?: Insets;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One tab of a row of tabs. The view around the tabs needs the role "tablist" and `tabKeyboardProps`. */
export const Tab = ({ isSelected, onPress, accessibilityLabel, ...rest }: TabProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    aria-label={accessibilityLabel}
    disabled={!onPress}
    onPress={onPress}
    {...rest}
  />
);
