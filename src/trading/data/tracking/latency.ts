import { type OrderType } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { getAppVersion, TORVEK_AGENT } from '../environment/appVersion';

/** The user's action and the order or trade that it affects. */
export type LatencyData = {
  event: 'SubmittedOrder' | 'CancelOrder' | 'ModifyOrder' | 'CloseOrder' | 'ReduceOrder';
  instrument: string;
  /** 0 if the action doesn't change a quantity. */
  size: number;
  type: OrderType;
  orderId?: string;
  transactionId?: string;
  /** Average price according to the order book, as a string. Empty or "0" if there is none. */
  vwap: string;
  requestedPrice: number;
  engineAfterPreflightDuration: 0;
};

/** How long the user waited for a response. */
export type LatencyEvent = {
  clientRoundTripDuration: number;
  clientStartTime: number;
  clientReceivedTime: number;
  apiVersion: string;
  userId: string;
  torvekAgent: string;
  platform: string;
} & Partial<LatencyData>;

export type TimeSpan = { startTime: number; endTime: number };

export const buildLatencyEvent = (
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
  platform: deviceInfo.platform,
  ...data,
});
