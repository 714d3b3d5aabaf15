/** Functions of the browser that shows our page. On phones, they do nothing. */
export const browser = {
  origin: (): string => '',
  /** Replaces the current page without adding a history entry. */
  replacePage: (_address: string): void => undefined,
  /**
   * Opens another page, from which the browser's back button returns to this one. Returns whether the page was opened.
   */
  openPage: (_address: string) => false,
  /** Prevents zooming and overscrolling by touch. Returns a function that allows them again. */
  disableZoomAndOverscroll: (): (() => void) => () => undefined,
  reloadPage: (): void => undefined,
  /** User agent, language and window size, for logs. */
  getBrowserInfo: (): Record<string, string> => ({}),
  /** User agent client hints, or the user agent if the browser has none. */
  clientHints: (): Record<string, unknown> => ({}),
  /** Calls the handler for each unhandled promise rejection. Returns a function that removes the handler. */
  onUnhandledRejection:
    (_handler: (reason: unknown) => void): (() => void) =>
    () =>
      undefined,
  /** Mobile operating system of the device, or undefined on desktops. */
  getMobileOS: (): 'android' | 'ios' | undefined => undefined,
  /** Whether this is a browser on a phone or tablet, including systems other than Android and iOS. */
  isMobile: () => false,
  /** Opens a URL in a small separate window, for example the live chat. */
  openWindow: (_address: string, _name: string): void => undefined,
  /** Opens the app with a link from appLinks.ts. Returns false for any other link. */
  openApp: (_link: string) => false,
  /** Scrolls the page until the element is visible. */
  scrollIntoView: (_element: unknown): void => undefined,
  /**
   * Calls the handler with the scroll position, the view's height and the content's height when the content is resized.
   * Returns a function that removes the handler.
   */
  onContentResize:
    (_scroller: unknown, _handler: (top: number, height: number, contentHeight: number) => void): (() => void) =>
    () =>
      undefined,
  /** Whether the element's text is longer than the lines that it shows. */
  isTruncated: (_element: unknown) => false,
  /** Prints only the element with this ID. */
  printElement: (_id: string): void => undefined,
};
