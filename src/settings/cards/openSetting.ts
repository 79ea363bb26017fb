import { ensureOnline } from '@/common/alerts/ensureOnline';
import { openAppSettings } from '@/common/alerts/openAppSettings';
import { router, type SceneWithoutProps } from '@/core/router/router';
import { trackSetting } from './trackSetting';

/** The `onPress` of a row that opens a scene; `label` names the tap in analytics. */
export const openSetting = (scene: SceneWithoutProps, label: string) => () => {
  trackSetting(label);
  router.open(scene);
};

/** Like `openSetting`, for scenes that need the server. */
export const openOnlineSetting = (scene: SceneWithoutProps, label: string) => () => {
  if (ensureOnline()) {
    openSetting(scene, label)();
  }
};

/** The `onPress` of a row that opens the app's page in the phone's own settings. */
export const openPhoneSetting = (label: string) => () => {
  trackSetting(label);
  openAppSettings();
};
