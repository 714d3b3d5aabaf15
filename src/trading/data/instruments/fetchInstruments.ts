import { type Fund } from '~/app-shell/trading-config';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';
import { fetchData } from '../gateway/requests';
import { accountParameters, type GatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { type InstrumentDetails } from './InstrumentDetails';
import { isMarketOpenNow, type MarketMoment, transformMarketHoursNew } from './marketHours';

/** One page of a list that tells its whole length. */
export type InstrumentsPage<Row = InstrumentDetails> = { offset: number; limit: number; count: number; data: Row[] };

/** Where a page begins and how many rows it holds. */
export type Paging = { pageParam?: number; paginationLimit?: number };

export type InstrumentsFetchParams = GatewayAccount;

type Row = Omit<InstrumentDetails, 'marketHours' | 'marketOpen' | 'isPriceDelayed'> & { marketHours?: MarketMoment[] };

/** Details are asked for at most so many at once. */
const CHUNK = 100;

/** Share CFDs show delayed prices on demo accounts. */
export const isPriceDelay = (category: string | undefined, fund: string | undefined): boolean =>
  Boolean(category?.includes('EQUITY')) && fund === 'DEMO';

const withStatus =
  (fund: Fund) =>
  (row: Row): InstrumentDetails => ({
    ...row,
    marketHours: transformMarketHoursNew(row.marketHours),
    marketOpen: isMarketOpenNow(row.marketHours),
    isPriceDelayed: isPriceDelay(row.category, fund),
  });

async function fetchPage(
  params: InstrumentsFetchParams,
  filter: { ids?: string; category?: string },
  { pageParam = 0, paginationLimit = PAGINATION_LIMIT }: Paging,
): Promise<InstrumentsPage> {
  const address = getUrlWithParams(gatewayUrls.instruments.instrumentExtended, {
    ...accountParameters(params),
    ...filter,
    offset: String(pageParam),
    limit: String(paginationLimit),
  });
  const page = await fetchData<Omit<InstrumentsPage, 'data'> & { data?: (Row | null)[] }>(
    params.gateway.uri + address,
    params.getAccessToken,
  );
  const rows = (page.data ?? []).filter((row) => row !== null);
  return { ...page, data: rows.map(withStatus(params.fund)) };
}

export const fetchInstruments = (params: InstrumentsFetchParams, ids: readonly string[], paging: Paging = {}) =>
  fetchPage(params, { ids: [...new Set(ids)].join() }, paging);

export const fetchInstrumentsByCategory = (params: InstrumentsFetchParams, category: string, paging: Paging = {}) =>
  fetchPage(params, { category }, paging);

/** The details of all given instruments that the gateway knows. */
export async function fetchAllDetails(
  params: InstrumentsFetchParams,
  ids: readonly string[],
): Promise<InstrumentDetails[]> {
  const distinct = [...new Set(ids)];
  const chunks = Array.from({ length: Math.ceil(distinct.length / CHUNK) }, (_, index) =>
    distinct.slice(index * CHUNK, (index + 1) * CHUNK),
  );
  const pages = await Promise.all(
    chunks.map((chunk) => fetchInstruments(params, chunk, { paginationLimit: chunk.length })),
  );
  return pages.flatMap(({ data }) => data);
}
