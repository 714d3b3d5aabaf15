/*
 * Wraps a one-time price request for the selected account in a cached query.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { fetchPrices } from './fetchPrices';
import { getPricesUrl } from './priceUrls';

/** Returns the current prices for the given instruments without opening a stream. */
export function usePriceQuery(ids: readonly string[], includeDailyChanges: boolean, includeHomeConversions = false) {
  const account = useGatewayAccount();
  const flags = { includeDailyChanges, includeHomeConversions };
  // The key uses the same account, IDs and flags as the request. Without an account or IDs,
  // `skipToken` prevents the request and `data` stays undefined.
  return useQuery({
    queryKey: ['price', account && getPricesUrl(account, ids, flags)],
    queryFn: account && ids.length > 0 ? ({ signal }) => fetchPrices(account, ids, flags, signal) : skipToken,
  });
}
