import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { quietWhenCovered } from './QuietWhenCovered';
import type { RouteEntry } from './routeTable';
import { stackScreen } from './stackScreen';

const Stack = createNativeStackNavigator();

export type StackNavigatorProps = { routes?: RouteEntry[]; animationEnabled?: boolean };

/** A native stack built from a route table. */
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
