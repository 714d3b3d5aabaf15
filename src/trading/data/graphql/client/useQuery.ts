/*
 * Wraps the client's query hook with a loading indicator and a check for stale data. When a
 * component mounts, it compares the document's root fields with the session's invalidated
 * selections and fetches again if one of them is listed.
 */
import { type useQuery as useAnyQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { useLoader } from '../../loader/loaders';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { useClientQuery } from './clientHooks';
import { getRootFields, parseDocument } from './parseDocument';

/** Returns a query's result and keeps it up to date. For paged lists, use `useGraphQLList`. */
export function useQuery<Data, Variables extends Record<string, unknown>>(
  text: GraphQLDocument<Data, Variables>,
  options?: useAnyQuery.Options<Data, Variables>,
) {
  const status = useGraphQLSession()?.status;
  const query = useClientQuery(text, options);
  useLoader(query.loading);

  const fields = getRootFields(parseDocument(text));
  const refetch = async () => {
    const response = await query.refetch();
    // Reached only if the request succeeds. After a failure the fields stay marked, so the next
    // component that mounts with them tries again.
    status?.validateSelections(fields);
    return response;
  };
  const refetchIfStale = useEffectEvent(() => {
    const isStale = fields.some((field) => status?.invalidatedSelections.has(field));
    if (isStale && !options?.skip) refetch().catch(() => undefined);
  });
  // Runs on mount only, which covers lists that became stale while they weren't on the screen.
  useEffect(() => refetchIfStale(), []);
  return { ...query, data: query.data as Data | undefined, refetch };
}
