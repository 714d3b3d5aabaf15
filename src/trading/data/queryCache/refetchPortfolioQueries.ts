import { type InvalidateOptions, type Query, type QueryClient } from '@tanstack/react-query';
import { portfolioQueryKey } from './portfolioQueryKey';

/** Reads these queries anew. A first reading on its way may have been answered before, and begins again. */
export function refetchQueries(
  cache: QueryClient,
  matches: (query: Query) => boolean,
  options?: InvalidateOptions,
): Promise<void> {
  void cache.cancelQueries({ predicate: (query) => matches(query) && query.state.data === undefined });
  return cache.invalidateQueries({ predicate: matches }, options);
}

export const isPortfolioQuery = ({ queryKey }: Query): boolean => queryKey[0] === portfolioQueryKey[0];

/** Reads all lists anew that orders change. */
export const refetchPortfolioQueries = (cache: QueryClient): Promise<void> => refetchQueries(cache, isPortfolioQuery);
