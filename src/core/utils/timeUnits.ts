/** In milliseconds. */
export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;

/** India's offset from UTC. The API sends sale times in Indian time but labels them as UTC. */
export const indianOffset = 5.5 * hour;
