import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useMemo } from 'react';
import { navigationRef } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { linking } from './linking';
import { mainStack } from './routeTable';
import { StackNavigator } from './StackNavigator';

// The browser's page keeps the shop's name, whatever screen is open.
const documentTitle = { formatter: () => 'Quelto' };

/** The navigation container with everything that can be opened. */
export function Router() {
  const { primaryBackground } = usePalette();
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: primaryBackground } }),
    [primaryBackground],
  );
  return (
    <NavigationContainer ref={navigationRef} theme={theme} linking={linking} documentTitle={documentTitle}>
      <StackNavigator routes={mainStack} />
    </NavigationContainer>
  );
}
