import { useState } from 'react';
import { type GraphQLDocument } from '../../data/graphql/documents';
import { useQuery } from '../../data/graphql/hooks';
import { usePeriodicRefetch } from './usePeriodicRefetch';

/**
 * Loads an order or trade from the GraphQL service for editing. The service pushes updates. If the record no longer
 * exists or can't be reloaded, the last data is kept so that the user's input isn't lost.
 */
export function useGraphQLRecord<Data, Row extends object>(
  document: GraphQLDocument<Data, { id: string }>,
  id: string,
  getRow: (data: Data) => Row | null,
) {
  const { data, error, loading, refetch } = useQuery(document, {
    variables: { id },
    // The cached record may be stale, so it is always refetched.
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  const row = data && getRow(data);
  const [lastRow, setLastRow] = useState(row);
  if (row && row !== lastRow) setLastRow(row);
  const reload = () => void refetch().catch(() => undefined);
  usePeriodicRefetch(reload, Boolean(lastRow && error), error);
  const isGone = row === null;
  return {
    record: row ?? lastRow ?? undefined,
    isGone,
    /** Props for `FormFallbackScreen` while there is no record. */
    fallbackProps: { error, isGone, isFetching: loading, onRetry: reload },
    reload,
  };
}
