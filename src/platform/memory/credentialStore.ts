import type { CredentialStore } from '@/platform/storage/credentialStore';

const secrets = new Map<string, string>();

/** Clears the credentials, so that the next test starts with a new phone. */
export const forgetCredentials = () => secrets.clear();

/** The credential store of tests. */
export const credentialStore: CredentialStore = {
  get: async (name) => secrets.get(name) ?? null,
  set: async (name, secret) => {
    secrets.set(name, secret);
  },
  remove: async (name) => {
    secrets.delete(name);
  },
};
