import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const short = Math.min(width, height);
const long = Math.max(width, height);

/** Scales a horizontal size from the 360-point-wide design to this window. */
export const s = (size: number) => (size * short) / 360;

/** Scales a vertical size from the 760-point-high design. */
export const vs = (size: number) => (size * long) / 760;

/** The navigation library's own height, or more where the icons need it: on tablets and very long phones. */
export const tabBarHeight = Math.max(49, vs(41));

/** Font sizes: half-way between the design size and the horizontally scaled one. */
export const ms = (size: number, factor = 0.5) => size + (s(size) - size) * factor;

/** Like `ms`, for vertical sizes. */
export const mvs = (size: number, factor = 0.5) => size + (vs(size) - size) * factor;
