import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTabName, navigationRef } from '#/core/navigation';

/** Longer than the pause between the taps of a double tap. */
const duration = 350;

let raise = () => {};

/** Absorbs taps for a moment. Without it, the second tap of a double tap would hit a layer that has just opened, or what a closed one had covered. */
export const shieldTaps = () => raise();

const place = () => ({ tab: getTabName(), screen: navigationRef.getCurrentRoute()?.key });

/** Absorbs taps after a screen opens or closes; not after a press on the tab bar, which another may follow at once. */
function useShieldedScreens() {
  useEffect(() => {
    let last: Partial<ReturnType<typeof place>> = {};
    return navigationRef.addListener('state', () => {
      const { tab, screen } = place();
      // The bag hides the tab bar.
      const isTabPress = tab && last.tab && tab !== last.tab && last.tab !== 'CartStack';
      if (screen !== last.screen && !isTabPress) shieldTaps();
      last = { tab, screen };
    });
  }, []);
}

/** Mount it above everything else. */
export function TapShield() {
  const [isUp, setUp] = useState(false);
  useShieldedScreens();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Each call starts the time anew, also one that comes as it runs out.
    raise = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setUp(false), duration);
      setUp(true);
    };
    return () => {
      clearTimeout(timer);
      raise = () => {};
    };
  }, []);
  // Android would drop a view that neither draws nor handles anything.
  return isUp ? <View collapsable={false} style={styles.shield} /> : null;
}

const styles = StyleSheet.create({
  /** Above the sheets that `Root` renders, too. A browser would let a double click select the text below. */
  shield: { ...StyleSheet.absoluteFill, zIndex: 10, userSelect: 'none' },
});
