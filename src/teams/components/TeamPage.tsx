import type { ReactNode } from 'react';
import type { SceneKey } from '@/app/sceneTree';
import { LoaderLayer } from '@/common/components/LoaderLayer';
import { TitledScreen } from '@/common/screens/TitledScreen';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';

interface TeamPageProps {
  scene: SceneKey;
  title: string;
  isSaving?: boolean;
  /** For a screen from which the user can only go forward. */
  isBackHidden?: boolean;
  children: ReactNode;
}

/** A titled screen that shows or changes a team. */
export const TeamPage = ({ isSaving = false, isBackHidden = false, children, ...screen }: TeamPageProps) => {
  useBlockedBackButton(isBackHidden);
  return (
    <TitledScreen {...screen} isBackHidden={isBackHidden}>
      {children}
      {isSaving && <LoaderLayer />}
    </TitledScreen>
  );
};
