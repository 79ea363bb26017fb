import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigationRef, setSceneTree } from '../router/router';
import { configureDeepLinks } from './deepLinks/configureDeepLinks';
import { SceneContainer } from './scenes/SceneContainer';
import { SceneLayers } from './scenes/SceneLayers';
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
