import { browser } from '~/platform/browser';
import { openUrl } from '~/platform/opener';

/** Tracks an event and then calls `then`. */
export type OnTrack = (event: string, then: () => void) => void;

/** Replaces the current page with the URL. */
export const redirectTo = (url: string) => browser.replacePage(url);

export const openInNewTab = (url: string) => void openUrl(url);

/** Opens the tab without waiting for the event, because browsers block tabs that aren't opened directly by a press. */
export function openInNewTabAndTrack(onTrack: OnTrack, event: string, url: string) {
  openInNewTab(url);
  onTrack(event, () => undefined);
}
