import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import sharedStyles from '@/common/styles/sharedStyles';
import { renderSafeArea } from './renderSafeArea';

interface SafeAreaScreenProps {
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children: ReactNode;
}

/** The outermost view of a screen. */
const SafeAreaScreen = ({ style, accessibilityLabel, children }: SafeAreaScreenProps) => (
  <View
    style={[sharedStyles.blackBackgroundScreenStyle, style]}
    accessibilityLabel={accessibilityLabel}
    testID={accessibilityLabel}
  >
    {renderSafeArea(children)}
  </View>
);

export default SafeAreaScreen;
