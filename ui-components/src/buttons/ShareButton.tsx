import { translate } from '@/i18n/translate';
import { IconButton } from './IconButton';

type ShareButtonProps = { onSharePress?: () => void };

export const ShareButton = ({ onSharePress }: ShareButtonProps) => (
  <IconButton name="icon24PxShare" onPress={onSharePress} accessibilityLabel={translate('common.share')} />
);
