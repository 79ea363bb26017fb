import type { ReactNode } from 'react';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';

interface TrackedScreenProps {
  /** The scene's key. */
  name: string | undefined;
  /** A screen that is named after this player reports nothing. */
  profileData?: { displayName?: string } | null;
  children: ReactNode;
}

/** Scenes that report their visits by other means, or not at all. */
const screensToIgnore = [
  'homeScreen',
  'sessionCards',
  'profileScreen',
  'trackerScreen',
  'contentHubScreen',
  'pitchCardExpanded',
  'contentHubArticle',
];

/** Wraps a screen's content and reports once that the screen was opened; coming back to it reports nothing. */
const TrackedScreen = ({ name, profileData, children }: TrackedScreenProps) => {
  useOnMount(() => {
    if (name && !screensToIgnore.includes(name) && name !== profileData?.displayName) {
      Analytics.trackScreenView(name);
    }
  });
  return children;
};

export default TrackedScreen;
