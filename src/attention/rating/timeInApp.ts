import * as v from 'valibot';
import { retrieveData, storeData, TIME_IN_APP_MILLISECONDS } from '@/core/storage/keyValueStorage';

const TimeInApp = v.object({ totalTime: v.number() });

/** Returns the total time that the user has spent in the app since the sign-in, in milliseconds. */
export const getTimeInApp = async () => {
  const stored = await retrieveData(TIME_IN_APP_MILLISECONDS);
  return v.is(TimeInApp, stored) ? stored.totalTime : 0;
};

/** Adds to the time spent in the app. Resolves to false when that could not be stored. */
export const storeTimeInApp = async (milliseconds: number) =>
  storeData(TIME_IN_APP_MILLISECONDS, { totalTime: (await getTimeInApp()) + milliseconds });
