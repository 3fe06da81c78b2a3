import { ImpactFeedbackStyle, impactAsync, selectionAsync } from 'expo-haptics';

/** Errors are ignored: not every phone or browser allows vibration. */
const tap = (style: ImpactFeedbackStyle) => impactAsync(style).catch(() => {});

/** One soft tap, for the wishlist heart. */
export const lightHaptic = () => tap(ImpactFeedbackStyle.Light);

/** One hard tap, when listening or a search starts. */
export const heavyHaptic = () => tap(ImpactFeedbackStyle.Heavy);

/** A faint tick, for a page turn. */
export const selectionHaptic = () => selectionAsync().catch(() => {});

/** Two taps, the second softer: for an add to the bag or a validation error. */
export function doubleVibrationHaptic() {
  tap(ImpactFeedbackStyle.Medium);
  setTimeout(lightHaptic, 200);
}
