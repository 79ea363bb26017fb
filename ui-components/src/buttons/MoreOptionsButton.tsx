import type { StyleProp, ViewStyle } from 'react-native';
import { translate } from '@/i18n/translate';
import { IconButton } from './IconButton';

type MoreOptionsButtonProps = {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export const MoreOptionsButton = (props: MoreOptionsButtonProps) => (
  <IconButton {...props} name="icon24PxMoreMenu" accessibilityLabel={translate('common.Select an Option')} />
);
