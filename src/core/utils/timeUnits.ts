/** In milliseconds. */
export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The Indian clock is so far ahead of UTC. Sale times come as it reads, but written as if they were UTC. */
export const indianOffset = 5.5 * hour;
