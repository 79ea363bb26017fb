import type { OrbaniApi } from './orbaniApi';

/**
 * The newer pods' device interface: a build that has it imports it here instead of null. It must be JavaScript,
 * since a native module can call a listener only once.
 */
export const orbaniDeviceApi: OrbaniApi | null = null;
