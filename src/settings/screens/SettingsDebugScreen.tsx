import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { withFontFile } from 'ui-components/theme/fontStyle';
import { showAlert } from '@/common/alerts/alertUtil';
import BodyText from '@/common/components/BodyText';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { PageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import SettingsToggleItem from '@/common/settingsList/SettingsToggleItem';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { addError, setErrorsEnabled } from '@/core/errors/errorSlice';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { copyText } from '@/platform/device/clipboard';
import { familyOf } from '@/pod/familyOf';
import type { PodRecord } from '@/pod/PodRecord';
import { forcePoll, listSnapshots, podCommands } from '@/settings/debug/podCommands';
import { SnapshotList } from '@/settings/debug/SnapshotList';
import { useIsPodBusy } from '@/tabs/devices/info/withPodBusy';

/** The screen's name in analytics. */
const SCREEN = 'SettingsDebugScreen';

const goBack = () => {
  Analytics.trackEvent(SCREEN, 'Back Button Pressed');
  router.pop();
};

const copyUuid = (uuid: string) =>
  copyText(uuid)
    .then(() =>
      showAlert(
        translate('settingsDebugScreen.Copied'),
        `${translate('settingsDebugScreen.MPU ID')}: ${uuid}`,
      ),
    )
    .catch(logError);

const ErrorSwitch = () => {
  const dispatch = useAppDispatch();
  const isEnabled = useAppSelector(({ error }) => error.enabled);
  const change = (enabled: boolean) => {
    dispatch(setErrorsEnabled(enabled));
    if (enabled) {
      dispatch(addError('Error messages enabled'));
    }
  };
  return (
    <SettingsToggleItem
      containerStyle={styles.errors}
      text="Error messages"
      value={isEnabled}
      onValueChange={change}
    />
  );
};

interface StartPositionInputProps {
  onChange: (start: number) => void;
  isBusy: boolean;
}

const StartPositionInput = ({ onChange, isBusy }: StartPositionInputProps) => (
  <View style={styles.start}>
    <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{'Start Position:'}</BodyText>
    <TextInput
      allowFontScaling={false}
      accessibilityLabel="Start Position"
      inputMode="numeric"
      placeholder="0"
      placeholderTextColor="#ffffff80"
      style={withFontFile(styles.startText)}
      onChangeText={(text) => onChange(Number.parseInt(text, 10) || 0)}
    />
    {isBusy && <BusyIndicator />}
  </View>
);

const PodCommandsCard = ({ pod }: { pod: PodRecord }) => {
  const dispatch = useAppDispatch();
  const isBusy = useIsPodBusy();
  const [start, setStart] = useState(0);
  const [isListOpen, setIsListOpen] = useState(false);

  const getSnapshots = async () => {
    if (await dispatch(listSnapshots(start))) {
      setIsListOpen(true);
    }
  };
  return (
    <SettingsCard heading={translate('settingsDebugScreen.Pod Commands')}>
      <SettingsRow text={pod.uuid} rightButtonName="clone" iconSize={17} onPress={() => copyUuid(pod.uuid)} />
      <StartPositionInput onChange={setStart} isBusy={isBusy} />
      <CommandRow text={translate('settingsDebugScreen.Get Snapshots')} onPress={getSnapshots} />
      <CommandRow text={translate('settingsDebugScreen.Force Poll')} onPress={() => dispatch(forcePoll())} />
      <CommandRow
        text={translate('settingsDebugScreen.Upload Session')}
        onPress={() => setIsListOpen(true)}
      />
      {podCommands.map(({ name, run }) => (
        <CommandRow key={name} text={translate(name)} onPress={() => dispatch(run())} />
      ))}
      <SnapshotList isOpen={isListOpen} onClose={() => setIsListOpen(false)} />
    </SettingsCard>
  );
};

/** Sends single commands to the pod. Only users whom the server has marked as testers can use it. */
export const SettingsDebugScreen = () => {
  const isDebugEnabled = useAppSelector(({ userData }) => userData.isRunvikDebugEnabled);
  const pod = useAppSelector((state) => state.pod.pairedPod);
  return (
    <TitledScreen
      scene="settingsDebugScreen"
      name={SCREEN}
      title={translate('settingsDebugScreen.Debug')}
      onBack={goBack}
    >
      {isDebugEnabled && (
        <PageScroll>
          <ErrorSwitch />
          {pod && familyOf(pod).isOwnBrand && <PodCommandsCard pod={pod} />}
        </PageScroll>
      )}
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  errors: { marginHorizontal: scaleModerate(32), marginBottom: scaleModerate(16) },
  start: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(16),
    minHeight: scaleModerate(56),
    paddingHorizontal: scaleModerate(16),
  },
  startText: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    flex: 1,
    minHeight: scaleModerate(44),
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
