/*
 * Requests candles through the query client, so equal requests can share a cached result. The
 * dependencies are kept as one tuple that is replaced as a whole and read on each call, so an
 * existing instance can switch to another account or gateway.
 */
import { type QueryClient } from '@tanstack/react-query';
import { type AccessTokenGetter } from '~/platform/http';
import { buildAccountUrl } from '../../data/gateway/accountRequests';
import { parsePage } from '../../data/gateway/responseParsers';
import { gatewayUrls } from '../../data/gateway/gatewayUrls';
import { fetchData } from '../../data/gateway/requests';
import { type Candle } from './messages/ChartMessage';

export type CandleRequest = {
  /** Timestamps in milliseconds. */
  from: number;
  to: number;
  symbol: string;
  interval: string;
  countBack?: number;
};

type CandleServiceProperties = [
  cache: QueryClient,
  gateway: { uri: string },
  accountId: string | undefined,
  serverId: string | undefined,
  getAccessToken: AccessTokenGetter,
];

/** Loads price candles for the selected account from the gateway, using the query cache. */
export class CandleService {
  private properties: CandleServiceProperties;

  constructor(...properties: CandleServiceProperties) {
    this.properties = properties;
  }

  /**
   * Affects later calls only. Requests already started keep their URL and token getter.
   */
  updateProperties(...properties: CandleServiceProperties) {
    this.properties = properties;
  }

  getCandles({ from, to, symbol, interval, countBack }: CandleRequest): Promise<Candle[]> {
    // A missing account or server ID becomes an empty string.
    const [cache, gateway, id = '', server = '', getAccessToken] = this.properties;
    const url = buildAccountUrl({ gateway, server, id }, gatewayUrls.candles.candles, {
      symbol,
      granularity: interval,
      from: String(from),
      to: String(to),
      countback: countBack === undefined ? undefined : String(countBack),
    });
    // Returns cached candles while they are fresh, and rejects if loading fails, so callers must
    // handle the error. A different `countBack` gets its own cache entry.
    return cache.fetchQuery({
      queryKey: ['candle-history', from, to, id, symbol, interval, countBack],
      queryFn: async () => parsePage<Candle>(await fetchData(url, getAccessToken), []).data,
    });
  }
}
