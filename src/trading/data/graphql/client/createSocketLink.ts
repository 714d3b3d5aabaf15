import { ApolloLink, Observable } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { createClient } from 'graphql-ws/client';
import { type Cancel, runAfter, runEvery, wait } from '~/platform/clock';
import { getReconnectDelay } from '~/platform/retries';
import { addJitter } from '~/platform/addJitter';
import { createConnectionMonitor } from '../../prices/createConnectionMonitor';

const RESUBSCRIBE_DELAY_MS = 3000;
/** After this many refusals in a row, the next attempt uses a new connection, because the token may have expired. */
const REFUSALS_PER_CONNECTION = 10;
const CONNECT_TIMEOUT_MS = 10_000;
/**
 * Interval between pings in milliseconds. If no message arrives between two pings, the connection is closed as dead.
 */
const PING_INTERVAL_MS = 5000;

type Options = {
  address: string;
  /** Called for each new connection, because tokens expire. */
  connectionParams: () => Promise<Record<string, string>>;
  /** Called when changes may have been missed, because the connection or the status subscription was interrupted. */
  onMissedChanges: () => void;
};

/** Creates the WebSocket client that all subscriptions share. It reconnects as long as there are subscriptions. */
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
    // If the service refuses all subscriptions, the connection stays open until the next attempt. Otherwise each new
    // connection would reload the lists, and their new subscriptions would immediately open the next connection.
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
            // A socket that is being closed can't send messages.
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
        // Subscriptions that have just been started still send their first message a few microtasks later.
        for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
        await client.dispose();
      };
      // This may fail while a connection is being established.
      dispose().catch(() => undefined);
    },
  };
}

/** Reports changes in the portfolio. All other subscriptions deliver prices or values that depend on them. */
const STATUS_SUBSCRIPTION = 'TradingStatusProvider_StatusUpdateSubscription';

/**
 * Sends subscriptions over the socket. They are renewed after lost connections and refusals until the subscriber ends
 * them.
 */
export function createSocketLink({ client, priceMonitor, onMissedChanges, isClosed }: ReturnType<typeof openSocket>) {
  let readers = 0;
  const countReaders = (change: number) => {
    readers += change;
    priceMonitor.setNeeded(readers > 0);
  };
  return new ApolloLink(
    ({ query, variables, operationName }) =>
      new Observable((observer) => {
        let unsubscribe: Cancel = () => undefined;
        let refusals = 0;
        const subscribe = () => {
          // Screens of the previous account may still subscribe before they are unmounted.
          if (isClosed()) return;
          if (operationName === STATUS_SUBSCRIPTION && refusals > 0 && refusals % REFUSALS_PER_CONNECTION === 0)
            client.terminate();
          const resubscribe = () => {
            refusals += 1;
            if (!observer.closed) unsubscribe = runAfter(addJitter(RESUBSCRIBE_DELAY_MS), subscribe);
          };
          unsubscribe = client.subscribe<ApolloLink.Result>(
            { query: print(query), variables, operationName },
            {
              next: (result) => {
                // Some refusals are results without data.
                if (result.data) {
                  // Changes weren't reported while the service refused this subscription, so they have to be loaded.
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
        const priceReaders = operationName === STATUS_SUBSCRIPTION ? 0 : 1;
        countReaders(priceReaders);
        return () => {
          unsubscribe();
          countReaders(-priceReaders);
        };
      }),
  );
}
