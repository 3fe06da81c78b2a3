import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';

/** Longer than the pause between the taps of a double tap. */
const duration = 350;

let raise = () => {};

/** Absorbs taps for a moment. Without it, the second tap of a double tap would hit a layer that has just opened, or what a closed one had covered. */
export const shieldTaps = () => raise();

/** Mount it above everything else. */
export function TapShield() {
  const [isUp, setUp] = useState(false);
  useTimeout(() => setUp(false), duration, isUp);
  useEffect(() => {
    raise = () => setUp(true);
    return () => {
      raise = () => {};
    };
  }, []);
  // Android would drop a view that neither draws nor handles anything.
  return isUp ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
}
