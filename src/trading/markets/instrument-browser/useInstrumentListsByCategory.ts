import { getInstrumentListsByCategory, type InstrumentListCategory } from '../../data/enumerations/instrumentLists';
import { useInstrumentListsQuery } from '../../data/instruments/useInstrumentListsQuery';

/** The gateway's lists by section, in its order; all sections are empty while nothing is known. */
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
