import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { setIsPlusStore } from '#/core/globalSlice';
import { getLocalStorageItem } from '#/core/storage';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/core/store';
import { applySystemTheme, setTheme } from '#/core/theme';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { useDeviceColourScheme } from '#/platform/colourScheme';
import { Router } from './navigation/Router';

type DisplayChoice = { useSystemTheme?: boolean; theme?: string; isPlusStore?: boolean };

/** Brings back the display mode and the store that the shopper chose. */
async function restoreChoices(dispatch: AppDispatch, deviceScheme: string) {
  const { useSystemTheme, theme, isPlusStore } =
    (await getLocalStorageItem<DisplayChoice>(keysOfAsyncStorage.app)) ?? {};
  if (useSystemTheme) dispatch(applySystemTheme(deviceScheme));
  else dispatch(setTheme(theme === 'dark' ? 'dark' : 'light'));
  dispatch(setIsPlusStore(!!isPlusStore));
}

/** The frame of the app: what starts without waiting for a screen, the navigator, and what is drawn above it. */
export function Root() {
  const dispatch = useAppDispatch();
  const deviceScheme = useDeviceColourScheme();
  const followsDevice = useAppSelector((state) => state.theme.useSystemTheme);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the app starts
  useEffect(() => {
    restoreChoices(dispatch, deviceScheme);
  }, []);

  useEffect(() => {
    if (followsDevice) dispatch(applySystemTheme(deviceScheme));
  }, [dispatch, followsDevice, deviceScheme]);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <Router />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
