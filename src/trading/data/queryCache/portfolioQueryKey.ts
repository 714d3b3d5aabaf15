/** Common start of the query keys for all data that orders change. */
export const portfolioQueryKey = ['portfolio'];
