import { ApolloLink, Observable } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws/client';
import { type Cancel, runAfter, runEvery, wait } from '~/platform/clock';
import { getReconnectDelay } from '~/platform/retries';
import { addJitter } from '~/platform/addJitter';
import { createConnectionMonitor } from '../../prices/createConnectionMonitor';

const RESUBSCRIBE_DELAY_MS = 3000;
/**
 * Number of consecutive refusals of the status subscription after which the socket reconnects, because the token may
 * have expired.
 */
const MAX_REFUSALS_PER_CONNECTION = 10;
const CONNECT_TIMEOUT_MS = 10_000;
/**
 * Ping interval in milliseconds. If no message arrives between two pings, the connection is treated as dead and closed.
 */
const PING_INTERVAL_MS = 5000;

type Options = {
  address: string;
  /** Called for each new connection, because tokens expire. */
  connectionParams: () => Promise<Record<string, string>>;
  /** Called when changes may have been missed, because the connection or the status subscription was interrupted. */
  onMissedChanges: () => void;
};

/** Creates the shared WebSocket client, which reconnects as long as there are subscriptions. */
export function openSocket({ address, connectionParams, onMissedChanges }: Options) {
  const priceMonitor = createConnectionMonitor();
  priceMonitor.setNeeded(false);
  let hasReceivedMessage = false;
  let wasLost = false;
  let cancelWatchdog: Cancel = () => undefined;
  const setWatchdog = (next: Cancel) => {
    cancelWatchdog();
    cancelWatchdog = next;
  };
  const client = createClient({
    url: address,
    connectionParams,
    // If the service refuses all subscriptions, keep the connection open until they are retried. Otherwise each new
    // connection would reload the lists, whose new subscriptions would immediately open the next connection.
    lazyCloseTimeout: 2 * RESUBSCRIBE_DELAY_MS,
    retryAttempts: Infinity,
    shouldRetry: () => true,
    retryWait: (retries) => wait(getReconnectDelay(retries)),
    on: {
      connecting: () => {
        priceMonitor.handleStateChange('lost');
        setWatchdog(runAfter(CONNECT_TIMEOUT_MS, () => client.terminate()));
      },
      connected: (socket) => {
        hasReceivedMessage = true;
        priceMonitor.handleStateChange('open');
        setWatchdog(
          runEvery(PING_INTERVAL_MS, () => {
            if (!hasReceivedMessage) return client.terminate();
            // A closing socket can't send messages.
            if ((socket as WebSocket).readyState !== WebSocket.OPEN) return;
            hasReceivedMessage = false;
            (socket as WebSocket).send(JSON.stringify({ type: 'ping' }));
          }),
        );
        if (wasLost) onMissedChanges();
        wasLost = false;
      },
      message: () => {
        hasReceivedMessage = true;
      },
      closed: () => {
        cancelWatchdog();
        priceMonitor.handleStateChange('lost');
        wasLost = true;
      },
    },
  });
  let isClosed = false;
  return {
    client,
    priceMonitor,
    onMissedChanges,
    isClosed: () => isClosed,
    close: () => {
      isClosed = true;
      const dispose = async () => {
        // New subscriptions send their first message a few microtasks later, so wait before closing the client.
        for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
        await client.dispose();
      };
      // Closing the client may fail while a connection is being established.
      dispose().catch(() => undefined);
    },
  };
}

/** Subscription for portfolio changes. All others deliver prices or values derived from them. */
const STATUS_SUBSCRIPTION = 'TradingStatusProvider_StatusUpdateSubscription';

/**
 * Sends subscriptions over the socket. Renews them after lost connections and refusals until the subscriber
 * unsubscribes.
 */
export function createSocketLink({ client, priceMonitor, onMissedChanges, isClosed }: ReturnType<typeof openSocket>) {
  let priceSubscriptionCount = 0;
  const changePriceSubscriptionCount = (change: number) => {
    priceSubscriptionCount += change;
    priceMonitor.setNeeded(priceSubscriptionCount > 0);
  };
  return new ApolloLink(
    ({ query, variables, operationName }) =>
      new Observable((observer) => {
        let unsubscribe: Cancel = () => undefined;
        let refusals = 0;
        const subscribe = () => {
          // The previous account's screens may still subscribe after the socket has been closed, because they haven't
          // been unmounted yet.
          if (isClosed()) return;
          if (operationName === STATUS_SUBSCRIPTION && refusals > 0 && refusals % MAX_REFUSALS_PER_CONNECTION === 0)
            client.terminate();
          const resubscribe = () => {
            refusals += 1;
            if (!observer.closed) unsubscribe = runAfter(addJitter(RESUBSCRIBE_DELAY_MS), subscribe);
          };
          unsubscribe = client.subscribe<ApolloLink.Result>(
            { query: print(query), variables, operationName },
            {
              next: (result) => {
                // Some refusals arrive as results without data.
                if (result.data) {
                  // Changes weren't reported while the service refused this subscription, so reload them.
                  if (refusals > 0 && operationName === STATUS_SUBSCRIPTION) onMissedChanges();
                  refusals = 0;
                }
                observer.next(result as ApolloLink.Result);
              },
              complete: resubscribe,
              error: resubscribe,
            },
          );
        };
        subscribe();
        const priceSubscriptions = operationName === STATUS_SUBSCRIPTION ? 0 : 1;
        changePriceSubscriptionCount(priceSubscriptions);
        return () => {
          unsubscribe();
          changePriceSubscriptionCount(-priceSubscriptions);
        };
      }),
  );
}
