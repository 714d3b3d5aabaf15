/*
 * Builds the URLs for a price request and for the price stream of an account. The request leaves
 * unset flags undefined, while the stream sends them as 'false'. In both, a flag that is
 * explicitly false is sent as text.
 */
import { buildAccountUrl } from '../gateway/accountRequests';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount } from '../gateway/useGatewayAccount';
import { type PriceFlags } from './subscriptionStore';

/** Undefined flags are omitted from the URL. */
export const getPricesUrl = (account: GatewayAccount, instruments: readonly string[], flags: PriceFlags): string =>
  buildAccountUrl(account, gatewayUrls.prices.prices, {
    instruments: instruments.join(),
    includeDailyChanges: flags.includeDailyChanges?.toString(),
    includeHomeConversions: flags.includeHomeConversions?.toString(),
  });

/** Returns undefined if there is no account or there are no instruments. */
export function getPriceStreamUrl(account: GatewayAccount | undefined, ids: readonly string[], flags: PriceFlags) {
  // Callers can pass their state as it is, even before an account is selected.
  if (!account || ids.length === 0) return undefined;
  // The set drops repeated instruments and keeps the order of first appearance: EURUSD, GBPUSD,
  // EURUSD becomes 'EURUSD,GBPUSD'.
  return buildAccountUrl(account, gatewayUrls.prices.stream, {
    instruments: [...new Set(ids)].join(),
    includeDepth: String(flags.includeDepth ?? false),
    includeHomeConversions: String(flags.includeHomeConversions ?? false),
    includeLastPrice: String(flags.includeLastPrice ?? false),
    includeDailyChanges: String(flags.includeDailyChanges ?? false),
  });
}
