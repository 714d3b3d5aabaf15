import { skipToken, useQuery } from '@tanstack/react-query';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { fetchAllInstrumentDetails, type InstrumentsFetchParams, MAX_DETAILS_PER_REQUEST } from './fetchInstruments';
import { type InstrumentDetails } from './InstrumentDetails';
import { getInstrumentsService } from './InstrumentsService';

/** Fetches instrument details from the gateway and caches them. */
export async function fetchInstrumentsDetails(
  account: InstrumentsFetchParams,
  ids: readonly string[],
): Promise<InstrumentDetails[]> {
  const details = await fetchAllInstrumentDetails(account, ids, MAX_DETAILS_PER_REQUEST);
  getInstrumentsService(account).updateCache(details);
  return details;
}

/**
 * Returns the details for the given instruments. If all of them are cached, the cached details are shown during the
 * request.
 */
export function useInstrumentsDetailsQuery(ids: readonly string[], enabled = true) {
  const account = useGatewayAccount();
  const distinct = [...new Set(ids)];
  return useQuery({
    queryKey: ['instruments', 'details', distinct, account?.gateway, account?.server, account?.id, account?.fund],
    queryFn: account && enabled && distinct.length > 0 ? () => fetchInstrumentsDetails(account, distinct) : skipToken,
    placeholderData: () => {
      const cachedDetails = account ? getInstrumentsService(account).getCached(distinct) : [];
      return cachedDetails.length > 0 && cachedDetails.length === distinct.length ? cachedDetails : undefined;
    },
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  });
}
