import { buildAccountUrl } from '../gateway/accountRequests';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { StreamEvents } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { applyInstrumentStreamEvent, clearStreamedMarketStates } from './instrumentStore';

/** Keeps track of which markets are open. Mount it once for the whole app. */
export function useInstrumentStream() {
  const account = useGatewayAccount();
  const address = account && buildAccountUrl(account, gatewayUrls.instruments.stream);
  useStreamV2<{ instrument?: string }>(
    [StreamEvents.MarketOpen, StreamEvents.MarketClosed],
    address,
    true,
    applyInstrumentStreamEvent,
    (state) => {
      if (state === 'lost') clearStreamedMarketStates();
    },
  );
}
