import { type ReactNode, useLayoutEffect } from 'react';
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { screenWidth } from '#/core/vocabulary';

/** Sizes are measured once, so a window that has become wider shows a column, and a narrower one a smaller page. */
function fitWindow() {
  document.body.style.maxWidth = `${screenWidth}px`;
  document.documentElement.style.zoom = String(Math.min(1, innerWidth / screenWidth));
}
fitWindow();
addEventListener('resize', fitWindow);

const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Browsers keep their bars and the keyboard outside the page, so no padding is needed, whatever insets they report. */
export function AppWindow({ children }: { children: ReactNode }) {
  const { primaryBackground } = usePalette();
  useLayoutEffect(() => {
    document.documentElement.style.backgroundColor = primaryBackground;
  }, [primaryBackground]);
  return (
    <SafeAreaProvider>
      <SafeAreaInsetsContext.Provider value={noInsets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaProvider>
  );
}
