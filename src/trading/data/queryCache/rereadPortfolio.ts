import { type QueryClient } from '@tanstack/react-query';

/** The first word of the keys of all that orders change. */
export const portfolioKey = ['portfolio'];

/** Reads the orders, trades and transactions on the screen again, the others when they are next shown. Rejects when that fails. */
export const rereadPortfolio = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({ queryKey: portfolioKey }, { throwOnError: true });
