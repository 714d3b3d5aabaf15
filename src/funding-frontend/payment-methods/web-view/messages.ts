import { type PaymentOutcome } from '../../core/pages/lastPaymentOutcome';
import { type DepositAction } from '../state/depositState';

/** Messages from the deposit page in the web view to the app. */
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

/** Messages from the app to the page in the web view. */
export const NativeAppActionType = { INIT: 'init', TOKEN: 'token', UPDATE: 'update' } as const;
export type NativeAppActionType = (typeof NativeAppActionType)[keyof typeof NativeAppActionType];

export type WebViewMessage<Type extends string = string> = { type: Type; payload?: unknown };

/** Update that the page sends when a payment request starts or ends. It doesn't change the deposit state. */
export const PAYMENT_UNDER_WAY = 'PAYMENT_UNDER_WAY';
type PaymentProgressUpdate = {
  type: typeof PAYMENT_UNDER_WAY;
  payload: boolean;
  /** Outcome of a payment that ended without a receipt. Older versions of the page omit it. */
  fate?: Exclude<PaymentOutcome, 'done'>;
};
export type WebPageUpdate = DepositAction | PaymentProgressUpdate;

/** Parses a message. Returns undefined if the text isn't a valid message. */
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
