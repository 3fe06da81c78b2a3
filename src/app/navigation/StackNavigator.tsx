import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { quietWhenCovered } from './QuietWhenCovered';
import { type RouteEntry } from './routeTable';
import { stackHeader } from './StackHeader';

const Stack = createNativeStackNavigator();

export type StackNavigatorProps = { routes?: RouteEntry[]; animationEnabled?: boolean };

/** One stack over a route table; on the phone it is the system's own. */
export const StackNavigator = ({ routes = [], animationEnabled = true }: StackNavigatorProps) => (
  <Stack.Navigator
    screenLayout={quietWhenCovered}
    screenOptions={{ animation: animationEnabled ? 'default' : 'none' }}
  >
    {routes.map(({ name, screen, headerVisible = false, headerRight = true, gestureEnabled }) => (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={screen}
        options={{ headerShown: headerVisible, header: stackHeader(headerRight), gestureEnabled }}
      />
    ))}
  </Stack.Navigator>
);
