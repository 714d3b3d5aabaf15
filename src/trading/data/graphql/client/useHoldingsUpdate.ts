import { useEffect } from 'react';
import { elapsed, every } from '~/platform/clock';
import { nextReadMs } from '~/platform/retries';
import { graphql } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { parsed } from './parsed';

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

const PACE_MS = 2000;

/** The service has no subscription for holdings, so it is asked again and again. A failure leaves the last figures. */
export function useHoldingsUpdate(symbol: string | undefined) {
  const client = useGraphQLSession()?.client;
  useEffect(() => {
    if (!client || !symbol) return undefined;
    let restUntil = 0;
    return every(PACE_MS, () => {
      if (elapsed() < restUntil) return;
      client
        .query({ query: parsed(holdingQuery), variables: { symbol }, fetchPolicy: 'network-only' })
        .catch((error: unknown) => (restUntil = elapsed() + nextReadMs(error, 0)));
    });
  }, [client, symbol]);
}
