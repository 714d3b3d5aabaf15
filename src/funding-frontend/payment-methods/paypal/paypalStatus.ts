import { appLink } from '~/platform/appLink';

/** How a payment at PayPal has ended, as the address tells to which it leads back. */
export const PaypalStatus = { SUCCESS: 'paypal_success', CANCEL: 'paypal_cancel', NONE: 'none' } as const;
export type PaypalStatus = (typeof PaypalStatus)[keyof typeof PaypalStatus];

export const statusIn = (pathname: string): PaypalStatus =>
  [PaypalStatus.SUCCESS, PaypalStatus.CANCEL].find((status) => pathname.includes(status)) ?? PaypalStatus.NONE;

/** The link into the app that an address stands for; nothing where it names no outcome or no phone. */
export function returnLink(pathname: string) {
  const status = statusIn(pathname);
  const system = (['android', 'ios'] as const).find((name) => pathname.includes(name));
  return status !== PaypalStatus.NONE && system ? appLink(status, system) : undefined;
}
