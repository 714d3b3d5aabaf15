/** Price layout. Older screens use "vintage", which is larger and has more spacing. */
export type PriceDesign = 'current' | 'vintage';
