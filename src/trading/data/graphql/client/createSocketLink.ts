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
/** The service is asked for a sign of life this often; without one until the next time the connection is dead. */
const PING_INTERVAL_MS = 5000;

type Options = {
  address: string;
  /** Asked afresh for each connection, since tokens expire. */
  connectionParams: () => Promise<Record<string, string>>;
  /** Called when changes may have been missed, because the connection or the status subscription was interrupted. */
  onMissedChanges: () => void;
};

/** One web socket for all subscriptions. It is opened again for as long as there are any. */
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
            // One that is just being closed takes nothing more.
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
        // What has just been subscribed to still sends its first message, a few turns later.
        for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
        await client.dispose();
      };
      // A connection that is just being made may fail instead.
      dispose().catch(() => undefined);
    },
  };
}

/** The one subscription that brings no prices. */
const STATUS_SUBSCRIPTION = 'TradingStatusProvider_StatusUpdateSubscription';

/** Subscriptions over the socket. Only a reader ends one: lost connections pass, and so may the service's refusal. */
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
          // Screens of a former account may ask once more before they go.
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
