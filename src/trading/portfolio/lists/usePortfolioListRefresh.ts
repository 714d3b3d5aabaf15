import { useLoader } from '../../data/loader/loaders';
import { usePortfolioTabRefetch } from '../../data/portfolio/usePortfolioTabRefetch';
import { type ListSource } from './ListSource';

/** Shows the loading bar while a list is loading, and reloads the list when the user switches to it. */
export function usePortfolioListRefresh(
  { rows, loading, reload }: ListSource<unknown>,
  { tabIndex }: { tabIndex: number },
) {
  useLoader(loading);
  usePortfolioTabRefetch({ tabIndex, refetch: reload, isLoading: loading && !rows });
}
