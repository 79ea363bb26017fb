import type { SceneKey } from '@/app/sceneTree';
import { canReachServer } from '@/common/alerts/canReachServer';
import { openAppSettings } from '@/common/alerts/openAppSettings';
import { router } from '@/core/router/router';
import { trackSetting } from './trackSetting';

/** The settings' own scenes that are opened without properties. */
type SettingScene = Extract<
  SceneKey,
  | 'changeEmail'
  | 'changePassword'
  | 'customerSupport'
  | 'dataAndPrivacyScreen'
  | 'feedback'
  | 'settingProductSupport'
  | 'settingsCustomerSupportInfo'
  | 'settingsDebugScreen'
  | 'settingsPrivacyPolicy'
  | 'settingTsAndCs'
  | 'sportSelectionScreen'
  | 'syncedSessions'
>;

/** The `onPress` of a row that opens a scene; `label` names the tap in analytics. */
export const openSetting = (scene: SettingScene, label: string) => () => {
  trackSetting(label);
  router.open(scene);
};

/** For scenes that are of no use without the server. */
export const openOnlineSetting = (scene: SettingScene, label: string) => () => {
  if (canReachServer()) {
    openSetting(scene, label)();
  }
};

/** For what the phone itself keeps, on the app's page of its settings. */
export const openPhoneSetting = (label: string) => () => {
  trackSetting(label);
  openAppSettings();
};
