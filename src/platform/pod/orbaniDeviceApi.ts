import type { OrbaniApi } from './orbaniApi';

/**
 * The newer pods' device interface. A build that has it imports it here in the place of null. It has to run in the app's own
 * script, since a module behind the bridge could call a listener only once.
 */
export const orbaniDeviceApi: OrbaniApi | null = null;
