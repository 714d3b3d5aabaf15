import { skipToken, useQuery } from '@tanstack/react-query';
import { useUserExtendedQuery } from '../account/useUserExtendedQuery';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, useGatewayAccount } from '../gateway/useGatewayAccount';
import { type InstrumentPrice } from '../prices/InstrumentPrice';
import { pricesAddress } from '../prices/priceAddresses';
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
  const { gateway, getAccessToken } = account;
  const address = getUrlWithParams(gatewayUrls.instruments.search, { ...accountParameters(account), phrase, division });
  const found = await fetchData<FoundInstrument[]>(gateway.uri + address, getAccessToken, signal);
  if (!Array.isArray(found) || found.length === 0) return [];
  const ids = found.map(({ id }) => id);
  return joinPrices(
    found,
    await fetchData<InstrumentPrice[]>(pricesAddress(account, ids, true), getAccessToken, signal),
  );
}

/** Searches once the phrase is long enough and the user's division is known. */
export function useInstrumentsSearchQuery(phrase: string) {
  const account = useGatewayAccount();
  const division = String(useUserExtendedQuery().data?.division ?? '');
  return useQuery({
    queryKey: ['instruments', 'search', phrase, account?.gateway, account?.id, account?.server, division],
    queryFn:
      account && division && phrase.length >= MIN_PHRASE_LENGTH
        ? ({ signal }) => fetchSearchResults(account, phrase, division, signal)
        : skipToken,
    retry: false,
  });
}
