import { type CandlesInterval } from '../../../data/enumerations/candles';
import { type ChartTheme } from './chartTheme';

export const MessageActionTypes = {
  // From the page to the app
  INITIAL_DATA_REQUEST: 'INITIAL_DATA_REQUEST',
  AUTH_DATA_REQUEST: 'AUTH_DATA_REQUEST',
  THROW_ERROR: 'THROW_ERROR',
  SYMBOL_REQUEST: 'SYMBOL_REQUEST',
  CANDLE_SIZE_REQUEST: 'CANDLE_SIZE_REQUEST',
  DATA_LOADED: 'DATA_LOADED',
  FULL_SCREEN_REQUEST: 'FULL_SCREEN_REQUEST',
  MINIMIZE_CHART_REQUEST: 'MINIMIZE_CHART_REQUEST',
  LAYOUT_LIMIT_EXCEED: 'LAYOUT_LIMIT_EXCEED',
  REQUEST_CANDLES: 'REQUEST_CANDLES',
  REQUEST_SYMBOL_INFO: 'REQUEST_SYMBOL_INFO',
  // From the app to the page
  INITIAL_DATA_RESPONSE: 'INITIAL_DATA_RESPONSE',
  AUTH_DATA_RESPONSE: 'AUTH_DATA_RESPONSE',
  SYMBOL_RESPONSE: 'SYMBOL_RESPONSE',
  CANDLE_SIZE_RESPONSE: 'CANDLE_SIZE_RESPONSE',
  CANDLE_PAYLOAD_DATA: 'CANDLE_PAYLOAD_DATA',
  SYMBOL_PAYLOAD_DATA: 'SYMBOL_PAYLOAD_DATA',
} as const;
export type MessageActionType = keyof typeof MessageActionTypes;

/**
 * Sent as JSON. Responses have the `requestId` of their request, except `SYMBOL_RESPONSE` and `CANDLE_SIZE_RESPONSE`.
 */
export type ChartMessage<Payload = unknown> = { type: MessageActionType; payload?: Payload; requestId?: string };

export const createAction = <Payload>(
  type: MessageActionType,
  payload?: Payload,
  requestId?: string,
): ChartMessage<Payload> => ({ type, payload, requestId });

export type ChartInitialData = {
  server: string | undefined;
  accountId: string | undefined;
  chartTheme: ChartTheme;
  symbol: string;
  interval?: CandlesInterval;
  intervalLabel: string;
  /** "ios", "android" or "web". */
  platform: string;
  locale: string;
  chartMode: 'container' | 'fullscreen';
  theme: string;
  brokerEnabled: false;
  debug: boolean;
};

/** Payload of `SYMBOL_RESPONSE` and `CANDLE_SIZE_RESPONSE`. */
export type ChartIntervalPayload = { symbol: string; interval: CandlesInterval; label: string };

/** Times are in milliseconds. If `chartCountBack` is set, the page requests that many candles up to `chartTo`. */
export type ChartCandleRequest = {
  chartFrom: number;
  chartTo: number;
  chartSymbol: string;
  chartInterval: string;
  chartCountBack?: number;
};

/** Price candle from the gateway, passed to the chart page unchanged. */
export type Candle = { time: number; open: number; high: number; low: number; close: number };
