import type { StyleProp, ViewStyle } from 'react-native';
import { CircleStatusIndicator } from './CircleStatusIndicator';
import { seenStatus } from './indicatorRules';

interface PodSeenIndicatorProps {
  secondsSinceSeen: number | undefined;
  radius: number;
  style?: StyleProp<ViewStyle>;
}

export const PodSeenIndicator = ({ secondsSinceSeen, ...props }: PodSeenIndicatorProps) => (
  <CircleStatusIndicator {...props} status={seenStatus(secondsSinceSeen)} />
);
