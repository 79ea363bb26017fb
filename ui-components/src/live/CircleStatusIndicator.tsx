import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

export enum IndicatorStatus {
  Active = 'active',
  Pending = 'pending',
  Inactive = 'inactive',
}

interface CircleStatusIndicatorProps {
  status: IndicatorStatus;
  radius: number;
  style?: StyleProp<ViewStyle>;
}

const COLORS = {
  [IndicatorStatus.Active]: uiKitColors.SEMANTIC_SUCCESS_GREEN_LIGHT,
  [IndicatorStatus.Pending]: uiKitColors.SEMANTIC_WARNING_YELLOW_LIGHT,
  [IndicatorStatus.Inactive]: uiKitColors.SEMANTIC_ALERT_RED_LIGHT,
};

export const CircleStatusIndicator = ({ status, radius, style }: CircleStatusIndicatorProps) => {
  const size = scaleModerate(2 * radius);
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: COLORS[status] };
  return <View accessible role="img" accessibilityLabel={status} style={[circle, style]} />;
};
