import { canReachServer } from '@/common/alerts/canReachServer';
import { openAppSettings } from '@/common/alerts/openAppSettings';
import { type PlainScene, router } from '@/core/router/router';
import { trackSetting } from './trackSetting';

/** The `onPress` of a row that opens a scene; `label` names the tap in analytics. */
export const openSetting = (scene: PlainScene, label: string) => () => {
  trackSetting(label);
  router.open(scene);
};

/** For scenes that are of no use without the server. */
export const openOnlineSetting = (scene: PlainScene, label: string) => () => {
  if (canReachServer()) {
    openSetting(scene, label)();
  }
};

/** The `onPress` of a row that opens the app's page in the phone's own settings. */
export const openPhoneSetting = (label: string) => () => {
  trackSetting(label);
  openAppSettings();
};
