import type { CredentialStore } from '@/platform/storage/credentialStore';

const secrets = new Map<string, string>();

/** Gives the next test a phone that has never been used. */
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
