/** Fingers do not need it. */
export function dragRowsByMouse() {}
