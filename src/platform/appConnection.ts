/** What phones put into the window of a page that `WebView` shows. */
type NativeChannel = { postMessage: (text: string) => void };

export type AppConnection = {
  /** Reaches `onMessage` of the view. */
  post(text: string): void;
  disconnect(): void;
};

const getNativeChannel = (page: Window) => (page as Window & { ReactNativeWebView?: NativeChannel }).ReactNativeWebView;

/** Whether the app shows this page: in its web view, or in a browser in a window of our own origin. */
export function isEmbeddedInApp(page: Window = window) {
  if (getNativeChannel(page)) return true;
  try {
    return page.parent !== page && page.parent.location.origin === page.location.origin;
  } catch {
    // A page of another origin keeps its address to itself.
    return false;
  }
}

/**
 * The page's side of `WebView`, for pages of our own. On a phone the app speaks through the view, in a browser
 * through the window around it, which must be of the same origin. Nobody else is heard or told anything.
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
    // It returns nothing: Safari's engine makes a tail call of a result, and then names the app's window as the sender.
    post(text) {
      if (nativeChannel) nativeChannel.postMessage(text);
      else page.parent.postMessage(text, origin);
    },
    disconnect: () => page.removeEventListener('message', listen),
  };
}
