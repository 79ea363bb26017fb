import { translate } from '@/i18n/translate';
import { IconButton } from './IconButton';

type ShareButtonProps = {
  onSharePress?: () => void;
  /** What it shares, for those who hear several such buttons on one screen. */
  what?: string;
};

export const ShareButton = ({ onSharePress, what }: ShareButtonProps) => (
  <IconButton
    name="icon24PxShare"
    onPress={onSharePress}
    accessibilityLabel={[translate('common.share'), what].filter(Boolean).join(': ')}
  />
);
