import { skipToken, useQuery } from '@tanstack/react-query';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { fetchAllDetails, type InstrumentsFetchParams, MOST_DETAILS } from './fetchInstruments';
import { type InstrumentDetails } from './InstrumentDetails';
import { instrumentsServiceOf } from './InstrumentsService';

/** Fresh details, which whoever resolves an instrument's id later finds too. */
export async function fetchInstrumentsDetails(
  account: InstrumentsFetchParams,
  ids: readonly string[],
): Promise<InstrumentDetails[]> {
  const details = await fetchAllDetails(account, ids, MOST_DETAILS);
  instrumentsServiceOf(account).updateCache(details);
  return details;
}

/** The details of some instruments. What is known from elsewhere shows at once. */
export function useInstrumentsDetailsQuery(ids: readonly string[], enabled = true) {
  const account = useGatewayAccount();
  const distinct = [...new Set(ids)];
  return useQuery({
    queryKey: ['instruments', 'details', distinct, account?.gateway, account?.server, account?.id, account?.fund],
    queryFn: account && enabled && distinct.length > 0 ? () => fetchInstrumentsDetails(account, distinct) : skipToken,
    placeholderData: () => {
      const known = account ? instrumentsServiceOf(account).known(distinct) : [];
      return known.length > 0 && known.length === distinct.length ? known : undefined;
    },
    refetchOnMount: false,
    refetchOnWindowFocus: false,
  });
}
