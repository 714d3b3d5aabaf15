import { dispatch } from './viewEvents';
import { callScriptModule } from './reactNativeGlobals';
import { enqueueTask } from './eventLoop';
import { isAndroid } from './engineEnvironment';
import { getViewProps, type Props, type ShadowNode, type ShadowNodeFamily, surfaces } from './shadowTree';

// What a web view tells the script of its page: RNCWebView.java and RNCWebViewImpl.m.

/** An iPhone looks for a page without a scheme among the app's own files. */
function getPageUrl(family: ShadowNodeFamily) {
  const { uri = 'about:blank' } = getViewProps(family).newSource as { uri?: string };
  return uri.includes(':') ? uri : `file:///private/App.app/${uri}`;
}

const createNavigationEvent = (url: string) => ({
  url,
  loading: false,
  title: '',
  canGoBack: false,
  canGoForward: false,
});

const findWebViews = (items: ShadowNode[]): ShadowNodeFamily[] =>
  items.flatMap(({ family, children }) => (family.name === 'RNCWebView' ? [family] : findWebViews(children)));

/** The web views of a screen, also those that wait out of sight for their page. */
export const getWebViews = (surfaceId: number) => findWebViews(surfaces.get(surfaceId)?.children ?? []);

/** A page takes longer to load than the script needs for what it is at. */
const enqueueAfterPendingTasks = (run: () => void) => void enqueueTask(run, { expires: Infinity });

export const loadPage = (family: ShadowNodeFamily) =>
  enqueueAfterPendingTasks(() => {
    const event = createNavigationEvent(getPageUrl(family));
    dispatch(family, 'topLoadingStart', event);
    dispatch(family, 'topLoadingFinish', event);
  });

/** Android names only the sender's origin, which a file has none of, and takes a way of its own to the script. */
export const sendMessageFromPage = (family: ShadowNodeFamily, data: string) =>
  enqueueAfterPendingTasks(() => {
    const address = getPageUrl(family);
    if (!isAndroid) return dispatch(family, 'topMessage', { ...createNavigationEvent(address), data });
    const { origin } = new URL(address);
    const nativeEvent: Props = { ...createNavigationEvent(origin), data };
    const { messagingModuleName } = getViewProps(family);
    return callScriptModule('RNCWebViewMessagingModule', 'onMessage', { nativeEvent, messagingModuleName });
  });
