import { reloadAppAsync } from 'expo';
import { getCalendars } from 'expo-localization';

const phoneZone = () => getCalendars()[0]?.timeZone;

/** To be called when the app starts: its script engine keeps that zone. Returns how to ask whether the phone has left it. */
export const watchTimeZone = () => {
  const zoneAtStart = phoneZone();
  return () => phoneZone() !== zoneAtStart;
};

export const restartApp = () => reloadAppAsync();
