/** On the phone a press ends when a drag takes over the finger. */
export function swallowClick() {}
