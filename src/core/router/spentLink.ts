import { logError } from '@/core/log';
import { credentialStore } from '@/platform/storage/credentialStore';

const SPENT_LINK = 'SPENT_LINK';

/** The key of the sign-in or the invitation that started the app. */
let startKey: string | undefined;

/**
 * Whether the link that started the app has done its work before. Android hands it over again each time the app
 * is reopened from the recent ones.
 */
export const isSpent = async (key: string) => {
  startKey = key;
  return (await credentialStore.get(SPENT_LINK).catch(logError)) === key;
};

/** Says that a link's key has done its work. A sign-out doesn't forget it. */
export const spendLink = async (key: string) => {
  if (key === startKey) {
    await credentialStore.set(SPENT_LINK, key).catch(logError);
  }
};
