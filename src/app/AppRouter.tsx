import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { configureDeepLinks } from '@/app/deepLinks/configureDeepLinks';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { SceneLayers } from '@/app/scenes/SceneLayers';
import { navigationRef, setSceneTree } from '@/core/router/router';
import { sceneTree } from './sceneTree';

setSceneTree(sceneTree);

/** Draws every scene of the app and the layers above them. */
export const AppRouter = () => {
  useEffect(configureDeepLinks, []);
  return (
    <>
      <NavigationContainer ref={navigationRef} theme={DarkTheme} documentTitle={{ enabled: false }}>
        <SceneContainer node={sceneTree} />
      </NavigationContainer>
      <SceneLayers />
    </>
  );
};
