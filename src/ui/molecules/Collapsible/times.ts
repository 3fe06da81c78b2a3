/** Duration of the title's move to the centre, in ms. */
export const titleAnimationTime = 300;
/** Duration of expanding, in ms; collapsing is not animated. */
export const childrenAnimationTime = 500;
