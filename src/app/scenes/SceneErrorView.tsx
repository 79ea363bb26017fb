import type { SceneKey } from '@/app/sceneTree';
import ScreenHeader from '@/common/components/ScreenHeader';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { canGoBack } from './canGoBack';

interface SceneErrorViewProps {
  scene: SceneKey;
  onRetry: () => void;
}

/** Shown in place of a scene that could not be drawn. */
export const SceneErrorView = ({ scene, onRetry }: SceneErrorViewProps) => (
  <SafeAreaScreen>
    <ScreenHeader
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={router.pop}
      isLeftHidden={!canGoBack(scene)}
      isRightHidden
    />
    <LoadFailedView onRetry={onRetry} message={translate('error.Something doesnt look right')} />
  </SafeAreaScreen>
);
