import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { translate } from '@/i18n/translate';
import type { PodRecord } from '@/pod/PodRecord';

interface PodInformationCardProps {
  pod: PodRecord;
  onUnpair: () => void;
  onSetFlightMode: () => void;
  onFactoryReset: () => void;
}

/** Which pod the user has, and what can be done with it. */
export const PodInformationCard = ({ pod, ...commands }: PodInformationCardProps) => (
  <SettingsCard heading={translate('common.My Halvorn One Pod').toUpperCase()}>
    <SettingsRow
      textOnly
      heading={translate('kinetagInfoScreen.UUID')}
      text={pod.uuid}
      maxNumberOfLines={2}
    />
    {pod.installedFirmwareVersion ? (
      <SettingsRow
        textOnly
        heading={translate('common.Firmware Version').toUpperCase()}
        text={pod.installedFirmwareVersion}
      />
    ) : null}
    <HiddenInKioskMode>
      <CommandRow text={translate('common.Unpair Smart Tracker')} onPress={commands.onUnpair} />
      {!pod.isFlightMode && (
        <CommandRow text={translate('common.Set Airplane Mode')} onPress={commands.onSetFlightMode} />
      )}
      <CommandRow text={translate('common.Factory Reset Kinetag')} onPress={commands.onFactoryReset} />
    </HiddenInKioskMode>
  </SettingsCard>
);
