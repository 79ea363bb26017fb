import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { openExternalUrl } from '@/common/alerts/openExternalUrl';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { copyToClipboard } from '@/common/sharing/copyToClipboard';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { StoreUrl } from '@/core/config/AppConfig';
import { isUserKiosk } from '@/core/kiosk';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { familyOf } from '@/pod/familyOf';
import type { PodRecord } from '@/pod/PodRecord';
import { factoryResetPodPress } from '@/tabs/devices/info/factoryResetPodPress';
import { handleSetFlightMode } from '@/tabs/devices/info/handleSetFlightMode';
import { unpairPodPress } from '@/tabs/devices/info/unpairPodPress';
import { useIsPodBusy } from '@/tabs/devices/info/withPodBusy';
import { loadMissingPod } from '@/tabs/devices/trackerThunks';
import { trackSetting } from './trackSetting';

const returnToSettings = () => {
  Analytics.trackEvent(screens.NoKinetagScreen, 'Skip Pressed');
  router.popTo('settingsScreen');
};

const LearnMoreRow = () => (
  <CommandRow
    text={translate('common.Learn more about Halvorn One')}
    onPress={() => {
      trackSetting('Learn More about the Halvorn One Tracker Pressed');
      router.open('kinetagOptionScreen', { onBack: returnToSettings });
    }}
  />
);

/** Shows one of the pod's names. A tap copies it, since support may ask for it. */
const CopyRow = ({ heading, text }: { heading: string; text: string }) => (
  <SettingsRow
    heading={heading}
    text={text}
    maxNumberOfLines={2}
    rightButtonName="clone"
    iconSize={17}
    onPress={() => copyToClipboard(text)}
  />
);

const PodCommands = ({ pod }: { pod: PodRecord }) => {
  const dispatch = useAppDispatch();
  const { isOwnBrand } = familyOf(pod);
  const unpair = () =>
    dispatch(
      unpairPodPress({
        title: translate('common.Unpair Device'),
        question: translate('common.Are you sure you want to unpair your Device?'),
        success: translate('common.Device was unpaired successfully'),
        failure: translate('common.Unable to unpair Device Please try again'),
      }),
    );
  return (
    <>
      <CommandRow text={translate('settingsScreen.Unpair Pod')} onPress={unpair} />
      {isOwnBrand && !pod.isFlightMode && (
        <CommandRow
          text={translate('common.Set Airplane Mode')}
          onPress={() => dispatch(handleSetFlightMode())}
        />
      )}
      {isOwnBrand && (
        <CommandRow
          text={translate('common.Factory Reset Kinetag')}
          onPress={() => dispatch(factoryResetPodPress())}
        />
      )}
    </>
  );
};

const PairedPod = ({ pod }: { pod: PodRecord }) => {
  const isBusy = useIsPodBusy();
  return (
    <>
      <CopyRow heading={translate('settingsScreen.Pod UUID')} text={pod.uuid} />
      <CopyRow heading={translate('settingsScreen.Bluetooth ID')} text={pod.localName || 'Unknown'} />
      {pod.installedFirmwareVersion?.trim() ? (
        <SettingsRow
          textOnly
          heading={translate('common.Firmware Version')}
          text={pod.installedFirmwareVersion}
        />
      ) : null}
      <HiddenInKioskMode>
        <View>
          {/* The buttons are disabled but not removed, so that no other button moves under the user's thumb. */}
          <View
            style={isBusy && styles.disabled}
            aria-hidden={isBusy}
            pointerEvents={isBusy ? 'none' : 'auto'}
          >
            <PodCommands pod={pod} />
          </View>
          {isBusy && <BusyIndicator containerStyle={StyleSheet.absoluteFill} />}
        </View>
        <LearnMoreRow />
      </HiddenInKioskMode>
    </>
  );
};

const NoPod = () => {
  const storeLink = useAppSelector(({ util }) => util.storeLink) || StoreUrl;
  const visitStore = () => {
    // On a kiosk, this shows a message instead, and the tap is not reported.
    if (isUserKiosk()) return;
    trackSetting('Visit Store Button Pressed');
    openExternalUrl(storeLink);
  };
  return (
    <>
      <SettingsRow
        heading={translate('common.Halvorn One Pod')}
        linkButtonName={translate('common.Visit Store')}
        onPress={visitStore}
      />
      <LearnMoreRow />
    </>
  );
};

/** While the pod loads, or if it could not be loaded, the user may have one. */
const selectIsPodUnknown = ({ pod: { silentLoading, noPodReason } }: RootState) =>
  silentLoading || (noPodReason !== null && noPodReason !== 'notYours');

/** Shown while it is not known whether the user has a pod. */
const UnknownPod = () => {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(({ pod }) => pod.silentLoading);
  return isLoading ? (
    <BusyIndicator containerStyle={styles.loading} />
  ) : (
    <LoadFailedView
      message={translate('trackerScreen.Your pod could not be loaded')}
      onRetry={() => dispatch(loadMissingPod())}
    />
  );
};

/** Shows the user's pod, or a link to the store if they have none. */
export const PodCard = () => {
  const pod = useAppSelector((state) => state.pod.pairedPod);
  const isUnknown = useAppSelector(selectIsPodUnknown);
  return (
    <SettingsCard icon="tracker" heading={translate('settingsScreen.Manage Pod')}>
      {pod ? <PairedPod pod={pod} /> : isUnknown ? <UnknownPod /> : <NoPod />}
    </SettingsCard>
  );
};

const styles = StyleSheet.create({
  loading: { padding: scaleModerate(24) },
  disabled: { opacity: 0.3 },
});
