import { type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebViewHandle = {
  /**
   * Dispatches a "message" event in the page's window. If `origin` is given, this only happens while the page has that
   * origin.
   */
  postMessage(text: string, origin?: string): void;
  reload(): void;
};

/** Reason why a page failed to load, either the system's error message or the HTTP status. */
export type WebViewFailure = { description: string } | { status: number };

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** Accessible name of the page. */
  title: string;
  /**
   * A URL, the complete HTML of one of our own pages, or a folder in the app bundle that contains `index.html`. A page
   * from a folder can only load files from that folder. On phones, its links to other pages are reported to
   * `onNavigate`, but not opened. Messages from other pages are ignored.
   */
  source: { uri: string } | { html: string } | { folder: string };
  /**
   * In browsers, gives an external page its own origin, so that it can't open windows, use storage or access our page.
   */
  isSandboxed?: boolean;
  /** Whether the page can be scrolled. Defaults to true. */
  scrolls?: boolean;
  /** Whether the page can be inspected with a desktop browser's developer tools. Phones only. */
  isInspectable?: boolean;
  /**
   * Called with the page's message (see appConnection.ts) and its URL. In browsers, the URL of an external page is only
   * its origin, or "null" if the page is sandboxed. A page given as HTML has no usable URL.
   */
  onMessage?: (text: string, sender?: string) => void;
  /**
   * Called with each URL that the view navigates to. Return false to prevent the navigation. Browsers only report URLs
   * of the app's own origin, and only after the navigation.
   */
  onNavigate?: (address: string) => boolean | void;
  onLoad?: () => void;
  /** Never called in browsers. To be sure that the page has loaded, wait for a message from it. */
  onError?: (failure: WebViewFailure) => void;
  style?: StyleProp<ViewStyle>;
};
