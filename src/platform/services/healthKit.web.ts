import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import type { HealthActivity, HealthProfile } from './healthKit';

/** The simulated owner of the phone. */
const OWNER: HealthProfile = {
  dateOfBirth: new Date(2001, 5, 12).getTime() / 1000,
  weight: 78.4,
  genderId: 1,
};

/** The owner's answer; undefined until they are asked, which a health app does once. */
let isAllowed: boolean | undefined;

const askOwner = () =>
  new Promise<boolean>((resolve) =>
    alert('Health', 'May Halvorn One read your birth date, weight and sex, and add your sessions?', [
      { text: "Don't Allow", style: 'cancel', onPress: () => resolve(false) },
      { text: 'Allow', onPress: () => resolve(true) },
    ]),
  );

/** Simulates the iPhone's health app when the page shows the iOS look. A reload forgets the owner's answer. */
export const HealthKitService = {
  initializeHealthKit: async () => {
    if (isIOS()) {
      isAllowed ??= await askOwner();
    }
    return isIOS();
  },
  isHealthKitAuthorized: async () => isAllowed === true,
  hasAuthorizationBeenRequested: async () => isAllowed !== undefined,
  getProfileInfo: async () => isAllowed === true && OWNER,
  getWorkoutData: async () => false,
  saveRunvikSessionAsActivity: async ({ distanceM, start, end }: HealthActivity) => {
    if (!isAllowed) {
      return false;
    }
    const minutes = Math.round((Number(end) - Number(start)) / 60);
    alert('Health', `Has a new activity: ${minutes} minutes, ${Math.round(Number(distanceM))} metres.`, [
      { text: 'OK' },
    ]);
    return true;
  },
};
