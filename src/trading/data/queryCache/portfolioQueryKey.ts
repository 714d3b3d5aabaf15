/** Query key prefix for all data that can change because of an order. */
export const portfolioQueryKey = ['portfolio'];
