import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { CoveredView } from 'ui-components/layers/CoveredView';
import { configureDeepLinks } from '@/app/deepLinks/configureDeepLinks';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { SceneLayers } from '@/app/scenes/SceneLayers';
import { useOnMount } from '@/common/useOnMount';
import { navigationRef, sceneLayers, sceneSteps, setSceneTree } from '@/core/router/router';
import { leaveScenesByBackButton } from '@/platform/device/backButton';
import { sceneTree } from './sceneTree';

setSceneTree(sceneTree);

/** Draws every scene of the app and the layers above them. */
export const AppRouter = ({ isCovered = false }: { isCovered?: boolean }) => {
  const layers = useSyncExternalStore(sceneLayers.listen, sceneLayers.get, sceneLayers.get);
  useOnMount(configureDeepLinks);
  useOnMount(() => leaveScenesByBackButton(sceneSteps));
  return (
    <>
      <CoveredView isCovered={isCovered || layers.length > 0}>
        <NavigationContainer ref={navigationRef} theme={DarkTheme} documentTitle={{ enabled: false }}>
          <SceneContainer node={sceneTree} />
        </NavigationContainer>
      </CoveredView>
      <SceneLayers />
    </>
  );
};
