import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { configureDeepLinks } from '@/app/deepLinks/configureDeepLinks';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { SceneLayers } from '@/app/scenes/SceneLayers';
import { useOnMount } from '@/common/useOnMount';
import { navigationRef, sceneSteps, setSceneTree } from '@/core/router/router';
import { leaveScenesByBackButton } from '@/platform/device/backButton';
import { sceneTree } from './sceneTree';

setSceneTree(sceneTree);

/** Draws every scene of the app and the layers above them. */
export const AppRouter = () => {
  useOnMount(configureDeepLinks);
  useOnMount(() => leaveScenesByBackButton(sceneSteps));
  return (
    <>
      <NavigationContainer ref={navigationRef} theme={DarkTheme} documentTitle={{ enabled: false }}>
        <SceneContainer node={sceneTree} />
      </NavigationContainer>
      <SceneLayers />
    </>
  );
};
