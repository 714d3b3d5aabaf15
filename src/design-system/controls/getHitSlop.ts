/** Returns the `hitSlop` that makes a control's touch area at least 44 px high. */
export const getHitSlop = (height: number) => Math.max(0, (44 - height) / 2);
