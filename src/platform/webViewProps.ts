import { type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebViewHandle = {
  /** Reaches the page as a "message" event of its window. */
  postMessage(text: string): void;
  reload(): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** Names the page for screen readers. */
  title: string;
  /** An address, or the whole text of a page of the app's own. */
  source: { uri: string } | { html: string };
  /** What the page sends with `window.ReactNativeWebView.postMessage(text)`. */
  onMessage?: (text: string) => void;
  /**
   * Hears each address the view goes to; giving false keeps it from going there.
   * A browser tells only addresses of the app's own origin, and only after the page went there.
   */
  onNavigate?: (address: string) => boolean | void;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
};
