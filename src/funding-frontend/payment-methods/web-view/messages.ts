import { type PaymentOutcome } from '../../core/pages/lastPaymentOutcome';
import { type DepositAction } from '../state/depositState';

/** What the deposit page in the app's web view tells the app. */
export const WebViewActionType = {
  INIT: 'init',
  LOGOUT: 'logout',
  TOKEN: 'token',
  CLOSE: 'close',
  CRITICAL_ERROR: 'critical_error',
  OPEN_URL: 'open_url',
  RESET: 'reset',
  UPDATE: 'UPDATE',
  CARD_SCAN: 'card_scan',
} as const;
export type WebViewActionType = (typeof WebViewActionType)[keyof typeof WebViewActionType];

/** What the app tells the page. */
export const NativeAppActionType = { INIT: 'init', TOKEN: 'token', UPDATE: 'update' } as const;
export type NativeAppActionType = (typeof NativeAppActionType)[keyof typeof NativeAppActionType];

export type WebViewMessage<Type extends string = string> = { type: Type; payload?: unknown };

/** Travels as an update, but belongs to no deposit: a request of the page is on its way, or has ended. */
export const PAYMENT_UNDER_WAY = 'PAYMENT_UNDER_WAY';
type PaymentProgressUpdate = {
  type: typeof PAYMENT_UNDER_WAY;
  payload: boolean;
  /** What became of a payment that has ended without a receipt. Older pages don't tell it. */
  fate?: Exclude<PaymentOutcome, 'done'>;
};
export type WebPageUpdate = DepositAction | PaymentProgressUpdate;

/** The message in a text, if it is one. */
export function parseWebViewMessage(text: string): WebViewMessage | undefined {
  try {
    const message = JSON.parse(text) as Partial<WebViewMessage> | null;
    return typeof message?.type === 'string' && message.type
      ? { type: message.type, payload: message.payload }
      : undefined;
  } catch {
    return undefined;
  }
}
