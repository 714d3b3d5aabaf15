/** The browser in which a page of ours is shown. Phones have none: nothing opens, prints or reloads there. */
export const browser = {
  origin: (): string => '',
  /** Shows another page in place of ours, without a way back. */
  replacePage: (_address: string): void => undefined,
  /** Leads to another page, from which the browser's back button leads to ours. Gives whether it went there. */
  openPage: (_address: string) => false,
  /** Keeps fingers from zooming and pulling the page; gives what ends that. */
  disableZoomAndOverscroll: (): (() => void) => () => undefined,
  reloadPage: (): void => undefined,
  /** What the browser says about itself, for logs. */
  getBrowserInfo: (): Record<string, string> => ({}),
  /** What the browser says of itself to servers. */
  clientHints: (): Record<string, unknown> => ({}),
  /** Hears of each promise whose failure nobody caught; gives what ends that. */
  onUnhandledRejection:
    (_handler: (reason: unknown) => void): (() => void) =>
    () =>
      undefined,
  /** The phone or tablet system that the browser runs on; nothing on a desktop. */
  getMobileOS: (): 'android' | 'ios' | undefined => undefined,
  /** Whether it is the browser of a phone or tablet, of whatever make. */
  isMobile: () => false,
  /** Opens a small window for a talk. A second one of this name takes the place of the first. */
  openWindow: (_address: string, _name: string): void => undefined,
  /** Leaves the page for the app; takes only links of `createAppLink.ts`. Gives whether it was one. */
  openApp: (_link: string) => false,
  /** Slides the page until an element shows. */
  scrollIntoView: (_element: unknown): void => undefined,
  /** Hears how far a view is scrolled, how high it is and what it holds, as soon as that changes; gives what ends it. */
  onContentResize:
    (_scroller: unknown, _handler: (top: number, height: number, contentHeight: number) => void): (() => void) =>
    () =>
      undefined,
  /** Whether a text goes on beyond the lines that its element shows. */
  isTruncated: (_element: unknown) => false,
  /** Prints the element with this id and nothing else of the page. */
  printElement: (_id: string): void => undefined,
};
