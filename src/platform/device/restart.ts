import { reloadAppAsync } from 'expo';
import { getCalendars } from 'expo-localization';

const phoneZone = () => getCalendars()[0]?.timeZone;

/**
 * To be called when the app starts. JavaScript keeps that moment's time zone until a restart. Returns a function
 * that says whether the phone is in another zone now.
 */
export const watchTimeZone = () => {
  const zoneAtStart = phoneZone();
  return () => phoneZone() !== zoneAtStart;
};

export const restartApp = () => reloadAppAsync();
