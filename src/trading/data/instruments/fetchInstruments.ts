/*
 * Requests instrument details from the gateway and converts its rows to `InstrumentDetails`.
 * Requests by ID and by category share one page function, which fills in missing paging values and
 * maps each row. `fetchAllInstrumentDetails` builds on the request by ID, splitting long lists
 * into parallel requests and merging the results.
 */
import { type Fund } from '~/app-shell/trading-config';
import { isMarketOpenNow, type MarketHoursTimestamp, transformMarketHoursNew } from '~/design-system';
import { fetchAccountResource } from '../gateway/accountRequests';
import { parsePage } from '../gateway/responseParsers';
import { gatewayUrls } from '../gateway/gatewayUrls';
import { type GatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type InstrumentDetails } from './InstrumentDetails';

/** Page of a list. `count` is the length of the complete list. */
export type InstrumentsPage<Row = InstrumentDetails> = { offset: number; limit: number; count: number; data: Row[] };

/** Offset and length of a page. */
export type Paging = { pageParam?: number; paginationLimit?: number };

export type InstrumentsFetchParams = GatewayAccount;

/**
 * The omitted fields are computed by the mapper, and `marketHours` arrives in the gateway's own
 * format.
 */
type Row = Omit<InstrumentDetails, 'marketHours' | 'marketOpen' | 'isPriceDelayed'> & {
  marketHours?: MarketHoursTimestamp[];
};

export const MAX_DETAILS_PER_REQUEST = 100;

/** Whether prices are delayed, as for share CFDs in demo accounts. */
export const isPriceDelay = (category: string | undefined, fund: string | undefined): boolean =>
  Boolean(category?.includes('EQUITY')) && fund === 'DEMO';

/**
 * The order of the properties matters. `name` and `category` come before the spread as fallbacks
 * for rows without them, while the computed fields come after it so that they replace the raw
 * values.
 */
const createDetailsMapper =
  (fund: Fund) =>
  (row: Row): InstrumentDetails => ({
    id: row.id,
    name: row.id,
    category: '',
    ...(row as Partial<Row>),
    marketHours: transformMarketHoursNew(row.marketHours),
    marketOpen: isMarketOpenNow(row.marketHours),
    isPriceDelayed: isPriceDelay(row.category, fund),
  });

async function fetchInstrumentsPage(
  params: InstrumentsFetchParams,
  filter: { ids?: string; category?: string },
  { pageParam = 0, paginationLimit = PAGINATION_LIMIT }: Paging = {},
): Promise<InstrumentsPage> {
  const response = await fetchAccountResource(params, gatewayUrls.instruments.instrumentExtended, {
    ...filter,
    offset: String(pageParam),
    limit: String(paginationLimit),
  });
  // Values reported by the gateway take precedence over the requested ones. Without a reported
  // `count`, it is 0 even if there are rows.
  const { offset = pageParam, limit = paginationLimit, count = 0, data } = parsePage<Row>(response, ['id']);
  return { offset, limit, count, data: data.map(createDetailsMapper(params.fund)) };
}

/**
 * Duplicate IDs are sent once. The list isn't split here, so `MAX_DETAILS_PER_REQUEST` is only
 * applied by `fetchAllInstrumentDetails`.
 */
export const fetchInstruments = (params: InstrumentsFetchParams, ids: readonly string[], paging?: Paging) =>
  fetchInstrumentsPage(params, { ids: [...new Set(ids)].join() }, paging);

export const fetchInstrumentsByCategory = (params: InstrumentsFetchParams, category: string, paging?: Paging) =>
  fetchInstrumentsPage(params, { category }, paging);

/**
 * Returns the details of all given instruments that the gateway knows. `limit` defaults to the number of IDs in each
 * request.
 */
export async function fetchAllInstrumentDetails(
  params: InstrumentsFetchParams,
  ids: readonly string[],
  limit?: number,
): Promise<InstrumentDetails[]> {
  const distinct = [...new Set(ids)];
  // 250 distinct IDs give chunks of 100, 100 and 50. An empty list gives no chunks, so nothing is
  // requested and the result is empty.
  const chunks = Array.from({ length: Math.ceil(distinct.length / MAX_DETAILS_PER_REQUEST) }, (_, index) =>
    distinct.slice(index * MAX_DETAILS_PER_REQUEST, (index + 1) * MAX_DETAILS_PER_REQUEST),
  );
  // One failed request rejects the whole call. A `limit` below the chunk length cuts off that
  // chunk's results, because no further pages are requested.
  const pages = await Promise.all(
    chunks.map((chunk) => fetchInstruments(params, chunk, { paginationLimit: limit ?? chunk.length })),
  );
  return pages.flatMap(({ data }) => data);
}
