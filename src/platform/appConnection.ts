/** Object that the native web view adds to the page's `window`. */
type NativeChannel = { postMessage: (text: string) => void };

export type AppConnection = {
  /** Sends a message to the `onMessage` handler of the `WebView`. */
  post(text: string): void;
  disconnect(): void;
};

const getNativeChannel = (page: Window) => (page as Window & { ReactNativeWebView?: NativeChannel }).ReactNativeWebView;

/**
 * Whether this page is embedded in the app, either in its native web view or, in browsers, in a window of the same
 * origin.
 */
export function isEmbeddedInApp(page: Window = window) {
  if (getNativeChannel(page)) return true;
  try {
    return page.parent !== page && page.parent.location.origin === page.location.origin;
  } catch {
    // Reading the URL of a page from another origin throws an error.
    return false;
  }
}

/**
 * Connects one of our own pages to the app that embeds it in a `WebView`. On phones, messages go through the native web
 * view. In browsers, they go through the parent window, which must have the same origin. Messages from other senders
 * are ignored.
 */
export function connectToApp(receive: (text: string) => void, page: Window = window): AppConnection {
  const nativeChannel = getNativeChannel(page);
  const { origin } = page.location;
  const listen = ({ source, origin: senderOrigin, data }: MessageEvent) => {
    const isApp = nativeChannel
      ? source === null
      : source === page.parent && page.parent !== page && senderOrigin === origin;
    if (isApp && typeof data === 'string') receive(data);
  };
  page.addEventListener('message', listen);
  return {
    // Must not return a value. Otherwise Safari's engine makes a tail call and reports the app's window as the sender.
    post(text) {
      if (nativeChannel) nativeChannel.postMessage(text);
      else page.parent.postMessage(text, origin);
    },
    disconnect: () => page.removeEventListener('message', listen),
  };
}
