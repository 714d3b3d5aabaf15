/*
 * Connects a component to a list that the GraphQL session holds. The session supplies the list for
 * a document and its variables, the component renders from the list's store, and an effect keeps
 * updates running while it is mounted. Without a session, or with `skip`, an empty store takes its
 * place and the actions do nothing.
 */
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { useLoader } from '../../loader/loaders';
import { type GraphQLDocument } from '../documents';
import { useGraphQLSession } from '../GraphQLProvider';
import { type GetNextPageVariables, type ListState } from './createGraphQLList';

type ListRow<Data> = NonNullable<Data[keyof Data]> extends readonly (infer Row)[] ? Row : never;

type Options<Row, Variables> = {
  variables?: Variables;
  /** If omitted, the first response is treated as the complete list. */
  nextPage?: (rows: readonly Row[]) => Partial<Variables>;
  /** If true, nothing is loaded. */
  skip?: boolean;
};

/**
 * Shared by all callers without a list, since `useStore` needs a store on every render.
 */
const emptyList$ = createStore<ListState<never>>(() => ({ loading: false, hasMore: false, fetchCount: 0 }));

/** Returns the list from a document's first root field as a `ListSource`. */
export function useGraphQLList<Data extends object, Variables extends Record<string, unknown>>(
  text: GraphQLDocument<Data, Variables>,
  { variables, nextPage, skip = false }: Options<ListRow<Data>, Variables> = {},
) {
  type Row = ListRow<Data>;
  const session = useGraphQLSession();
  const list = skip ? undefined : session?.getList<Row>(text, variables);
  const state = useStore(list?.list$ ?? emptyList$) as ListState<Row>;
  useLoader(state.loading);

  const isPaged = nextPage !== undefined;
  // Callers may pass a new `nextPage` function on each render. As an effect event it stays current
  // without restarting the updates, which depend on `isPaged` alone.
  const next = useEffectEvent<GetNextPageVariables<Row>>((rows) => nextPage?.(rows) ?? {});
  useEffect(() => list?.startUpdates(isPaged ? (rows) => next(rows) : undefined), [list, isPaged]);

  const reload = async () => list?.reload().catch(() => undefined);
  const loadMore = async () => list?.loadMore().catch(() => undefined);
  return {
    ...state,
    reload,
    loadMore: () => void loadMore(),
    async loadAll(signal: AbortSignal) {
      // `loadMore` swallows failures, so the loop has to check `error` itself. Otherwise a failed
      // page with `hasMore` still true would be requested endlessly.
      while (!signal.aborted && list?.list$.getState().hasMore && !list.list$.getState().error) await loadMore();
    },
    loadNewest: async (more: Partial<Variables>) => list?.loadNewest(more).catch(() => undefined),
  };
}
