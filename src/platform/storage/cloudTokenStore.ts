import { NativeModules } from 'react-native';

interface CloudKeyStore {
  saveAuthToken: (token: string | null) => void;
  getAuthToken: () => Promise<string | null>;
}

/** Part of the iOS build; every other build goes without the copy. */
const nativeStore = (): CloudKeyStore | undefined => NativeModules.RunvikCloudKitModule;

/** The token's copy in the user's own cloud, which brings a new iPhone in without a sign-in. */
export const cloudTokenStore = {
  setAuthToken: (token: string | null) => nativeStore()?.saveAuthToken(token),
  getAuthToken: async () => (await nativeStore()?.getAuthToken()) ?? null,
};
