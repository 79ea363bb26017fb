import type { SceneLoader } from '@/core/router/SceneLoader';
import { SettingsEula, SettingsPrivacyPolicy, SettingsTsAndCs } from '@/settings/screens/legalPages';
import { SettingsScreen } from '@/settings/screens/SettingsScreen';

export const settingsScenes = {
  settingsScreen: () => SettingsScreen,
  // A coach needs his way out too.
  live_settings_screen: () => SettingsScreen,
  settingTsAndCs: () => SettingsTsAndCs,
  settingsPrivacyPolicy: () => SettingsPrivacyPolicy,
  settingsEula: () => SettingsEula,
} satisfies Record<string, SceneLoader>;
