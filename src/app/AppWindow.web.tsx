import { type ReactNode, useLayoutEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { screenWidth } from '#/core/vocabulary';

/** Sizes are measured once, so a window that has become wider shows a column, and a narrower one a smaller page. */
function fitWindow() {
  document.body.style.maxWidth = `${screenWidth}px`;
  document.documentElement.style.zoom = String(Math.min(1, innerWidth / screenWidth));
}
fitWindow();
addEventListener('resize', fitWindow);

/** Browsers keep their bars and the keyboard outside the page, so no padding is needed. */
export function AppWindow({ children }: { children: ReactNode }) {
  const { primaryBackground } = usePalette();
  useLayoutEffect(() => {
    document.documentElement.style.backgroundColor = primaryBackground;
  }, [primaryBackground]);
  return <SafeAreaProvider>{children}</SafeAreaProvider>;
}
