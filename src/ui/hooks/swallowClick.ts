/** No-op on native, where a drag cancels the press. */
export function swallowClick() {}
