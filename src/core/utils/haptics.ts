import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A phone that cannot vibrate, and a browser that may not, stay still. */
const tap = (style: ImpactFeedbackStyle) => impactAsync(style).catch(() => {});

/** One soft tap, for a heart that is pressed. */
export const lightHaptic = () => tap(ImpactFeedbackStyle.Light);

/** One hard tap: the phone has begun to listen, or to search. */
export const heavyHaptic = () => tap(ImpactFeedbackStyle.Heavy);

/** Two taps, the second one softer: something went into the bag, or a field needs another look. */
export function doubleVibrationHaptic() {
  tap(ImpactFeedbackStyle.Medium);
  setTimeout(lightHaptic, 200);
}
