import { useInstrumentsByAssetClassWithPricesQuery } from '../../data/instruments/useInstrumentPages';

/** The instruments of an asset class as one list: nothing before the first page has arrived. */
export function usePaginatedInstrumentsWithPrices(assetClass: string) {
  const query = useInstrumentsByAssetClassWithPricesQuery(assetClass);
  return { ...query, data: query.data?.pages.flatMap(({ data }) => data) };
}
