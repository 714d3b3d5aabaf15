/** The largest price or amount of money that a field takes. */
export const MAX_PRICE = 9_999_999_999.99;
