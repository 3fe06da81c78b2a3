/** No-op on native, where rows scroll by touch. */
export function dragRowsByMouse() {}
