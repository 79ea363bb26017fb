import type { ReactNode } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { router } from '@/core/router/router';

interface SettingsPageProps {
  scene: SceneKey;
  title: string;
  backLabel?: string;
  onBack?: () => void;
  /** The scene's key unless given. */
  accessibilityLabel?: string;
  children: ReactNode;
}

/** The frame of the settings' screens. */
export const SettingsPage = ({
  scene,
  title,
  backLabel,
  onBack = router.pop,
  accessibilityLabel = scene,
  children,
}: SettingsPageProps) => (
  <TrackedScreen name={scene}>
    <SafeAreaScreen accessibilityLabel={accessibilityLabel}>
      <ScreenHeader
        lightTheme
        headerText={title.toUpperCase()}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={onBack}
        leftAccessibilityLabel={backLabel}
        isRightHidden
      />
      {children}
    </SafeAreaScreen>
  </TrackedScreen>
);
