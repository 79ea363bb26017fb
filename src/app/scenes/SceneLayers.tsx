import {
  createNavigatorFactory,
  DarkTheme,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { sceneLayers } from '@/core/router/router';
import { SceneFrame } from './SceneFrame';

/** Draws its only scene without a background, so that the scenes below stay visible. */
const TransparentNavigator = ({ children }: { children: ReactNode }) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>;
};

const Layer = createNavigatorFactory(TransparentNavigator)();

/**
 * The layers above all scenes: the splash, and pages that open over any scene. Each has a navigation container,
 * since its screen may use React Navigation's hooks.
 */
export const SceneLayers = () => {
  const layers = useSyncExternalStore(sceneLayers.listen, sceneLayers.get, sceneLayers.get);
  return layers.map(({ key, props }) => (
    <View key={key} aria-modal style={StyleSheet.absoluteFill}>
      <NavigationContainer theme={DarkTheme} documentTitle={{ enabled: false }}>
        <Layer.Navigator>
          <Layer.Screen name={key}>{() => <SceneFrame scene={key} params={props} />}</Layer.Screen>
        </Layer.Navigator>
      </NavigationContainer>
    </View>
  ));
};
