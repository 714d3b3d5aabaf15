/** The look of an instrument's prices: that of the older screens is larger and has more room. */
export type PriceDesign = 'current' | 'vintage';
