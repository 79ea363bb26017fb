import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { View } from 'react-native';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const EmptyScene = () => <View testID="firstScene" style={{ flex: 1, backgroundColor: 'black' }} />;

const FirstTab = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="only" component={EmptyScene} />
  </Tabs.Navigator>
);

/** An app that contains only the framework. The benchmark compares our app's start with this one's. */
const BareApp = () => (
  <NavigationContainer>
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="first" component={FirstTab} />
    </Stack.Navigator>
  </NavigationContainer>
);

registerRootComponent(BareApp);
