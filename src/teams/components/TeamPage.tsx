import { type ReactNode, useEffect } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { onBackButton } from '@/platform/device/backButton';

interface TeamPageProps {
  scene: SceneKey;
  title: string;
  /** While a change is being saved. */
  isBackDisabled?: boolean;
  /** On a screen that leads only forward. */
  isBackHidden?: boolean;
  children: ReactNode;
}

/** A titled screen whose way back can be closed, for the arrow and for Android's back button alike. */
export const TeamPage = ({ isBackDisabled = false, isBackHidden = false, ...screen }: TeamPageProps) => {
  const isFixed = isBackDisabled || isBackHidden;
  useEffect(() => (isFixed ? onBackButton(() => true) : undefined), [isFixed]);
  return <TitledScreen {...screen} isBackDisabled={isBackDisabled} isBackHidden={isBackHidden} />;
};
