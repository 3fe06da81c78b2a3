import { type ScreenName, screens } from './screens';

/** Gives a screen when it is first opened. */
export const openScreen = (name: ScreenName) => screens[name];
