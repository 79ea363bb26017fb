import type { HealthActivity, HealthProfile } from './healthKit';

/** A browser has no health app. */
export const HealthKitService = {
  initializeHealthKit: async () => false,
  isHealthKitAuthorized: async () => false,
  hasAuthorizationBeenRequested: async () => false,
  getProfileInfo: async (): Promise<HealthProfile | false> => false,
  getWorkoutData: async () => false,
  saveRunvikSessionAsActivity: async (_activity: HealthActivity) => false,
};
