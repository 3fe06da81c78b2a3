import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useMemo } from 'react';
import { navigationRef } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { linking } from './linking';
import { mainStack, type RouteEntry } from './routeTable';
import { StackNavigator } from './StackNavigator';
import { TabBar } from './TabBar';

const rootStack: RouteEntry[] = [{ name: navigationRoutes.TabBar, screen: () => TabBar }, ...mainStack];

// Keeps the document title the same on every screen.
const documentTitle = { formatter: () => 'Quelto' };

export function Router() {
  const { primaryBackground } = usePalette();
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: primaryBackground } }),
    [primaryBackground],
  );
  return (
    <NavigationContainer ref={navigationRef} theme={theme} linking={linking} documentTitle={documentTitle}>
      <StackNavigator routes={rootStack} />
    </NavigationContainer>
  );
}
