import { useInstrumentsByAssetClassWithPricesQuery } from '../../data/instruments/useInstrumentPages';

/** Returns the loaded pages of an asset class as one list. `data` is undefined until the first page has arrived. */
export function usePaginatedInstrumentsWithPrices(assetClass: string) {
  const query = useInstrumentsByAssetClassWithPricesQuery(assetClass);
  return { ...query, data: query.data?.pages.flatMap(({ data }) => data) };
}
