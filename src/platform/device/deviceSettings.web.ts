import { simulatedPods } from '@/platform/memory/podModule';

/** A browser has no such page. */
export const openSettings = async () => {};

/** Turns the simulated adapter on, as the user of a phone would do there. */
export const openBluetoothSettings = async () => simulatedPods.switchAdapter(true);

export const openDeviceSettings = openBluetoothSettings;
