import { translate } from '@/i18n/translate';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { KinetagStatusView } from './KinetagStatusView';
import { TrackerPage } from './TrackerPage';

/** The demo can't sync a pod, so the tracker shows a sample instead. */
export const TrackerDemoView = () => (
  <TrackerPage>
    <KinetagStatusView
      isBluetoothOn
      deviceComponentType={DeviceComponentType.STRIVON}
      batteryLevel={100}
      headingText={translate('kinetagRecordingView.Device active')}
      bodyText={translate(
        'common.To start a session make sure your Halvorn One Pod is switched on place in the vest and get moving We will do the rest',
      )}
      buttonText={translate('common.Sync session')}
      buttonDisabled
    />
  </TrackerPage>
);
