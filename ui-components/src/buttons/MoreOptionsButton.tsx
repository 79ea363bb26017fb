import type { StyleProp, ViewStyle } from 'react-native';
import { translate } from '@/i18n/translate';
import { actionLabel } from './actionLabel';
import { IconButton } from './IconButton';

type MoreOptionsButtonProps = {
  onPress?: () => void;
  /** What the options are for, as read out by a screen reader. */
  what?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export const MoreOptionsButton = ({ what, ...props }: MoreOptionsButtonProps) => (
  <IconButton
    {...props}
    name="icon24PxMoreMenu"
    accessibilityLabel={actionLabel(translate('common.More options'), what)}
  />
);
