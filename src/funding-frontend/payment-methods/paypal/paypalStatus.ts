import { createAppLink } from '~/platform/appLinks';

/** How a payment at PayPal has ended, as the address tells to which it leads back. */
export const PaypalStatus = { SUCCESS: 'paypal_success', CANCEL: 'paypal_cancel', NONE: 'none' } as const;
export type PaypalStatus = (typeof PaypalStatus)[keyof typeof PaypalStatus];

export const getPaypalStatus = (pathname: string): PaypalStatus =>
  [PaypalStatus.SUCCESS, PaypalStatus.CANCEL].find((status) => pathname.includes(status)) ?? PaypalStatus.NONE;

/** The link into the app that an address stands for; nothing where it names no outcome or no phone. */
export function getReturnToAppLink(pathname: string) {
  const status = getPaypalStatus(pathname);
  const system = (['android', 'ios'] as const).find((name) => pathname.includes(name));
  return status !== PaypalStatus.NONE && system ? createAppLink(status, system) : undefined;
}
