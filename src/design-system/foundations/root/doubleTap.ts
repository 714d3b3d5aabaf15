/**
 * Maximum time between the two taps of a double tap, in milliseconds. Half a second, plus a tolerance for busy devices.
 */
export const DOUBLE_TAP_MS = 600;

/** Maximum distance between the two taps of a double tap, in pixels. */
export const DOUBLE_TAP_RADIUS = 48;
