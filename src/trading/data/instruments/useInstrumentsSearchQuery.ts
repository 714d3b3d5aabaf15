import { skipToken, useQuery } from '@tanstack/react-query';
import { useKnownUser } from '../account/useUserExtendedQuery';
import { readFor } from '../gateway/accountCalls';
import { listIn } from '../gateway/answers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { fetchPrices } from '../prices/fetchPrices';
import { type InstrumentsFetchParams } from './fetchInstruments';
import { type InstrumentWithPrice, joinPrices } from './fetchPages';
import { type InstrumentDetails } from './InstrumentDetails';

/** What the search tells of an instrument. */
export type FoundInstrument = Pick<
  InstrumentDetails,
  'id' | 'name' | 'pipLocation' | 'displayPrecision' | 'category' | 'icons'
>;

const MIN_PHRASE_LENGTH = 3;

export async function fetchSearchResults(
  account: InstrumentsFetchParams,
  phrase: string,
  division: string,
  signal?: AbortSignal,
): Promise<InstrumentWithPrice<FoundInstrument>[]> {
  const answer = await readFor(account, gatewayUrls.instruments.search, { phrase, division }, signal);
  const found = Array.isArray(answer) ? listIn<FoundInstrument>(answer, ['id']) : [];
  const ids = found.map(({ id }) => id);
  return joinPrices(found, await fetchPrices(account, ids, { includeDailyChanges: true }, signal));
}

/** Searches once the phrase is long enough and the user's division is known. */
export function useInstrumentsSearchQuery(phrase: string) {
  const account = useGatewayAccount();
  const division = String(useKnownUser()?.division ?? '');
  return useQuery({
    queryKey: ['instruments', 'search', phrase, account?.gateway, account?.id, account?.server, division],
    queryFn:
      account && division && phrase.length >= MIN_PHRASE_LENGTH
        ? ({ signal }) => fetchSearchResults(account, phrase, division, signal)
        : skipToken,
    retry: false,
  });
}
