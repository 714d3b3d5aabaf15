import { type OrderType } from '~/design-system';
import { deviceFacts } from '~/platform/deviceFacts';
import { type AccessTokenGetter, request } from '~/platform/http';
import { getAppVersion, TORVEK_AGENT } from '../environment/appVersion';
import { gatewayUrls, getUrlWithParams } from '../gateway/gatewayUrls';

/** What the user did, and to what. */
export type LatencyData = {
  event: 'SubmittedOrder' | 'CancelOrder' | 'ModifyOrder' | 'CloseOrder' | 'ReduceOrder';
  instrument: string;
  /** 0 where no quantity changes. */
  size: number;
  type: OrderType;
  orderId?: string;
  transactionId?: string;
  /** The price that the book promised, as text; "" or "0" when there is none. */
  vwap: string;
  requestedPrice: number;
  engineAfterPreflightDuration: 0;
};

/** How long the user waited for an answer. */
export type LatencyEvent = {
  clientRoundTripDuration: number;
  clientStartTime: number;
  clientReceivedTime: number;
  apiVersion: string;
  userId: string;
  torvekAgent: string;
  platform: string;
} & Partial<LatencyData>;

export type TrackingKind = keyof typeof gatewayUrls.tracking;
export type TimeSpan = { startTime: number; endTime: number };

type Sender = { gatewayUri: string; getAccessToken: AccessTokenGetter; userId?: string };
let sender: Sender | undefined;

/** Keeps whom measurements are sent by. Whoever sends orders calls it. */
export const trackAs = (next: Sender) => {
  sender = next;
};

export const trackingAddress = (
  gatewayUri: string,
  kind: TrackingKind,
  { server, id }: { server: string; id: string },
) => gatewayUri + getUrlWithParams(gatewayUrls.tracking[kind], { server, accountId: id });

export const latencyEvent = (
  { startTime, endTime }: TimeSpan,
  userId: string | undefined,
  data?: Partial<LatencyData>,
): LatencyEvent => ({
  clientRoundTripDuration: endTime - startTime,
  clientStartTime: startTime,
  clientReceivedTime: endTime,
  apiVersion: getAppVersion(),
  userId: userId ?? 'undefined',
  torvekAgent: TORVEK_AGENT,
  platform: deviceFacts.platform,
  ...data,
});

/** Sends a measurement and forgets about it. */
export function postTracking(address: string, getAccessToken: AccessTokenGetter, body: unknown) {
  request(address, { method: 'POST', getAccessToken, body }).catch(() => undefined);
}

export function postLatency(account: { server: string; id: string }, time: TimeSpan, data: LatencyData) {
  if (!sender) return;
  const { gatewayUri, getAccessToken, userId } = sender;
  postTracking(trackingAddress(gatewayUri, 'latency', account), getAccessToken, latencyEvent(time, userId, data));
}
