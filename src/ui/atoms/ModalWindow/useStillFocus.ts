/** No-op on native, where focus does not scroll. */
export function useStillFocus() {}
