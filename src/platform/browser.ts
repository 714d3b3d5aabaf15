/** Browser functions. No-ops on phones. */
export const browser = {
  origin: (): string => '',
  /** Replaces the current page without adding a history entry. */
  replacePage: (_address: string): void => undefined,
  /**
   * Opens another page in the same tab, so that the browser's back button returns to this one. Returns whether the page
   * was opened.
   */
  openPage: (_address: string) => false,
  /** Disables touch zooming and overscrolling. Returns a function that enables them again. */
  disableZoomAndOverscroll: (): (() => void) => () => undefined,
  reloadPage: (): void => undefined,
  /** Returns the user agent, language and window size for logs and card payments. */
  getBrowserInfo: (): Record<string, string> => ({}),
  /** Returns the user agent client hints, or the user agent string in browsers that don't support them. */
  getClientHints: (): Record<string, unknown> => ({}),
  /** Calls the handler for each unhandled promise rejection. Returns a function that removes the handler. */
  onUnhandledRejection:
    (_handler: (reason: unknown) => void): (() => void) =>
    () =>
      undefined,
  /** Returns the device's mobile operating system, or undefined if it is neither Android nor iOS. */
  getMobileOS: (): 'android' | 'ios' | undefined => undefined,
  /** Whether the browser runs on a phone or tablet, including systems other than Android and iOS. */
  isMobile: () => false,
  /** Opens a URL in a small popup window, for example the live chat. */
  openWindow: (_address: string, _name: string): void => undefined,
  /** Opens the app with a link from appLinks.ts. Returns false for any other link. */
  openApp: (_link: string) => false,
  scrollIntoView: (_element: unknown): void => undefined,
  /**
   * Calls the handler with the scroll position, the visible height and the content height whenever the content is
   * resized. Returns a function that removes the handler.
   */
  onContentResize:
    (_scroller: unknown, _handler: (top: number, height: number, contentHeight: number) => void): (() => void) =>
    () =>
      undefined,
  /** Whether some lines of the element's text are cut off. */
  isTruncated: (_element: unknown) => false,
  /** Prints only the element with this ID. */
  printElement: (_id: string): void => undefined,
};
