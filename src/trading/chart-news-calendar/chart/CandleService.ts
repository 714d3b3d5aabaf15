import { type QueryClient } from '@tanstack/react-query';
import { type AccessTokenGetter } from '~/platform/http';
import { addressFor } from '../../data/gateway/accountCalls';
import { pageIn } from '../../data/gateway/answers';
import { gatewayUrls } from '../../data/gateway/gatewayUrls';
import { fetchData } from '../../data/gateway/requests';
import { type Candle } from './messages/ChartMessage';

export type CandleRequest = {
  /** In milliseconds. */
  from: number;
  to: number;
  symbol: string;
  interval: string;
  countBack?: number;
};

type Properties = [
  cache: QueryClient,
  gateway: { uri: string },
  accountId: string | undefined,
  serverId: string | undefined,
  getAccessToken: AccessTokenGetter,
];

/** Reads the candles of the selected account from the gateway, by way of the query cache. */
export class CandleService {
  private properties: Properties;

  constructor(...properties: Properties) {
    this.properties = properties;
  }

  updateProperties(...properties: Properties) {
    this.properties = properties;
  }

  getCandles({ from, to, symbol, interval, countBack }: CandleRequest): Promise<Candle[]> {
    const [cache, gateway, id = '', server = '', getAccessToken] = this.properties;
    const address = addressFor({ gateway, server, id }, gatewayUrls.candles.candles, {
      symbol,
      granularity: interval,
      from: String(from),
      to: String(to),
      countback: countBack === undefined ? undefined : String(countBack),
    });
    return cache.fetchQuery({
      queryKey: ['candle-history', from, to, id, symbol, interval, countBack],
      queryFn: async () => pageIn<Candle>(await fetchData(address, getAccessToken), []).data,
    });
  }
}
