import { HalvornText } from 'ui-components';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectDevicesCount } from './liveSessionSelectors';

/** How many devices were read since the sign-in. */
export const DeviceCount = () => {
  const count = useAppSelector(selectDevicesCount);
  return (
    <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, appTypography.centered]}>
      {count === 1
        ? translate('liveStartScreen.device-found')
        : translate('liveStartScreen.devices-found', [count])}
    </HalvornText>
  );
};
