import { dispatchViewEvent } from './viewEvents';
import { callScriptModule } from './reactNativeGlobals';
import { enqueueTask } from './eventLoop';
import { isAndroid } from './engineEnvironment';
import { getViewProps, type Props, type ShadowNode, type ShadowNodeFamily, surfaces } from './shadowTree';

// Events that a web view sends to the script about its page (RNCWebView.java and RNCWebViewImpl.m).

/** On iPhones, a URL without a scheme refers to one of the app's own files. */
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

/** Returns the web views of a screen, including hidden ones whose page hasn't loaded yet. */
export const getWebViews = (surfaceId: number) => findWebViews(surfaces.get(surfaceId)?.children ?? []);

/** Runs a callback after the script's pending tasks, because loading a page takes longer than these tasks. */
const enqueueAfterPendingTasks = (run: () => void) => void enqueueTask(run, { expires: Infinity });

export const loadPage = (family: ShadowNodeFamily) =>
  enqueueAfterPendingTasks(() => {
    const event = createNavigationEvent(getPageUrl(family));
    dispatchViewEvent(family, 'topLoadingStart', event);
    dispatchViewEvent(family, 'topLoadingFinish', event);
  });

/**
 * Sends a message from a web view's page to the script. On Android, a script module receives the message instead of the
 * view's event handler, and the event contains only the page's origin instead of its URL. Files have no origin.
 */
export const sendMessageFromPage = (family: ShadowNodeFamily, data: string) =>
  enqueueAfterPendingTasks(() => {
    const address = getPageUrl(family);
    if (!isAndroid) return dispatchViewEvent(family, 'topMessage', { ...createNavigationEvent(address), data });
    const { origin } = new URL(address);
    const nativeEvent: Props = { ...createNavigationEvent(origin), data };
    const { messagingModuleName } = getViewProps(family);
    return callScriptModule('RNCWebViewMessagingModule', 'onMessage', { nativeEvent, messagingModuleName });
  });
