import { browser } from '~/platform/browser';
import { openUrl } from '~/platform/opener';

/** Gets an event's name and what follows once it has been sent. */
export type OnTrack = (event: string, then: () => void) => void;

/** Shows an address in place of the portal's page. */
export const redirectTo = (url: string) => browser.replacePage(url);

export const openInNewTab = (url: string) => void openUrl(url);

/** Browsers open a tab only in the press itself, so this one doesn't wait for the event. */
export function openInNewTabAndTrack(onTrack: OnTrack, event: string, url: string) {
  openInNewTab(url);
  onTrack(event, () => undefined);
}
