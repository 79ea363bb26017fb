import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import sharedStyles from '@/common/styles/sharedStyles';
import { renderSafeArea } from './renderSafeArea';

interface SafeAreaScreenProps {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** The outermost view of a screen. */
const SafeAreaScreen = ({ style, testID, children }: SafeAreaScreenProps) => (
  <View style={[sharedStyles.blackBackgroundScreenStyle, style]} testID={testID}>
    {renderSafeArea(children)}
  </View>
);

export default SafeAreaScreen;
