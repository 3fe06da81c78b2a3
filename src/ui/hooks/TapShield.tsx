import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTabName, navigationRef } from '#/core/navigation';

/** Longer than the pause between the taps of a double tap. */
const duration = 350;
/** Nobody sees a change and reacts to it faster. */
const reactionTime = 200;

let raise = (_time: number) => {};
let lastPress = 0;

/** `Touchable` and the tab bar report each press. */
export const notePress = () => {
  lastPress = Date.now();
};

/** For an effect of a press that can come late: the returned function tells whether no other press has followed. */
export function watchPress() {
  const own = lastPress;
  return () => lastPress === own;
}

/** Absorbs taps for a moment. Without it, the second tap of a double tap would hit a layer that has just opened, or what a closed one had covered. */
export const shieldTaps = () => raise(duration);

/**
 * Call it when another control has come under the finger. It absorbs the second tap of a double tap, and one that was
 * meant for the control before. A shopper who removes one thing after another soon taps again: that tap counts.
 */
export function shieldSecondTap() {
  const passed = Math.max(0, Date.now() - lastPress);
  raise(Math.max(reactionTime, duration - passed));
}

/** Calls `shieldSecondTap` when a list loses an entry, since the next one moves up. */
export function useShieldedRemoval(count: number) {
  const last = useRef(count);
  useLayoutEffect(() => {
    if (count < last.current) shieldSecondTap();
    last.current = count;
  }, [count]);
}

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
  /** Number of calls whose time is still running. */
  const [running, setRunning] = useState(0);
  useShieldedScreens();
  useEffect(() => {
    raise = (time) => {
      setRunning((count) => count + 1);
      setTimeout(() => setRunning((count) => count - 1), time);
    };
    return () => {
      raise = () => {};
    };
  }, []);
  // Android would drop a view that neither draws nor handles anything.
  return running ? <View collapsable={false} style={styles.shield} /> : null;
}

const styles = StyleSheet.create({
  /** Above the sheets that `Root` renders, too. A browser would let a double click select the text below. */
  shield: { ...StyleSheet.absoluteFill, zIndex: 10, userSelect: 'none' },
});
