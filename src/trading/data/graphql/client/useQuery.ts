import { type useQuery as useAnyQuery } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLoader } from '../../loader/loaders';
import { PAGINATION_LIMIT } from '../../queryCache/pages';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { useClientQuery } from './clientHooks';
import { parsed, rootFields } from './parsed';

/** A query whose first field is a list gets further pages by `fetchMore`, as long as the last one was full. */
export function useQuery<Data, Variables extends Record<string, unknown>>(
  text: GraphQLDocument<Data, Variables>,
  options?: useAnyQuery.Options<Data, Variables>,
) {
  const status = useGraphQLSession()?.status;
  const fields = rootFields(parsed(text));
  const query = useClientQuery(text, options);
  const data = query.data as Data | undefined;
  useLoader(query.loading);

  const rowsIn = (answer: unknown) => {
    const list = (answer as Record<string, unknown> | undefined)?.[fields[0] ?? ''];
    return Array.isArray(list) ? list.length : 0;
  };
  /** Whether there may be further rows; unknown until there is data. */
  const hasMore = useRef<boolean>(undefined);
  const settle = (answer: unknown) => {
    hasMore.current = rowsIn(answer) >= PAGINATION_LIMIT;
  };

  const refetch = async () => {
    const answer = await query.refetch();
    settle(answer.data);
    status?.validateSelections(fields);
    return answer;
  };
  const fetchMore = async (more: Parameters<typeof query.fetchMore>[0]) => {
    if (!hasMore.current) return undefined;
    const answer = await query.fetchMore(more);
    settle(answer.data);
    return answer;
  };

  const isStale = () => fields.some((field) => status?.invalidatedSelections.has(field));
  const readAgainIfStale = useEffectEvent(() => {
    if (isStale() && !options?.skip) refetch().catch(() => undefined);
  });
  useEffect(() => readAgainIfStale(), []);

  const rows = rowsIn(data);
  const lastRows = useRef(0);
  const follow = useEffectEvent(() => {
    if (!data) hasMore.current = undefined;
    // A shorter list has been read anew by somebody else: its further pages are gone.
    else if (rows < lastRows.current || (hasMore.current === undefined && !isStale())) settle(data);
    lastRows.current = rows;
  });
  useEffect(() => follow(), [data, rows]);

  return { ...query, data, refetch, fetchMore };
}
