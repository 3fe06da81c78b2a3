import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { useAppSelector, usePalette } from '#/core/store';

/** What lies inside finds no navigation bar any more: the inner provider measures anew. */
function AboveNavigationBar({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const frame = useSafeAreaFrame();
  return (
    <View style={[styles.fill, { paddingBottom: insets.bottom }]}>
      <SafeAreaProvider initialMetrics={{ frame, insets: { ...insets, bottom: 0 } }}>
        {children}
      </SafeAreaProvider>
    </View>
  );
}

/**
 * The app's part of the window. Android lets the window reach below its bars and below the keyboard; the app ends above
 * both, so that no sheet, footer or list has to know of them. The status bar lies over the head of each screen.
 */
export function AppWindow({ children }: { children: ReactNode }) {
  const { primaryBackground } = usePalette();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.fill, { backgroundColor: primaryBackground }]}>
      {/* First, so that a screen's own wish comes after it and wins. */}
      <StatusBar style={isDark ? 'light' : 'dark'} />
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <AboveNavigationBar>{children}</AboveNavigationBar>
      </SafeAreaProvider>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
