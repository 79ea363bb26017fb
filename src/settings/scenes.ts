import type { SceneLoader } from '@/core/router/SceneLoader';
import { SettingsEula, SettingsPrivacyPolicy, SettingsTsAndCs } from '@/settings/screens/legalPages';
import { SettingsDataAndPrivacyScreen } from '@/settings/screens/SettingsDataAndPrivacyScreen';
import { SettingsScreen } from '@/settings/screens/SettingsScreen';

export const settingsScenes = {
  settingsScreen: () => SettingsScreen,
  // A coach needs his way out too.
  live_settings_screen: () => SettingsScreen,
  dataAndPrivacyScreen: () => SettingsDataAndPrivacyScreen,
  settingTsAndCs: () => SettingsTsAndCs,
  settingsPrivacyPolicy: () => SettingsPrivacyPolicy,
  settingsEula: () => SettingsEula,
} satisfies Record<string, SceneLoader>;
