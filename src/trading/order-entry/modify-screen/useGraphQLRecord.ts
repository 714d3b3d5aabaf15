import { useState } from 'react';
import { type GraphQLDocument } from '../../data/graphql/documents';
import { useQuery } from '../../data/graphql/hooks';
import { usePeriodicRefetch } from './usePeriodicRefetch';

/**
 * An order or a trade of the GraphQL service, for a form that changes it. The service tells of its changes. What was
 * there stays, also when it has gone or can't be read any more, so that nothing typed is lost.
 */
export function useGraphQLRecord<Data, Row extends object>(
  document: GraphQLDocument<Data, { id: string }>,
  id: string,
  getRow: (data: Data) => Row | null,
) {
  const { data, error, loading, refetch } = useQuery(document, {
    variables: { id },
    // A form begins with the record as it is, not as it was when somebody last looked.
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
    /** For `Missing`, while the record isn't there. */
    fallbackProps: { error, isGone, isFetching: loading, onRetry: reload },
    reload,
  };
}
