import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import TermsConditionsLabel from '@/common/legal/TermsConditionsLabel';
import { PageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { AccountCard } from '@/settings/cards/AccountCard';
import { DebugCard } from '@/settings/cards/DebugCard';
import { openSetting } from '@/settings/cards/openSetting';
import { PodCard } from '@/settings/cards/PodCard';
import { SportCard } from '@/settings/cards/SportCard';
import { SupportCard } from '@/settings/cards/SupportCard';
import { UnitsCard } from '@/settings/cards/UnitsCard';
import { SignOutButton } from '@/settings/components/SignOutButton';

/** `hasChoices` says whether there are privacy settings that the user can change. */
const PrivacyCard = ({ hasChoices }: { hasChoices: boolean }) => (
  <SettingsCard icon="lockWhite" heading={translate('settingsScreen.data-and-privacy')}>
    {hasChoices ? (
      <CommandRow
        text={translate('settingsScreen.Manage')}
        additionalText={translate('settingsScreen.data-and-privacy-sub-text')}
        testID="dataAndPrivacyButton"
        onPress={openSetting('dataAndPrivacyScreen', 'Data and Privacy button pressed')}
      />
    ) : (
      <SettingsRow
        textOnly
        text={translate('settingsScreen.my-account')}
        additionalText={translate('settingsScreen.Your team manages this account')}
        maxNumberOfLines={3}
      />
    )}
  </SettingsCard>
);

/** All settings, with the sign-out at the end. */
export const SettingsScreen = () => {
  const isManaged = useAppSelector(({ userData }) => isStrvSubAccount(userData.userType));
  const hasTeam = useAppSelector(({ teams }) => teams.teams.length > 0);
  const isPodPaired = useAppSelector(({ pod }) => pod.pairedPod !== null);
  const isDebugEnabled = useAppSelector(({ userData }) => userData.isRunvikDebugEnabled);
  return (
    <TitledScreen
      scene="settingsScreen"
      title={translate('settingsScreen.Settings')}
      backLabel="settingsScreenBackButton"
    >
      <PageScroll testID="settingScreenScroll" contentContainerStyle={styles.content}>
        <AccountCard />
        {!isManaged && <SportCard />}
        {(isPodPaired || !isManaged) && <PodCard />}
        <HiddenInKioskMode>
          <UnitsCard />
          <SupportCard />
        </HiddenInKioskMode>
        {isDebugEnabled && <DebugCard />}
        <PrivacyCard hasChoices={!isManaged || hasTeam} />
        <View style={styles.footer}>
          <SignOutButton />
          <TermsConditionsLabel
            onTermsConditionsPress={openSetting('settingTsAndCs', 'Terms Button Pressed')}
            onPrivacyPolicyPress={openSetting('settingsPrivacyPolicy', 'Privacy Button Pressed')}
          >
            {translate('settingsScreen.View our')}
          </TermsConditionsLabel>
        </View>
      </PageScroll>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: scaleModerate(24) },
  footer: { marginHorizontal: scaleModerate(16) },
});
