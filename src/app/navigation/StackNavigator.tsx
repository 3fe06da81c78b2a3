import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { quietWhenCovered } from './QuietWhenCovered';
import type { RouteEntry } from './routeTable';
import { stackScreen } from './stackScreen';

const Stack = createNativeStackNavigator();

export type StackNavigatorProps = { routes?: RouteEntry[]; animationEnabled?: boolean };

/** One stack over a route table; on the phone it is the system's own. */
export const StackNavigator = ({ routes = [], animationEnabled = true }: StackNavigatorProps) => (
  <Stack.Navigator
    screenLayout={quietWhenCovered}
    screenOptions={{ animation: animationEnabled ? 'default' : 'none' }}
  >
    {routes.map((route) => (
      <Stack.Screen key={route.name} {...stackScreen(route)} />
    ))}
  </Stack.Navigator>
);
