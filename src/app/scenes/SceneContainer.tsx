import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SceneKey } from '@/app/sceneTree';
import { MainTabBar } from '@/app/tabs/MainTabBar';
import appColors from '@/common/styles/appColors';
import { routeNameOf } from '@/core/router/routeNames';
import { sceneLayers } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';
import { scenesOf } from '@/core/router/sceneState';
import { tabStyle } from '@/platform/screen/tabStyle';
import { SceneFrame } from './SceneFrame';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const sceneStyle = { backgroundColor: appColors.PRIMARY_HALVORN_BLACK };

interface RouteProps {
  route: { params?: object };
  navigation: { isFocused: () => boolean };
}

type RouteComponent = (props: RouteProps) => ReactNode;

/** Draws one scene. It ignores taps after another scene has opened, since a busy phone may deliver them late. */
const Scene = ({ scene, route, navigation }: RouteProps & { scene: SceneKey }) => (
  <View
    style={styles.scene}
    onStartShouldSetResponderCapture={() => !navigation.isFocused() || sceneLayers.get().length > 0}
  >
    <SceneFrame scene={scene} params={route.params} />
  </View>
);

const components = new Map<SceneNode, RouteComponent>();

/** Returns the same component for a node each time, so that its scene stays mounted when the tree renders again. */
const componentOf = (node: SceneNode) => {
  const component: RouteComponent =
    components.get(node) ??
    (node.children
      ? () => <SceneContainer node={node} />
      : (props) => <Scene {...props} scene={node.key as SceneKey} />);
  components.set(node, component);
  return component;
};

const Tab = ({ children }: { children: ReactNode }) => (
  <View style={tabStyle(useIsFocused())}>{children}</View>
);

/** Draws a container of the tree with React Navigation's navigators. */
export const SceneContainer = ({ node }: { node: SceneNode }) =>
  node.kind === 'tabs' ? (
    <Tabs.Navigator
      backBehavior="none"
      screenOptions={{ headerShown: false, lazy: false, animation: 'none', sceneStyle }}
      screenLayout={({ children }) => <Tab>{children}</Tab>}
      tabBar={(props) => <MainTabBar {...props} />}
    >
      {scenesOf(node).map((child) => (
        <Tabs.Screen key={child.key} name={routeNameOf(child)} getComponent={() => componentOf(child)} />
      ))}
    </Tabs.Navigator>
  ) : (
    <Stack.Navigator
      screenOptions={{
        headerShown: false,
        contentStyle: sceneStyle,
        animation: 'slide_from_right',
        // Otherwise, iOS 26 goes back on any sideways swipe, even on one that turns pages.
        fullScreenGestureEnabled: false,
      }}
    >
      {scenesOf(node).map((child) => (
        <Stack.Screen
          key={child.key}
          name={routeNameOf(child)}
          getComponent={() => componentOf(child)}
          // If a container forbids the swipe, the user can't swipe away the container or any scene in it.
          options={{ gestureEnabled: !node.hasNoSwipeBack && !child.hasNoSwipeBack }}
        />
      ))}
    </Stack.Navigator>
  );

const styles = StyleSheet.create({ scene: { flex: 1 } });
