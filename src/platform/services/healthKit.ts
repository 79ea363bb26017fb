import { NativeModules } from 'react-native';
import { isIOS, osVersion } from '@/platform/device/os';

/** The owner's data in the phone's health app. Unknown values are missing or null. */
export interface HealthProfile {
  /** Unix seconds. */
  dateOfBirth?: number | null;
  /** Kilograms. */
  weight?: number | null;
  genderId?: number | null;
}

export interface HealthActivity {
  sessionId: number | string;
  caloriesBurned: number | string;
  distanceM: number | string;
  topSpeedMS: number | string;
  powerPlays: number | string;
  sprintDistanceM: number | string;
  /** Unix seconds. */
  start: number | string;
  end: number | string;
  sportId?: number;
}

/** The native module, which only the maker's iOS build contains. */
interface NativeHealthKit {
  initializeHealthKit: () => Promise<unknown>;
  isHealthKitAuthorized: () => Promise<boolean>;
  hasAuthorizationBeenRequested: () => Promise<boolean>;
  getProfileInfo: () => Promise<HealthProfile | false>;
  getWorkoutData: () => Promise<unknown>;
  saveRunvikSessionAsActivity: (...values: (number | undefined)[]) => Promise<unknown>;
}

const nativeHealthKit = (): NativeHealthKit | undefined =>
  isIOS() ? NativeModules.RunvikHealthKit : undefined;

/** The answers are false without the native module, or if iOS is too old for a question. */
export const HealthKitService = {
  initializeHealthKit: async () => nativeHealthKit()?.initializeHealthKit() ?? false,
  isHealthKitAuthorized: async () => (await nativeHealthKit()?.isHealthKitAuthorized()) ?? false,

  hasAuthorizationBeenRequested: async () =>
    osVersion() >= 12 && ((await nativeHealthKit()?.hasAuthorizationBeenRequested()) ?? false),

  getProfileInfo: async () => (await nativeHealthKit()?.getProfileInfo()) ?? false,

  getWorkoutData: async () => osVersion() >= 11 && ((await nativeHealthKit()?.getWorkoutData()) ?? false),

  saveRunvikSessionAsActivity: async (activity: HealthActivity) =>
    nativeHealthKit()?.saveRunvikSessionAsActivity(
      Number(activity.sessionId),
      Number(activity.caloriesBurned),
      Number(activity.distanceM),
      Number(activity.topSpeedMS),
      Number(activity.powerPlays),
      Number(activity.sprintDistanceM),
      Number(activity.start),
      Number(activity.end),
      activity.sportId ?? 0,
    ) ?? false,
};
