import { useGatewayAccount } from '../../gateway/useGatewayAccount';
import { StreamEvents } from '../../streams/StreamEvents';
import { useStream, useStreamV2 } from '../../streams/useStream';
import { type InstrumentPrice } from '../InstrumentPrice';
import { getPriceStreamUrl } from '../priceUrls';
import { type PriceSubscription } from '../subscriptionStore';
import { dedupePrices } from './dedupePrices';

// These hooks open their own price stream, for components outside the trading app's screens. Within screens, use
// `priceStore$`, which contains the prices requested by the current screen.

type OnPrices = (prices: InstrumentPrice[]) => void;

const priceEventTypes = [StreamEvents.PricesResponse];

/** Returns the prices from the latest message. */
export function usePriceUpdate({
  instruments,
  onDataReceived,
  includeLastPrice = true,
  ...flags
}: PriceSubscription & { onDataReceived?: OnPrices }) {
  const address = getPriceStreamUrl(useGatewayAccount(), [...instruments].sort(), { ...flags, includeLastPrice });
  const latest = useStream<InstrumentPrice[]>(priceEventTypes, address, true, ({ data }) => onDataReceived?.(data));
  return dedupePrices(latest?.data);
}

export function usePriceUpdateStreamV2({
  instruments,
  enabled = true,
  onDataReceived,
  ...flags
}: PriceSubscription & { enabled?: boolean; onDataReceived: OnPrices }) {
  const address = getPriceStreamUrl(useGatewayAccount(), instruments, flags);
  useStreamV2<InstrumentPrice[]>(priceEventTypes, address, enabled, ({ data }) => onDataReceived(data));
}
