/** Query key prefix for all data that orders change. */
export const portfolioQueryKey = ['portfolio'];
