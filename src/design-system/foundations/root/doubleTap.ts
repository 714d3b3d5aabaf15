/** As long as the second tap of a double tap may take: half a second, and a busy device hands it over late. */
export const DOUBLE_TAP_MS = 600;

/** As far around the first tap as the second one may land. */
export const DOUBLE_TAP_RADIUS = 48;
