import { alert } from '@/platform/dialogs/alert';
import { simulatedPods } from '@/platform/memory/podModule';

/** A browser has no such page, and says what a phone would show. */
const standInFor = (page: string) => alert('Phone settings', `A phone opens ${page} here.`, [{ text: 'OK' }]);

export const openSettings = async () => standInFor("the app's page of its settings");

/** Turns the simulated adapter on, as the user of a phone would do there. */
export const openDeviceSettings = async () => simulatedPods.switchAdapter(true);

export const openBluetoothSettings = async () => {
  simulatedPods.switchAdapter(true);
  standInFor('its Bluetooth settings');
};
