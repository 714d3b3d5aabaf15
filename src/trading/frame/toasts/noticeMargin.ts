/** Above the tabs, in grid units: top, right, bottom, left. */
export const noticeMargin: [number, number, number, number] = [1, 2, 11, 2];
