import { alert } from '@/platform/dialogs/alert';
import { simulatedPods } from '@/platform/memory/podModule';

/** A browser has no such settings, so an alert says which page a phone would open. */
const showPlaceholder = (page: string) =>
  alert('Phone settings', `A phone opens ${page} here.`, [{ text: 'OK' }]);

export const openSettings = async () => showPlaceholder("the app's page of its settings");

/** Switches the simulated Bluetooth on, as the user would do in a phone's settings. */
export const openDeviceSettings = async () => simulatedPods.switchAdapter(true);

export const openBluetoothSettings = async () => {
  simulatedPods.switchAdapter(true);
  showPlaceholder('its Bluetooth settings');
};
