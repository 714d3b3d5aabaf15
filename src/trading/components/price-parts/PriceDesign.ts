/** Design of an instrument's prices. In the older screens ("vintage"), they are larger and have more space. */
export type PriceDesign = 'current' | 'vintage';
