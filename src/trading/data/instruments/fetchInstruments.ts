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
  { pageParam = 0, paginationLimit = PAGINATION_LIMIT }: Paging = {},
) {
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
  const rows = page.data?.filter((row) => row !== null);
  return { ...page, data: rows?.map(withStatus(params.fund)) };
}

const orEmpty = ({ data = [], ...page }: Awaited<ReturnType<typeof fetchPage>>): InstrumentsPage => ({ ...page, data });

export const fetchInstruments = async (params: InstrumentsFetchParams, ids: readonly string[], paging?: Paging) =>
  orEmpty(await fetchPage(params, { ids: [...new Set(ids)].join() }, paging));

export const fetchInstrumentsByCategory = async (params: InstrumentsFetchParams, category: string, paging?: Paging) =>
  orEmpty(await fetchPage(params, { category }, paging));

/** The details of all given instruments that the gateway knows. They are kept for long, so half an answer is none. */
export async function fetchAllDetails(
  params: InstrumentsFetchParams,
  ids: readonly string[],
): Promise<InstrumentDetails[]> {
  const distinct = [...new Set(ids)];
  const chunks = Array.from({ length: Math.ceil(distinct.length / CHUNK) }, (_, index) =>
    distinct.slice(index * CHUNK, (index + 1) * CHUNK),
  );
  const pages = await Promise.all(
    chunks.map((chunk) => fetchPage(params, { ids: chunk.join() }, { paginationLimit: chunk.length })),
  );
  return pages.flatMap(({ data }) => {
    if (!data) throw new Error('The gateway answered without instruments');
    return data;
  });
}
