import { useLoader } from '../../data/loader/loaders';
import { type AssetClassListProps } from './InstrumentListProps';
import { List } from './List';
import { ListFailed } from './ListFailed';
import { NoInstruments } from './NoInstruments';
import { usePaginatedInstrumentsWithPrices } from './usePaginatedInstrumentsWithPrices';

/** The instruments of one asset class. They load when the class is first shown. */
export const AssetClassInstruments = ({ isFocused, ...list }: AssetClassListProps) =>
  isFocused ? <Loaded {...list} /> : null;

function Loaded({ assetClass, ...list }: Omit<AssetClassListProps, 'isFocused'>) {
  const { data, error, isFetching, isFetchNextPageError, hasNextPage, fetchNextPage, refetch } =
    usePaginatedInstrumentsWithPrices(assetClass);
  useLoader(isFetching);
  if (!data) return error && !isFetching ? <ListFailed onRetry={() => void refetch()} /> : null;
  return (
    <List
      {...list}
      data={data}
      isFetching={isFetching}
      hasMoreFailed={isFetchNextPageError}
      fetchMore={() => hasNextPage && void fetchNextPage()}
      ListEmptyComponent={NoInstruments}
    />
  );
}
