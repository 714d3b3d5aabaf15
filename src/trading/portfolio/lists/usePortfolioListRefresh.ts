import { useLoader } from '../../data/loader/loaders';
import { usePortfolioTabRefetch } from '../../data/portfolio/usePortfolioTabRefetch';
import { type ListSource } from './ListSource';

/** Shows that a list is being read, and has it read again when the user turns to it. */
export function usePortfolioListRefresh(
  { rows, loading, reload }: ListSource<unknown>,
  { tabIndex }: { tabIndex: number },
) {
  useLoader(loading);
  usePortfolioTabRefetch({ tabIndex, refetch: reload, isLoading: loading && !rows });
}
