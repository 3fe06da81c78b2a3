import type { ComponentType } from 'react';
import { browsingScreens } from './browsingScreens';
import { customerScreens } from './customerScreens';

/** Loads a screen's code when it is first opened, not when the app starts. */
export type Screen = () => ComponentType;

/** Every screen of the app by its component's name. */
export const screens = { ...browsingScreens, ...customerScreens };

export type ScreenName = keyof typeof screens;
