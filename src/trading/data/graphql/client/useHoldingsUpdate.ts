/*
 * Fetches one holding at a fixed interval while a component is mounted. Nothing is returned: the
 * response goes into the Apollo cache, from where queries that show the same holding pick it up.
 */
import { useEffect } from 'react';
import { getElapsedTime, runEvery } from '~/platform/clock';
import { getRefetchDelay } from '~/platform/retries';
import { graphql } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { parseDocument } from './parseDocument';

const holdingQuery = graphql<object, { symbol: string }>(`
  query HoldingUpdateQuery($symbol: ID!) {
    holding(symbol: $symbol) {
      id
      quantity
      totalValue
      reservedAssets
    }
  }
`);

const POLL_INTERVAL_MS = 2000;

/** Polls a holding, because the service has no subscription for holdings. Keeps the last values if a request fails. */
export function useHoldingsUpdate(symbol: string | undefined) {
  const client = useGraphQLSession()?.client;
  useEffect(() => {
    if (!client || !symbol) return undefined;
    let pausedUntil = 0;
    // The timer keeps running after a failure, and ticks are skipped until the pause is over. With
    // a delay of 5000 ms after a failure at 10,000, requests resume with the first tick from
    // 15,000 on.
    return runEvery(POLL_INTERVAL_MS, () => {
      if (getElapsedTime() < pausedUntil) return;
      client
        .query({ query: parseDocument(holdingQuery), variables: { symbol }, fetchPolicy: 'network-only' })
        .catch((error: unknown) => (pausedUntil = getElapsedTime() + getRefetchDelay(error, 0)));
    });
  }, [client, symbol]);
}
