import { translate } from '@/i18n/translate';
import { actionOn } from './actionOn';
import { IconButton } from './IconButton';

type ShareButtonProps = {
  onSharePress?: () => void;
  /** What it shares, for those who can't see it. */
  what?: string;
};

export const ShareButton = ({ onSharePress, what }: ShareButtonProps) => (
  <IconButton
    name="icon24PxShare"
    onPress={onSharePress}
    accessibilityLabel={actionOn(translate('common.share'), what)}
  />
);
