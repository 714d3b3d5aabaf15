import { type OrderType } from '~/design-system';
import { deviceInfo } from '~/platform/deviceInfo';
import { getAppVersion, TORVEK_AGENT } from '../environment/appVersion';

/** User action, with the affected order or trade. */
export type LatencyData = {
  event: 'SubmittedOrder' | 'CancelOrder' | 'ModifyOrder' | 'CloseOrder' | 'ReduceOrder';
  instrument: string;
  /** 0 for modifications and for cancelled spot orders. */
  size: number;
  type: OrderType;
  orderId?: string;
  transactionId?: string;
  /** Volume-weighted average price as a string. Empty or "0" if there is none. */
  vwap: string;
  requestedPrice: number;
  engineAfterPreflightDuration: 0;
};

/** Time that the user waited for a response, with details about the action. */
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
