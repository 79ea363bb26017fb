import type { ReactNode } from 'react';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';

interface TrackedScreenProps {
  /** The scene's key. */
  name: string | undefined;
  /** If the screen is named after this player, its visit is not reported. */
  profileData?: { displayName?: string } | null;
  children: ReactNode;
}

/** These scenes report their visits in another way, or not at all. */
const screensToIgnore = [
  'homeScreen',
  'sessionCards',
  'profileScreen',
  'trackerScreen',
  'contentHubScreen',
  'pitchCardExpanded',
  'contentHubArticle',
];

/**
 * Wraps a screen's content and reports once that the screen was opened. Returning to the screen reports nothing.
 */
const TrackedScreen = ({ name, profileData, children }: TrackedScreenProps) => {
  useOnMount(() => {
    if (name && !screensToIgnore.includes(name) && name !== profileData?.displayName) {
      Analytics.trackScreenView(name);
    }
  });
  return children;
};

export default TrackedScreen;
