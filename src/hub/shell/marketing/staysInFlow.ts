import { serviceAddresses } from '~/platform/environments';

/** The pages of a tax certification: its own, and those of the sign-in that it may ask for. */
export const flowPages = (taxPage: string) => [
  taxPage,
  serviceAddresses('staging').identity,
  serviceAddresses('production').identity,
];

const whole = (path: string) => (path.endsWith('/') ? path : `${path}/`);

/** Whether an address is one of the pages or lies below it. */
export function isBelow(address: string, page: string) {
  try {
    const [here, there] = [new URL(address), new URL(page)];
    return here.origin === there.origin && whole(here.pathname).startsWith(whole(there.pathname));
  } catch {
    return false;
  }
}

/** A view that has yet to show a page has no address, or a blank one. */
export const staysInFlow = (address: string, pages: readonly string[]) =>
  address === '' || address === 'about:blank' || pages.some((page) => isBelow(address, page));
