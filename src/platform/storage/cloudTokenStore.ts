import { NativeModules } from 'react-native';

interface CloudKeyStore {
  saveAuthToken: (token: string | null) => void;
  getAuthToken: () => Promise<string | null>;
}

/** The native module, which only the maker's iOS build contains. Other builds store no copy. */
const nativeStore = (): CloudKeyStore | undefined => NativeModules.RunvikCloudKitModule;

/** A copy of the session token in the user's own cloud, so that they need not sign in on a new iPhone. */
export const cloudTokenStore = {
  setAuthToken: (token: string | null) => nativeStore()?.saveAuthToken(token),
  getAuthToken: async () => (await nativeStore()?.getAuthToken()) ?? null,
};
