/** Milliseconds that the title takes to the middle of its row. */
export const titleAnimationTime = 300;
/** Milliseconds that the content takes to open; it closes at once. */
export const childrenAnimationTime = 500;
