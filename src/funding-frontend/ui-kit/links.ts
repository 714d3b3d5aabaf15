import { openAddress } from '~/platform/opener';
import { page } from '~/platform/page';

/** Gets an event's name and what follows once it has been sent. */
export type OnTrack = (event: string, then: () => void) => void;

/** Shows an address in place of the portal's page. */
export const redirectTo = (url: string) => page.replace(url);

export const openInNewTab = (url: string) => void openAddress(url);

/** Browsers open a tab only in the press itself, so this one doesn't wait for the event. */
export function openInNewTabTracked(onTrack: OnTrack, event: string, url: string) {
  openInNewTab(url);
  onTrack(event, () => undefined);
}
