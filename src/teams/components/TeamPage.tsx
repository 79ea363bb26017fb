import { type ReactNode, useEffect } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { router } from '@/core/router/router';
import { onBackButton } from '@/platform/device/backButton';

interface TeamPageProps {
  scene: SceneKey;
  title: string;
  /** The user waits for what he has started, or has no way back. */
  isBackDisabled?: boolean;
  isBackHidden?: boolean;
  children: ReactNode;
}

/** The frame of the screens that show or change a team. */
export const TeamPage = ({
  scene,
  title,
  isBackDisabled = false,
  isBackHidden = false,
  children,
}: TeamPageProps) => {
  const isFixed = isBackDisabled || isBackHidden;
  useEffect(() => (isFixed ? onBackButton(() => true) : undefined), [isFixed]);
  return (
    <TrackedScreen name={scene}>
      <SafeAreaScreen accessibilityLabel={scene}>
        <ScreenHeader
          lightTheme
          headerText={title.toUpperCase()}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={router.pop}
          isLeftDisabled={isBackDisabled}
          isLeftHidden={isBackHidden}
          isRightHidden
        />
        {children}
      </SafeAreaScreen>
    </TrackedScreen>
  );
};
