/** Maximum price or amount that a field accepts. */
export const MAX_PRICE = 9_999_999_999.99;
