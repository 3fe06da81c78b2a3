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

/** The inner provider measures again, so children see a bottom inset of 0. */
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
 * Android extends the window under the system bars and the keyboard. This keeps the app above the navigation
 * bar and the keyboard, so sheets, footers and lists need not handle them. The status bar overlaps each
 * screen's header.
 */
export function AppWindow({ children }: { children: ReactNode }) {
  const { primaryBackground } = usePalette();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.fill, { backgroundColor: primaryBackground }]}>
      {/* Rendered first, so that a screen's own StatusBar overrides it. */}
      <StatusBar style={isDark ? 'light' : 'dark'} />
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <AboveNavigationBar>{children}</AboveNavigationBar>
      </SafeAreaProvider>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
