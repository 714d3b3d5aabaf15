import { useInstrumentsByAssetClassWithPricesQuery } from '../../data/instruments/useInstrumentPages';

/** Returns an asset class's pages as a single list. `data` is undefined until the first page has loaded. */
export function usePaginatedInstrumentsWithPrices(assetClass: string) {
  const query = useInstrumentsByAssetClassWithPricesQuery(assetClass);
  return { ...query, data: query.data?.pages.flatMap(({ data }) => data) };
}
