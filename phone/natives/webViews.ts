import { dispatch } from './events';
import { callModule } from './globals';
import { enqueue } from './loop';
import { isAndroid } from './machine';
import { type Family, type Props, propsOf, type ShadowNode, surfaces } from './shadowTree';

// What a web view tells the script of its page: RNCWebView.java and RNCWebViewImpl.m.

/** An iPhone looks for a page without a scheme among the app's own files. */
function addressOf(family: Family) {
  const { uri = 'about:blank' } = propsOf(family).newSource as { uri?: string };
  return uri.includes(':') ? uri : `file:///private/App.app/${uri}`;
}

const eventOf = (url: string) => ({ url, loading: false, title: '', canGoBack: false, canGoForward: false });

const within = (items: ShadowNode[]): Family[] =>
  items.flatMap(({ family, children }) => (family.name === 'RNCWebView' ? [family] : within(children)));

/** The web views of a screen, also those that wait out of sight for their page. */
export const webViews = (surfaceId: number) => within(surfaces.get(surfaceId)?.children ?? []);

/** A page takes longer to load than the script needs for what it is at. */
const later = (run: () => void) => void enqueue(run, { expires: Infinity });

export const loadPage = (family: Family) =>
  later(() => {
    const event = eventOf(addressOf(family));
    dispatch(family, 'topLoadingStart', event);
    dispatch(family, 'topLoadingFinish', event);
  });

/** Android names only the sender's origin, which a file has none of, and takes a way of its own to the script. */
export const sayFromPage = (family: Family, data: string) =>
  later(() => {
    const address = addressOf(family);
    if (!isAndroid) return dispatch(family, 'topMessage', { ...eventOf(address), data });
    const { origin } = new URL(address);
    const nativeEvent: Props = { ...eventOf(origin), data };
    const { messagingModuleName } = propsOf(family);
    return callModule('RNCWebViewMessagingModule', 'onMessage', { nativeEvent, messagingModuleName });
  });
