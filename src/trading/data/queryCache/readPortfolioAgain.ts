import { type InvalidateOptions, type Query, type QueryClient } from '@tanstack/react-query';
import { portfolioKey } from './portfolioKey';

/** Reads these queries anew. A first reading on its way may have been answered before, and begins again. */
export function readAgain(
  cache: QueryClient,
  isMeant: (query: Query) => boolean,
  options?: InvalidateOptions,
): Promise<void> {
  void cache.cancelQueries({ predicate: (query) => isMeant(query) && query.state.data === undefined });
  return cache.invalidateQueries({ predicate: isMeant }, options);
}

export const isOfPortfolio = ({ queryKey }: Query): boolean => queryKey[0] === portfolioKey[0];

/** Reads all lists anew that orders change. */
export const readPortfolioAgain = (cache: QueryClient): Promise<void> => readAgain(cache, isOfPortfolio);
