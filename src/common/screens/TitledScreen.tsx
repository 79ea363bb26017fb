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
  /** By default, this is the scene's key. */
  testID?: string;
  /** The screen's name in analytics. By default, it is the scene's key. */
  name?: string;
  children: ReactNode;
}

/** A screen with a title and a back arrow above its content. */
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
