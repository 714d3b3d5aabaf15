/** What phones put into the window of a page that `WebView` shows. */
type PhoneChannel = { postMessage: (text: string) => void };

export type WebViewGuest = {
  /** Reaches `onMessage` of the view. */
  post(text: string): void;
  disconnect(): void;
};

/**
 * The page's side of `WebView`, for pages of our own. On a phone the app speaks through the view, in a browser
 * through the window around it, which must be of the same origin. Nobody else is heard or told anything.
 */
export function connectToApp(receive: (text: string) => void, page: Window = window): WebViewGuest {
  const phone = (page as Window & { ReactNativeWebView?: PhoneChannel }).ReactNativeWebView;
  const { origin } = page.location;
  const listen = ({ source, origin: sender, data }: MessageEvent) => {
    const isApp = phone ? source === null : source === page.parent && page.parent !== page && sender === origin;
    if (isApp && typeof data === 'string') receive(data);
  };
  page.addEventListener('message', listen);
  return {
    post: (text) => (phone ? phone.postMessage(text) : page.parent.postMessage(text, origin)),
    disconnect: () => page.removeEventListener('message', listen),
  };
}
