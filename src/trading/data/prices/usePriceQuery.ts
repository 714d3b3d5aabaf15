import { skipToken, useQuery } from '@tanstack/react-query';
import { fetchData } from '../gateway/requests';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { type InstrumentPrice } from './InstrumentPrice';
import { pricesAddress } from './priceAddresses';

/** The present prices of some instruments, asked for once. */
export function usePriceQuery(ids: readonly string[], includeDailyChanges: boolean, includeHomeConversions = false) {
  const account = useGatewayAccount();
  const address = account && pricesAddress(account, ids, includeDailyChanges, includeHomeConversions);
  return useQuery({
    queryKey: ['price', address],
    queryFn:
      account && address && ids.length > 0
        ? ({ signal }) => fetchData<InstrumentPrice[]>(address, account.getAccessToken, signal)
        : skipToken,
  });
}
