import { useEffect, useLayoutEffect } from 'react';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { priceStreamMonitor } from './createConnectionMonitor';
import { getPriceStreamUrl } from './priceUrls';
import { priceStore$, storePrices } from './priceStore';
import { type PriceSubscription } from './subscriptionStore';

/** Streams prices for the current screen's instruments into `priceStore$`. Mount it once for the whole app. */
export function usePriceStreamV3({ instruments, ...flags }: PriceSubscription) {
  const account = useGatewayAccount();
  const address = getPriceStreamUrl(account, instruments, flags);
  const isStreaming = address !== undefined;

  // Prices include conversions into the account currency, so clear them when the account changes.
  useLayoutEffect(() => () => priceStore$.clear(), [account?.server, account?.id, account?.fund]);
  useEffect(() => (isStreaming ? priceStreamMonitor.reset : undefined), [isStreaming]);

  useStreamV2(
    [StreamEvents.PricesResponse],
    address,
    true,
    ({ data }) => storePrices(data),
    priceStreamMonitor.handleStateChange,
  );
}
