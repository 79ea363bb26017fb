import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { SceneKey } from '@/app/sceneTree';
import { MainTabBar } from '@/app/tabs/MainTabBar';
import appColors from '@/common/styles/appColors';
import { routeNameOf } from '@/core/router/routeNames';
import type { SceneNode } from '@/core/router/SceneNode';
import { tabStyle } from '@/platform/screen/tabStyle';
import { SceneFrame } from './SceneFrame';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const sceneStyle = { backgroundColor: appColors.PRIMARY_HALVORN_BLACK };

type RouteComponent = (props: { route: { params?: object } }) => ReactNode;

const components = new Map<SceneNode, RouteComponent>();

/** One component for each node, so that a scene stays mounted while the tree around it is drawn anew. */
const componentOf = (node: SceneNode) => {
  const component: RouteComponent =
    components.get(node) ??
    (node.children
      ? () => <SceneContainer node={node} />
      : ({ route }) => <SceneFrame scene={node.key as SceneKey} params={route.params} />);
  components.set(node, component);
  return component;
};

const Tab = ({ children }: { children: ReactNode }) => (
  <View style={tabStyle(useIsFocused())}>{children}</View>
);

const childrenOf = ({ children = [] }: SceneNode) => children.filter(({ isLayer }) => !isLayer);

/** Draws a container of the tree with React Navigation's navigators. */
export const SceneContainer = ({ node }: { node: SceneNode }) =>
  node.kind === 'tabs' ? (
    <Tabs.Navigator
      backBehavior="none"
      screenOptions={{ headerShown: false, lazy: false, animation: 'none', sceneStyle }}
      screenLayout={({ children }) => <Tab>{children}</Tab>}
      tabBar={(props) => <MainTabBar {...props} />}
    >
      {childrenOf(node).map((child) => (
        <Tabs.Screen key={child.key} name={routeNameOf(child)} getComponent={() => componentOf(child)} />
      ))}
    </Tabs.Navigator>
  ) : (
    <Stack.Navigator
      screenOptions={{
        headerShown: false,
        contentStyle: sceneStyle,
        animation: 'slide_from_right',
      }}
    >
      {childrenOf(node).map((child) => (
        <Stack.Screen
          key={child.key}
          name={routeNameOf(child)}
          getComponent={() => componentOf(child)}
          // A group without the gesture cannot be swiped away as a whole either.
          options={{ gestureEnabled: !node.hasNoSwipeBack && !child.hasNoSwipeBack }}
        />
      ))}
    </Stack.Navigator>
  );
