import { EulaUrl, PrivacyPolicyUrl, TermsConditionsUrl } from '@/core/config/AppConfig';
import { translate } from '@/i18n/translate';
import { LegalPage } from './LegalPage';

interface LegalSceneProps {
  onBackPress?: () => void;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    settingTsAndCs: LegalSceneProps | undefined;
    settingsPrivacyPolicy: LegalSceneProps | undefined;
    settingsEula: LegalSceneProps | undefined;
  }
}

export const SettingsTsAndCs = ({ onBackPress }: LegalSceneProps) => (
  <LegalPage
    name="settingTsAndCs"
    title={translate('settingsTsAndCs.Terms & Conditions')}
    url={TermsConditionsUrl}
    onBackPress={onBackPress}
  />
);

export const SettingsPrivacyPolicy = ({ onBackPress }: LegalSceneProps) => (
  <LegalPage
    name="settingsPrivacyPolicy"
    title={translate('common.Privacy Policy')}
    url={PrivacyPolicyUrl}
    onBackPress={onBackPress}
  />
);

export const SettingsEula = ({ onBackPress }: LegalSceneProps) => (
  <LegalPage
    name="settingsEula"
    title={translate('common.End User Licence Agreement')}
    url={EulaUrl}
    onBackPress={onBackPress}
  />
);
