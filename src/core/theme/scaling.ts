import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const short = Math.min(width, height);
const long = Math.max(width, height);

/** Horizontal sizes: design units of a frame 360 points wide, in points of this window. */
export const s = (size: number) => (size * short) / 360;

/** Vertical sizes, of a frame 760 points high. */
export const vs = (size: number) => (size * long) / 760;

/** Font sizes: half-way between the design size and the horizontally scaled one. */
export const ms = (size: number, factor = 0.5) => size + (s(size) - size) * factor;

/** The same for a few vertical sizes. */
export const mvs = (size: number, factor = 0.5) => size + (vs(size) - size) * factor;
