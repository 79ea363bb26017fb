import { translate } from '@/i18n/translate';
import { actionLabel } from './actionLabel';
import { IconButton } from './IconButton';

type ShareButtonProps = {
  onSharePress?: () => void;
  /** What the button shares, as read out by a screen reader. */
  what?: string;
};

export const ShareButton = ({ onSharePress, what }: ShareButtonProps) => (
  <IconButton
    name="icon24PxShare"
    onPress={onSharePress}
    accessibilityLabel={actionLabel(translate('common.share'), what)}
  />
);
