/** The largest price or amount of money that a field takes. */
export const LARGEST_PRICE = 9_999_999_999.99;
