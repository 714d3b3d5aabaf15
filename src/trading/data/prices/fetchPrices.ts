import { parseList } from '../gateway/responseParsers';
import { fetchData } from '../gateway/requests';
import { type GatewayAccount } from '../gateway/useGatewayAccount';
import { type InstrumentPrice } from './InstrumentPrice';
import { getPricesUrl } from './priceUrls';
import { type PriceFlags } from './subscriptionStore';

/** Fetches the current prices of all given instruments in one request, by default with the fields that lists show. */
export async function fetchPrices(
  account: GatewayAccount,
  ids: readonly string[],
  flags: PriceFlags = { includeDailyChanges: true, includeHomeConversions: false },
  signal?: AbortSignal,
): Promise<InstrumentPrice[]> {
  if (ids.length === 0) return [];
  return parseList<InstrumentPrice>(
    await fetchData(getPricesUrl(account, ids, flags), account.getAccessToken, signal),
    [],
  );
}
