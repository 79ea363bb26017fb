import type { SceneKey } from '@/app/sceneTree';
import ScreenHeader from '@/common/components/ScreenHeader';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { hasWayBack } from './hasWayBack';

interface SceneFaultProps {
  scene: SceneKey;
  onRetry: () => void;
}

/** Shown in place of a scene that could not be drawn. */
export const SceneFault = ({ scene, onRetry }: SceneFaultProps) => (
  <SafeAreaScreen>
    <ScreenHeader
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={router.pop}
      isLeftHidden={!hasWayBack(scene)}
      isRightHidden
    />
    <LoadFailedView onRetry={onRetry} message={translate('error.Something doesnt look right')} />
  </SafeAreaScreen>
);
