import { skipToken, useQuery } from '@tanstack/react-query';
import { useCachedUser } from '../account/useUserExtendedQuery';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parseList } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { fetchPrices } from '../prices/fetchPrices';
import { type InstrumentsFetchParams, isPriceDelay } from './fetchInstruments';
import { type InstrumentWithPrice, joinInstrumentsWithPrices } from './fetchInstrumentPages';
import { type ListedInstrument } from './InstrumentDetails';

const MIN_PHRASE_LENGTH = 3;

export async function fetchSearchResults(
  account: InstrumentsFetchParams,
  phrase: string,
  division: string,
  signal?: AbortSignal,
): Promise<InstrumentWithPrice<ListedInstrument>[]> {
  const response = await fetchAccountResource(account, gatewayUrls.instruments.search, { phrase, division }, signal);
  const rows = Array.isArray(response) ? parseList<Omit<ListedInstrument, 'isPriceDelayed'>>(response, ['id']) : [];
  const instruments = rows.map((row) => ({ ...row, isPriceDelayed: isPriceDelay(row.category, account.fund) }));
  const ids = instruments.map(({ id }) => id);
  return joinInstrumentsWithPrices(instruments, await fetchPrices(account, ids, { includeDailyChanges: true }, signal));
}

/** Searches once the phrase is long enough and the user's division is known. */
export function useInstrumentsSearchQuery(phrase: string) {
  const account = useGatewayAccount();
  const division = String(useCachedUser()?.division ?? '');
  return useQuery({
    queryKey: ['instruments', 'search', phrase, account?.gateway, account?.id, account?.server, division],
    queryFn:
      account && division && phrase.length >= MIN_PHRASE_LENGTH
        ? ({ signal }) => fetchSearchResults(account, phrase, division, signal)
        : skipToken,
    retry: false,
  });
}
