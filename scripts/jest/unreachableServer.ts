/** The app's server address for tests without a network: nothing answers there. */
export const UNREACHABLE_SERVER = 'http://127.0.0.1:9/api';
