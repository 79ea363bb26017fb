import type { ReactNode } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import ScreenHeader from '@/common/components/ScreenHeader';
import { router } from '@/core/router/router';
import SafeAreaScreen from './SafeAreaScreen';
import TrackedScreen from './TrackedScreen';

interface TitledScreenProps {
  scene: SceneKey;
  title: string;
  backLabel?: string;
  onBack?: () => void;
  isBackHidden?: boolean;
  /** The scene's key unless given. */
  testID?: string;
  /** What analytics call the screen; the scene's key unless given. */
  name?: string;
  children: ReactNode;
}

/** A screen under its title and the arrow that leads back. */
export const TitledScreen = ({
  scene,
  title,
  backLabel,
  onBack = router.pop,
  isBackHidden,
  testID = scene,
  name = scene,
  children,
}: TitledScreenProps) => (
  <TrackedScreen name={name}>
    <SafeAreaScreen testID={testID}>
      <ScreenHeader
        headerText={title}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={onBack}
        leftAccessibilityLabel={backLabel}
        isLeftHidden={isBackHidden}
        isRightHidden
      />
      {children}
    </SafeAreaScreen>
  </TrackedScreen>
);
