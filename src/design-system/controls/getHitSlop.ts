/** Returns the `hitSlop` that extends a control's hit area to a height of at least 44 px. */
export const getHitSlop = (height: number) => Math.max(0, (44 - height) / 2);
