import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { PAGINATION_LIMIT } from '../../queryCache/pages';
import { getRootFields, parseDocument } from './parseDocument';
import { type TradingStatusWatcher } from './watchTradingStatus';

export type VariableValues = Record<string, unknown>;

/** What the page behind these rows is asked for with; the rest is as for the first one. */
export type GetNextPageVariables<Row> = (rows: readonly Row[]) => VariableValues;

export type ListState<Row> = {
  /** Missing while nothing is known. */
  rows?: Row[];
  /** Why the last reading failed; rows that were known before stay. */
  error?: unknown;
  loading: boolean;
  /** There may be further pages. */
  hasMore: boolean;
  /** How many readings have succeeded. */
  fetchCount: number;
};

export type GraphQLList<Row> = ReturnType<typeof createGraphQLList<Row>>;

/**
 * The list that a document asks for first. Its rows stand in the client's cache, where live figures reach them and
 * whence they go with what they show. A reading that begins anew goes as far as the list was known and then replaces
 * it at once, so that it is never shorter for a moment.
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
    if (!rows) throw new Error(`The answer has no ${field}`);
    return { rows, hasMore: nextPage !== undefined && rows.length >= PAGINATION_LIMIT };
  };
  const getRowKey = (row: Row) => cache.identify(row as object as Parameters<typeof cache.identify>[0]);
  /** Rows that move while pages are read come twice. */
  const mergeRows = (rows: readonly Row[], more: readonly Row[]) => {
    const keys = new Set(rows.map(getRowKey));
    return [...rows, ...more.filter((row) => !keys.has(getRowKey(row)))];
  };
  const writeToCache = (rows: readonly Row[]) => cache.writeQuery({ query, variables, data: { [field]: rows } });

  /** As far as the list is known now. */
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
  /** A change could not be read. A page that is read after it mustn't pass for the whole list. */
  let isOutdated = false;
  const refetch = async () => {
    isOutdated = true;
    for (let attempt = 1; ; attempt += 1) {
      status.validateSelections(fields);
      try {
        const { rows, hasMore } = await fetchPages();
        // What has changed meanwhile may be missing, or be there although it has gone.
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
  /** One after the other: an older answer must not replace a newer one. */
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
    // Something else has put half a row into the cache.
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
    /** Puts what the document gives for these variables at the top. */
    loadNewest: (more: VariableValues) =>
      runInOrder(async () => {
        if (isOutdated) return refetch();
        isOutdated = true;
        const { rows } = await fetchPage(more);
        writeToCache(mergeRows(rows, readCachedRows() ?? []));
        isOutdated = false;
        return {};
      }),
    /** Keeps the list current until the returned function is called. */
    show(getNextPage: GetNextPageVariables<Row> | undefined) {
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
