import { getInstrumentListsByCategory, type InstrumentListCategory } from '../../data/enumerations/instrumentLists';
import { useInstrumentListsQuery } from '../../data/instruments/useInstrumentListsQuery';

/**
 * Returns the gateway's instrument lists by category, in the order in which the gateway returns them. Categories are
 * empty until the lists have loaded.
 */
export function useInstrumentListsByCategory() {
  const { data, isError, isFetching, refetch } = useInstrumentListsQuery();
  const ids = data?.data.map(({ id }) => id) ?? [];
  return {
    getByCategory: (category: InstrumentListCategory) => getInstrumentListsByCategory(category, ids),
    isLoading: !data && isFetching,
    hasFailed: !data && isError && !isFetching,
    retry: () => void refetch(),
  };
}
