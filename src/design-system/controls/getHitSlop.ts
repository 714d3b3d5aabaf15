/** How far a control's touch area must reach beyond its own height to be easy to hit, for `hitSlop`. */
export const getHitSlop = (height: number) => Math.max(0, (44 - height) / 2);
