import { useEffect, useLayoutEffect } from 'react';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { priceStreamMonitor } from './createConnectionMonitor';
import { getPriceStreamUrl } from './priceUrls';
import { priceStore$, receivePrices } from './priceStore';
import { type PriceSubscription } from './subscriptionStore';

/** Streams prices into `priceStore$`. Mounted once for the whole app, with the instruments of the current screen. */
export function usePriceStreamV3({ instruments, ...flags }: PriceSubscription) {
  const account = useGatewayAccount();
  const address = getPriceStreamUrl(account, instruments, flags);
  const isStreaming = address !== undefined;

  // Prices include the conversion into the account's currency, so clear them after a change of account.
  useLayoutEffect(() => () => priceStore$.clear(), [account?.server, account?.id, account?.fund]);
  useEffect(() => (isStreaming ? priceStreamMonitor.reset : undefined), [isStreaming]);

  useStreamV2(
    [StreamEvents.PricesResponse],
    address,
    true,
    ({ data }) => receivePrices(data),
    priceStreamMonitor.handleStateChange,
  );
}
