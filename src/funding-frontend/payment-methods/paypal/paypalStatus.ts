import { createAppLink } from '~/platform/appLinks';

/** Payment outcome in PayPal's return URL. */
export const PaypalStatus = { SUCCESS: 'paypal_success', CANCEL: 'paypal_cancel', NONE: 'none' } as const;
export type PaypalStatus = (typeof PaypalStatus)[keyof typeof PaypalStatus];

export const getPaypalStatus = (pathname: string): PaypalStatus =>
  [PaypalStatus.SUCCESS, PaypalStatus.CANCEL].find((status) => pathname.includes(status)) ?? PaypalStatus.NONE;

/**
 * Returns the deep link for PayPal's return path, or undefined if the path lacks the outcome or the operating system.
 */
export function getReturnToAppLink(pathname: string) {
  const status = getPaypalStatus(pathname);
  const system = (['android', 'ios'] as const).find((name) => pathname.includes(name));
  return status !== PaypalStatus.NONE && system ? createAppLink(status, system) : undefined;
}
