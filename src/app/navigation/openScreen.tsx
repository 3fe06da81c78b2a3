import { type ScreenName, screens } from './screens';

/** Loads a screen's component on first use. */
export const openScreen = (name: ScreenName) => screens[name];
