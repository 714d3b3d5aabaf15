import { type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebViewHandle = {
  /** Reaches the page as a "message" event of its window; given an origin, only while a page of that origin shows. */
  postMessage(text: string, origin?: string): void;
  reload(): void;
};

/** Why a page didn't load: what the system says, or the status its server answered with. */
export type WebViewFailure = { description: string } | { status: number };

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** Names the page for screen readers. */
  title: string;
  /**
   * An address, the whole text of a page of the app's own, or a folder of the app's package that holds `index.html`.
   * Such a page may load and read its folder and nothing else: where its links lead, `onNavigate` only hears on phones.
   * No other page can speak from its view.
   */
  source: { uri: string } | { html: string } | { folder: string };
  /** In a browser: gives a foreign page an origin of its own, without windows, storage or reach into ours. */
  isSandboxed?: boolean;
  /** Whether the page scrolls by itself: true when left out. */
  scrolls?: boolean;
  /** Lets a desktop browser look into the page on a phone. */
  isInspectable?: boolean;
  /**
   * What the page sends (see `appConnection.ts`) and its address: of a foreign page in a browser only the origin,
   * of a page given as text none.
   */
  onMessage?: (text: string, sender?: string) => void;
  /**
   * Hears each address the view goes to; giving false keeps it from going there.
   * A browser tells only addresses of the app's own origin, and only after the page went there.
   */
  onNavigate?: (address: string) => boolean | void;
  onLoad?: () => void;
  /** A browser doesn't tell of all failures: who needs to know waits for a message of the page. */
  onError?: (failure: WebViewFailure) => void;
  style?: StyleProp<ViewStyle>;
};
