/** Query key prefix for portfolio data, except for `useTradeDetails`. */
export const portfolioQueryKey = ['portfolio'];
