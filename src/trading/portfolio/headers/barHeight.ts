/** How high the older header is on a device whose edge reaches so far into the screen. */
export const barHeight = (topInset: number) => Math.max(topInset, 30) + 60;
