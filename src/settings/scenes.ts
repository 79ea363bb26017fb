import type { SceneLoader } from '@/core/router/SceneLoader';
import { ChangeEmailScreen } from '@/settings/screens/ChangeEmailScreen';
import { ChangePasswordScreen } from '@/settings/screens/ChangePasswordScreen';
import { CoachSettingsScreen } from '@/settings/screens/CoachSettingsScreen';
import { CustomerSupportScreen } from '@/settings/screens/CustomerSupportScreen';
import { DeleteAccountScreen } from '@/settings/screens/DeleteAccountScreen';
import { FeedbackScreen } from '@/settings/screens/FeedbackScreen';
import { SettingsEula, SettingsPrivacyPolicy, SettingsTsAndCs } from '@/settings/screens/legalPages';
import { PodOptionsScreen } from '@/settings/screens/PodOptionsScreen';
import { SettingsCustomerSupportInfoScreen } from '@/settings/screens/SettingsCustomerSupportInfoScreen';
import { SettingsDataAndPrivacyScreen } from '@/settings/screens/SettingsDataAndPrivacyScreen';
import { SettingsDebugScreen } from '@/settings/screens/SettingsDebugScreen';
import { SettingsProductSupportScreen } from '@/settings/screens/SettingsProductSupportScreen';
import { SettingsScreen } from '@/settings/screens/SettingsScreen';

export const settingsScenes = {
  settingsScreen: () => SettingsScreen,
  live_settings_screen: () => CoachSettingsScreen,
  settingsDebugScreen: () => SettingsDebugScreen,
  settingProductSupport: () => SettingsProductSupportScreen,
  settingsCustomerSupportInfo: () => SettingsCustomerSupportInfoScreen,
  changePassword: () => ChangePasswordScreen,
  changeEmail: () => ChangeEmailScreen,
  feedback: () => FeedbackScreen,
  customerSupport: () => CustomerSupportScreen,
  kinetagOptionScreen: () => PodOptionsScreen,
  kinetagKinetagOptionScreen: () => PodOptionsScreen,
  deleteAccountScreen: () => DeleteAccountScreen,
  dataAndPrivacyScreen: () => SettingsDataAndPrivacyScreen,
  settingTsAndCs: () => SettingsTsAndCs,
  settingsPrivacyPolicy: () => SettingsPrivacyPolicy,
  settingsEula: () => SettingsEula,
} satisfies Record<string, SceneLoader>;
