import { isAvailableAsync, requestReview, storeUrl } from 'expo-store-review';
import { isIOS } from '@/platform/device/os';
import { openLink } from '@/platform/links/externalLink';

/**
 * Shows the store's own rating sheet, which never reports the user's answer. Resolves to false if there is none.
 */
export const requestInAppReview = async () => {
  const isPossible = await isAvailableAsync();
  if (isPossible) await requestReview();
  return isPossible;
};

/** Whether this build contains the address of the app's page in the store. */
export const canRateInStore = () => storeUrl() !== null;

/**
 * Opens the app's page in the store, where the user can rate it. Buttons use this, since the store's own rating
 * sheet does not always appear. Resolves to false if the page did not open.
 */
export const rateInStore = async (): Promise<boolean> => {
  const page = storeUrl();
  if (!page) return false;
  const ratingPage = isIOS() ? `${page}${page.includes('?') ? '&' : '?'}action=write-review` : page;
  return openLink(ratingPage).then(
    () => true,
    () => false,
  );
};
