import { createStackNavigator } from '@react-navigation/stack';
import { coveredStyle } from './coveredStyle';
import { quietWhenCovered } from './QuietWhenCovered';
import type { StackNavigatorProps } from './StackNavigator';
import { stackScreen } from './stackScreen';

const Stack = createStackNavigator();

/** The native stack does not animate on the web, so this uses the JS stack. */
export const StackNavigator = ({ routes = [], animationEnabled = true }: StackNavigatorProps) => (
  <Stack.Navigator
    screenLayout={quietWhenCovered}
    screenOptions={({ navigation, route }) => ({
      animation: animationEnabled ? 'slide_from_right' : 'none',
      detachPreviousScreen: false, // would hide it with `display: none`, see coveredStyle
      cardStyle: coveredStyle(navigation, route),
    })}
  >
    {routes.map((route) => (
      <Stack.Screen key={route.name} {...stackScreen(route)} />
    ))}
  </Stack.Navigator>
);
