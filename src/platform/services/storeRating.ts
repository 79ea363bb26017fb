import { isAvailableAsync, requestReview, storeUrl } from 'expo-store-review';
import { openLink } from '@/platform/links/externalLink';

/** Shows the store's own sheet, which keeps the user's answer to itself. False where there is none. */
export const askInApp = async () => {
  const isPossible = await isAvailableAsync();
  if (isPossible) await requestReview();
  return isPossible;
};

/** The page's address stands in the app's configuration, once for each store. */
const openStorePage = async () => {
  const page = storeUrl();
  if (page) await openLink(page);
  return page !== null;
};

/** Lets the user rate the app in the store's own dialog, else on its page there. False: neither opened. */
export const rateInStore = async (): Promise<boolean> => {
  const isAsked = await askInApp().catch(() => false);
  return isAsked || openStorePage().catch(() => false);
};
