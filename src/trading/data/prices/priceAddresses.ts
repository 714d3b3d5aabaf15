/*
 * Builds the addresses for a single price request and for the price stream. Both join the
 * gateway's base address with a path, the account's parameters and a comma-separated list of
 * instruments.
 */
import { accountParameters, type GatewayAccount } from '../gateway/useGatewayAccount';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { type PriceFlags } from './subscriptionStore';

/**
 * An undefined conversion flag stays undefined, because `String` would turn it into the text
 * 'undefined'.
 */
export const pricesAddress = (
  account: Pick<GatewayAccount, 'gateway' | 'server' | 'id'>,
  instruments: readonly string[],
  includeDailyChanges: boolean,
  includeHomeConversions?: boolean,
): string =>
  account.gateway.uri +
  getUrlWithParams(gatewayUrls.prices.prices, {
    ...accountParameters(account),
    instruments: instruments.join(),
    includeDailyChanges: String(includeDailyChanges),
    includeHomeConversions: includeHomeConversions === undefined ? undefined : String(includeHomeConversions),
  });

/**
 * Missing flags are written out as 'false'. The instruments keep their order, so the same list in
 * another order gives a different address.
 */
export const priceStreamAddress = (
  account: Pick<GatewayAccount, 'gateway' | 'server' | 'id'>,
  instruments: readonly string[],
  flags: PriceFlags,
): string =>
  account.gateway.uri +
  getUrlWithParams(gatewayUrls.prices.stream, {
    ...accountParameters(account),
    instruments: instruments.join(),
    includeDepth: String(flags.includeDepth ?? false),
    includeHomeConversions: String(flags.includeHomeConversions ?? false),
    includeLastPrice: String(flags.includeLastPrice ?? false),
    includeDailyChanges: String(flags.includeDailyChanges ?? false),
  });
