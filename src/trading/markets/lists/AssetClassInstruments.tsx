/*
 * Shows one asset class from the paginated query with prices. The outer component mounts the inner
 * one only while focused, so the query hook and the loader run just for the focused list. The
 * inner one then chooses between an error, nothing and the list.
 */
import { useLoader } from '../../data/loader/loaders';
import { type AssetClassListProps } from './InstrumentListProps';
import { List } from './List';
import { ListLoadError } from './ListLoadError';
import { InstrumentsEmptyState } from './InstrumentsEmptyState';
import { usePaginatedInstrumentsWithPrices } from './usePaginatedInstrumentsWithPrices';

/** Instruments in an asset class. Renders and loads nothing unless `isFocused` is set. */
export const AssetClassInstruments = ({ isFocused, ...list }: AssetClassListProps) =>
  isFocused ? <AssetClassInstrumentList {...list} /> : null;

function AssetClassInstrumentList({ assetClass, ...list }: Omit<AssetClassListProps, 'isFocused'>) {
  const { data, error, isFetching, isFetchNextPageError, hasNextPage, fetchNextPage, refetch } =
    usePaginatedInstrumentsWithPrices(assetClass);
  useLoader(isFetching);
  // Without data, the error appears once no request is in flight, so it disappears during a retry.
  if (!data) return error && !isFetching ? <ListLoadError onRetry={() => void refetch()} /> : null;
  return (
    <List
      {...list}
      data={data}
      isFetching={isFetching}
      hasNextPageError={isFetchNextPageError}
      fetchMore={() => hasNextPage && void fetchNextPage()}
      ListEmptyComponent={InstrumentsEmptyState}
    />
  );
}
