import { screenWidth } from '#/core/vocabulary';

/** Browsers keep their bars and the keyboard outside the page, so no padding is needed. */
export { SafeAreaProvider as AppWindow } from 'react-native-safe-area-context';

/** Sizes are measured once, so a window that has become wider shows a column, and a narrower one a smaller page. */
function fitWindow() {
  document.body.style.maxWidth = `${screenWidth}px`;
  document.documentElement.style.zoom = String(Math.min(1, innerWidth / screenWidth));
}
fitWindow();
addEventListener('resize', fitWindow);
