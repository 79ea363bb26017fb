import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import HeadingCard from '@/common/cards/HeadingCard';
import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import SettingsListItem from '@/common/settingsList/SettingsListItem';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import type { PodRecord } from '@/pod/PodRecord';

interface PodInformationCardProps {
  pod: PodRecord;
  onUnpair: () => void;
  onSetFlightMode: () => void;
  onFactoryReset: () => void;
}

const Row = ({ children }: { children: ReactNode }) => (
  <>
    <View style={styles.line} />
    {children}
  </>
);

const CommandRow = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Row>
    <SettingsListItem
      containerStyle={styles.row}
      settingText={text}
      rightButtonName="angle-right"
      iconSize={24}
      accessibilityLabel={text}
      onPress={onPress}
    />
  </Row>
);

/** Which pod the user has, and what can be done with it. */
export const PodInformationCard = ({ pod, ...commands }: PodInformationCardProps) => (
  <HeadingCard headingText={translate('common.My Halvorn One Pod').toUpperCase()} style={styles.card}>
    <Row>
      <SettingsListItem
        containerStyle={[styles.row, styles.textRow]}
        textOnly
        heading={translate('kinetagInfoScreen.UUID')}
        text={pod.uuid}
        maxNumberOfLines={2}
      />
    </Row>
    {pod.installedFirmwareVersion ? (
      <Row>
        <SettingsListItem
          containerStyle={[styles.row, styles.textRow]}
          textOnly
          heading={translate('common.Firmware Version').toUpperCase()}
          text={pod.installedFirmwareVersion}
        />
      </Row>
    ) : null}
    <HiddenInKioskMode>
      <CommandRow text={translate('common.Unpair Smart Tracker')} onPress={commands.onUnpair} />
      {!pod.isFlightMode && (
        <CommandRow text={translate('common.Set Airplane Mode')} onPress={commands.onSetFlightMode} />
      )}
      <CommandRow text={translate('common.Factory Reset Kinetag')} onPress={commands.onFactoryReset} />
    </HiddenInKioskMode>
  </HeadingCard>
);

const styles = StyleSheet.create({
  card: { margin: scaleModerate(16) },
  row: { minHeight: scaleModerate(56), paddingHorizontal: scaleModerate(16) },
  textRow: { alignItems: 'center', gap: scaleModerate(16) },
  line: { height: 1, marginHorizontal: scaleModerate(16), backgroundColor: appColors.GREYS_GREY_2 },
});
