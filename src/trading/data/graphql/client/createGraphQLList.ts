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
  { cache, query: ask }: Pick<ApolloClient, 'cache' | 'query'>,
  status: TradingStatusWatcher,
  text: string,
  variables: VariableValues,
) {
  const query = cache.transformDocument(parseDocument(text));
  const fields = getRootFields(query);
  const [field = ''] = fields;
  const isStale = () => fields.some((name) => status.invalidatedSelections.has(name));

  const cached = { query, variables, optimistic: true, returnPartialData: true };
  const look = (): Row[] | undefined => {
    const { result, complete } = cache.diff<Record<string, Row[]>>(cached);
    return complete ? (result as Record<string, Row[]> | null)?.[field] : undefined;
  };
  const list$ = createStore<ListState<Row>>(() => ({ rows: look(), loading: false, hasMore: false, fetchCount: 0 }));

  let nextPage: GetNextPageVariables<Row> | undefined;
  const fetchPage = async (more: VariableValues = {}) => {
    const { data } = await ask<Record<string, Row[] | null>>({
      query,
      variables: { ...variables, ...more },
      fetchPolicy: 'no-cache',
    });
    const rows = data?.[field];
    if (!rows) throw new Error(`The answer has no ${field}`);
    return { rows, hasMore: nextPage !== undefined && rows.length >= PAGINATION_LIMIT };
  };
  const keyOf = (row: Row) => cache.identify(row as object as Parameters<typeof cache.identify>[0]);
  /** Rows that move while pages are read come twice. */
  const joined = (rows: readonly Row[], more: readonly Row[]) => {
    const keys = new Set(rows.map(keyOf));
    return [...rows, ...more.filter((row) => !keys.has(keyOf(row)))];
  };
  const write = (rows: readonly Row[]) => cache.writeQuery({ query, variables, data: { [field]: rows } });

  /** As far as the list is known now. */
  const readPages = async () => {
    const length = look()?.length ?? 0;
    let { rows, hasMore } = await fetchPage();
    while (hasMore && rows.length < length) {
      const page = await fetchPage(nextPage?.(rows));
      const more = joined(rows, page.rows);
      hasMore = page.hasMore && more.length > rows.length;
      rows = more;
    }
    return { rows, hasMore };
  };
  /** A change could not be read. A page that is read after it mustn't pass for the whole list. */
  let isBehind = false;
  const readAgain = async () => {
    isBehind = true;
    for (let attempt = 1; ; attempt += 1) {
      status.validateSelections(fields);
      try {
        const { rows, hasMore } = await readPages();
        // What has changed meanwhile may be missing, or be there although it has gone.
        const isCurrent = !isStale();
        if (isCurrent || attempt > 1) write(rows);
        if (isCurrent) {
          isBehind = false;
          return { hasMore };
        }
      } catch (error) {
        status.invalidateSelections(fields);
        throw error;
      }
    }
  };

  let last: Promise<unknown> = Promise.resolve();
  let readings = 0;
  /** One after the other: an older answer must not replace a newer one. */
  const inTurn = async (read: () => Promise<Partial<ListState<Row>>>) => {
    readings += 1;
    list$.setState({ loading: true });
    const reading = last.then(read);
    last = reading.catch(() => undefined);
    try {
      const news = await reading;
      list$.setState((former) => ({ error: undefined, fetchCount: former.fetchCount + 1, ...news }));
    } catch (error) {
      list$.setState({ error });
      throw error;
    } finally {
      readings -= 1;
      list$.setState({ loading: readings > 0 });
    }
  };

  let waiting: Promise<void> | undefined;
  const reload = () =>
    (waiting ??= inTurn(() => {
      waiting = undefined;
      return readAgain();
    }));
  const reloadQuietly = () => void reload().catch(() => undefined);

  let viewers = 0;
  const follow = () => {
    const rows = look();
    if (rows) list$.setState({ rows });
    // Something else has put half a row into the cache.
    else if (readings === 0) reloadQuietly();
  };

  return {
    list$,
    field,
    isShown: () => viewers > 0,
    reload,
    loadMore: () =>
      inTurn(async () => {
        if (isBehind) return readAgain();
        const { rows, hasMore } = await fetchPage(nextPage?.(look() ?? []));
        write(joined(look() ?? [], rows));
        return { hasMore };
      }),
    /** Puts what the document gives for these variables at the top. */
    loadNewest: (more: VariableValues) =>
      inTurn(async () => {
        if (isBehind) return readAgain();
        isBehind = true;
        const { rows } = await fetchPage(more);
        write(joined(rows, look() ?? []));
        isBehind = false;
        return {};
      }),
    /** Keeps the list current until the returned function is called. */
    show(next: GetNextPageVariables<Row> | undefined) {
      nextPage = next;
      viewers += 1;
      const stop = cache.watch({ ...cached, callback: follow });
      follow();
      if (isStale()) reloadQuietly();
      return () => {
        viewers -= 1;
        stop();
      };
    },
  };
}
