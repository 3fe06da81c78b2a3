import { useColorScheme } from 'react-native';

/** The display mode that the device asks for, followed as it changes. */
export const useDeviceColourScheme = (): 'light' | 'dark' => (useColorScheme() === 'dark' ? 'dark' : 'light');
