import { type InvalidateOptions, type QueryClient } from '@tanstack/react-query';
import { portfolioKey } from './portfolioKey';

/** Reads all lists anew that orders change. A first reading on its way may have been answered before, and begins again. */
export function readPortfolioAgain(cache: QueryClient, options?: InvalidateOptions): Promise<void> {
  void cache.cancelQueries({ queryKey: portfolioKey, predicate: ({ state }) => state.data === undefined });
  return cache.invalidateQueries({ queryKey: portfolioKey }, options);
}
