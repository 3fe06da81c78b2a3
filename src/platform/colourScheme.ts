import { useColorScheme } from 'react-native';

/** The device's colour scheme; re-renders when it changes. */
export const useDeviceColourScheme = (): 'light' | 'dark' => (useColorScheme() === 'dark' ? 'dark' : 'light');
