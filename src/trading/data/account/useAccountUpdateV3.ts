import { useEffect, useLayoutEffect } from 'react';
import { buildAccountUrl } from '../gateway/accountRequests';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { balanceStreamMonitor } from '../prices/createConnectionMonitor';
import { StreamEvents, type StreamMessage } from '../streams/StreamEvents';
import { useStreamV2 } from '../streams/useStream';
import { type AccountSummary } from './AccountSummary';
import { accountUpdateStore$, INITIAL_ACCOUNT_STATE } from './accountUpdateStore';

/** Returns the stream URL for the account from context, or undefined until the account has loaded. */
export function useAccountStreamUrl(): string | undefined {
  const account = useGatewayAccount();
  return account && buildAccountUrl(account, gatewayUrls.accounts.accountUpdate);
}

/** Streams the selected account's values into `accountUpdateStore$`. Mount it once for the whole app. */
export function useAccountUpdateV3({ subscribe = true }: { subscribe?: boolean } = {}) {
  const address = useAccountStreamUrl();
  // Clear the store before the next paint. Otherwise the old balance would flash in the new account's currency.
  useLayoutEffect(() => () => accountUpdateStore$.setState({ account: INITIAL_ACCOUNT_STATE }), [address]);

  const isStreaming = subscribe && address !== undefined;
  useEffect(() => (isStreaming ? balanceStreamMonitor.reset : undefined), [isStreaming]);
  const receive = ({ data }: StreamMessage<AccountSummary>) => {
    if (data.id) accountUpdateStore$.setState(({ account }) => ({ account: { ...account, ...data } }));
  };
  useStreamV2([StreamEvents.AccountUpdate], address, subscribe, receive, balanceStreamMonitor.handleStateChange);
}
