import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { PAGINATION_LIMIT } from '../../queryCache/pages';
import { getRootFields, parseDocument } from './parseDocument';
import { type TradingStatusWatcher } from './watchTradingStatus';

export type VariableValues = Record<string, unknown>;

/** Returns the additional variables for fetching the page after the given rows. */
export type GetNextPageVariables<Row> = (rows: readonly Row[]) => VariableValues;

export type ListState<Row> = {
  /** Undefined until the list has been loaded. */
  rows?: Row[];
  /** Error from the last request. Previously loaded rows are kept. */
  error?: unknown;
  loading: boolean;
  /** Whether there may be further pages. */
  hasMore: boolean;
  /** Number of successful requests. */
  fetchCount: number;
};

export type GraphQLList<Row> = ReturnType<typeof createGraphQLList<Row>>;

/**
 * Creates a paged list from a document's first root field. Rows are stored in the client's cache, so that they receive
 * live updates and disappear when their records are removed. A reload fetches as many rows as before and replaces them
 * all at once, so that the list doesn't shrink in the meantime.
 */
export function createGraphQLList<Row>(
  { cache, query: runQuery }: Pick<ApolloClient, 'cache' | 'query'>,
  status: TradingStatusWatcher,
  text: string,
  variables: VariableValues,
) {
  const query = cache.transformDocument(parseDocument(text));
  const fields = getRootFields(query);
  const [field = ''] = fields;
  const isStale = () => fields.some((name) => status.invalidatedSelections.has(name));

  const cacheQuery = { query, variables, optimistic: true, returnPartialData: true };
  const readCachedRows = (): Row[] | undefined => {
    const { result, complete } = cache.diff<Record<string, Row[]>>(cacheQuery);
    return complete ? (result as Record<string, Row[]> | null)?.[field] : undefined;
  };
  const list$ = createStore<ListState<Row>>(() => ({
    rows: readCachedRows(),
    loading: false,
    hasMore: false,
    fetchCount: 0,
  }));

  let nextPage: GetNextPageVariables<Row> | undefined;
  const fetchPage = async (more: VariableValues = {}) => {
    const { data } = await runQuery<Record<string, Row[] | null>>({
      query,
      variables: { ...variables, ...more },
      fetchPolicy: 'no-cache',
    });
    const rows = data?.[field];
    if (!rows) throw new Error(`The response does not contain ${field}`);
    return { rows, hasMore: nextPage !== undefined && rows.length >= PAGINATION_LIMIT };
  };
  const getRowKey = (row: Row) => cache.identify(row as object as Parameters<typeof cache.identify>[0]);
  /** Merges rows without duplicates, which can occur if a row moves to another page during loading. */
  const mergeRows = (rows: readonly Row[], more: readonly Row[]) => {
    const keys = new Set(rows.map(getRowKey));
    return [...rows, ...more.filter((row) => !keys.has(getRowKey(row)))];
  };
  const writeToCache = (rows: readonly Row[]) => cache.writeQuery({ query, variables, data: { [field]: rows } });

  /** Fetches enough pages to match the list's current length. */
  const fetchPages = async () => {
    const length = readCachedRows()?.length ?? 0;
    let { rows, hasMore } = await fetchPage();
    while (hasMore && rows.length < length) {
      const page = await fetchPage(nextPage?.(rows));
      const more = mergeRows(rows, page.rows);
      hasMore = page.hasMore && more.length > rows.length;
      rows = more;
    }
    return { rows, hasMore };
  };
  /**
   * Whether the list may be out of date because an earlier request has failed. If so, the next request reloads the
   * whole list instead of adding a page.
   */
  let isOutdated = false;
  const refetch = async () => {
    isOutdated = true;
    for (let attempt = 1; ; attempt += 1) {
      status.validateSelections(fields);
      try {
        const { rows, hasMore } = await fetchPages();
        // The response may be stale if rows were added or removed during the request.
        const isCurrent = !isStale();
        if (isCurrent || attempt > 1) writeToCache(rows);
        if (isCurrent) {
          isOutdated = false;
          return { hasMore };
        }
      } catch (error) {
        status.invalidateSelections(fields);
        throw error;
      }
    }
  };

  let lastRequest: Promise<unknown> = Promise.resolve();
  let activeRequests = 0;
  /** Runs requests sequentially, so that a stale response can't overwrite a newer one. */
  const runInOrder = async (sendRequest: () => Promise<Partial<ListState<Row>>>) => {
    activeRequests += 1;
    list$.setState({ loading: true });
    const pendingRequest = lastRequest.then(sendRequest);
    lastRequest = pendingRequest.catch(() => undefined);
    try {
      const changes = await pendingRequest;
      list$.setState((state) => ({ error: undefined, fetchCount: state.fetchCount + 1, ...changes }));
    } catch (error) {
      list$.setState({ error });
      throw error;
    } finally {
      activeRequests -= 1;
      list$.setState({ loading: activeRequests > 0 });
    }
  };

  let queuedReload: Promise<void> | undefined;
  const reload = () =>
    (queuedReload ??= runInOrder(() => {
      queuedReload = undefined;
      return refetch();
    }));
  const reloadIgnoringErrors = () => void reload().catch(() => undefined);

  let viewers = 0;
  const updateRows = () => {
    const rows = readCachedRows();
    if (rows) list$.setState({ rows });
    // Nothing has been loaded yet, or another query has written incomplete rows to the cache.
    else if (activeRequests === 0) reloadIgnoringErrors();
  };

  return {
    list$,
    field,
    isShown: () => viewers > 0,
    reload,
    loadMore: () =>
      runInOrder(async () => {
        if (isOutdated) return refetch();
        const { rows, hasMore } = await fetchPage(nextPage?.(readCachedRows() ?? []));
        writeToCache(mergeRows(readCachedRows() ?? [], rows));
        return { hasMore };
      }),
    /** Fetches rows with the given variables and adds them to the top of the list. */
    loadNewest: (more: VariableValues) =>
      runInOrder(async () => {
        if (isOutdated) return refetch();
        isOutdated = true;
        const { rows } = await fetchPage(more);
        writeToCache(mergeRows(rows, readCachedRows() ?? []));
        isOutdated = false;
        return {};
      }),
    /** Keeps the list up to date. Returns a function that stops the updates. */
    startUpdates(getNextPage: GetNextPageVariables<Row> | undefined) {
      nextPage = getNextPage;
      viewers += 1;
      const stopWatching = cache.watch({ ...cacheQuery, callback: updateRows });
      updateRows();
      if (isStale()) reloadIgnoringErrors();
      return () => {
        viewers -= 1;
        stopWatching();
      };
    },
  };
}
