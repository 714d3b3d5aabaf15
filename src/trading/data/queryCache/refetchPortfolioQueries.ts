import { type InvalidateOptions, type Query, type QueryClient } from '@tanstack/react-query';
import { portfolioQueryKey } from './portfolioQueryKey';

/** Refetches the matching queries. Restarts pending initial requests, because their responses may already be stale. */
export function refetchMatchingQueries(
  cache: QueryClient,
  matches: (query: Query) => boolean,
  options?: InvalidateOptions,
): Promise<void> {
  void cache.cancelQueries({ predicate: (query) => matches(query) && query.state.data === undefined });
  return cache.invalidateQueries({ predicate: matches }, options);
}

export const isPortfolioQuery = ({ queryKey }: Query): boolean => queryKey[0] === portfolioQueryKey[0];

/** Refetches all queries whose keys start with `portfolioQueryKey`. */
export const refetchPortfolioQueries = (cache: QueryClient): Promise<void> =>
  refetchMatchingQueries(cache, isPortfolioQuery);
