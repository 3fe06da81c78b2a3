import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A phone that cannot vibrate, and a browser that may not, stay still. */
const tap = (style: ImpactFeedbackStyle) => impactAsync(style).catch(() => {});

/** Two taps, the second one softer: something went into the bag, or a field needs another look. */
export function doubleVibrationHaptic() {
  tap(ImpactFeedbackStyle.Medium);
  setTimeout(() => tap(ImpactFeedbackStyle.Light), 200);
}
