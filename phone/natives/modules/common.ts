/*
 * Holds the native modules that Android and iOS share, as objects that React Native calls.
 * Constants are returned directly, while results for callbacks go through `later`, so that the
 * script hears them in a turn of their own. Storage, sockets and running animations are kept in
 * maps that live as long as the module does. Errors and system events go to `machine.report`, and
 * the host's own methods to `machine.host`.
 */
import { emit } from '../globals';
import { enqueue } from '../loop';
import { isAndroid, machine, nothing, owned, type Socket } from '../machine';
import { insets, screen } from '../screen';

export const constants = (value: unknown) => ({ getConstants: () => value });

/**
 * Calls back in a later turn, as native code would, never within the call that asked. Calls made
 * one after another keep their order, as the loop takes the earlier of two tasks that are equally
 * due. The task's id is dropped, so it can't be cancelled.
 */
export const later = (callback: (...args: never[]) => void, ...args: unknown[]) =>
  void enqueue(() => callback(...(args as never[])));

/** Animations of the older kind end at once where they lead. */
const animated = () => {
  type End = (result: { finished: boolean; value?: unknown }) => void;
  const running = new Map<number, End>();
  // Forgets the callback before using it, so each start is told of its end at most once. If an
  // animation is stopped before its queued end runs, it hears `finished: false` and the queued end
  // finds nothing.
  const end = (id: number, finished: boolean, value?: unknown) => {
    const tell = running.get(id);
    running.delete(id);
    if (tell) later(tell, { finished, value });
  };
  return {
    getValue: (_tag: number, tell: (value: number) => void) => later(tell, 0),
    startAnimatingNode(id: number, _tag: number, config: { iterations?: number; toValue?: unknown }, tell: End) {
      running.set(id, tell);
      // An animation with -1 iterations is endless: it stays in `running` until `stopAnimation`
      // ends it.
      if (config.iterations !== -1) enqueue(() => end(id, true, config.toValue));
    },
    stopAnimation: (id: number) => end(id, false),
  };
};

type Stack = { methodName: string; lineNumber: number; column: number }[];

type Stored = [key: string, value: string][];
const stored = new Map<string, string>();

const sockets = new Map<number, Socket>();

type Failure = { message: string; componentStack?: string; stack?: Stack };

/**
 * Keeps the first eight frames of the stack. The final trim takes away the empty line that a
 * missing component stack would leave.
 */
const describe = ({ message, componentStack = '', stack = [] }: Failure) =>
  [
    message,
    ...stack.slice(0, 8).map(({ methodName, lineNumber }) => `  at ${methodName}:${lineNumber}`),
    componentStack,
  ]
    .join('\n')
    .trim();

/** What both systems have. */
export const commonModules = {
  DeviceInfo: constants({
    Dimensions: isAndroid
      ? { windowPhysicalPixels: inPixels(), screenPhysicalPixels: inPixels() }
      : { window: screen, screen },
    isEdgeToEdge: true,
  }),
  Appearance: { getColorScheme: () => 'light' },
  AppState: {
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: (tell: (state: unknown) => void) => later(tell, { app_state: 'active' }),
  },
  I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true }),
  SourceCode: constants({ scriptURL: isAndroid ? 'assets://index.android.bundle' : 'file:///app/main.jsbundle' }),
  ExceptionsManager: {
    reportException: (failure: Failure) => machine.report('error', describe(failure)),
    reportFatalException: (message: string) => machine.report('error', message),
    reportSoftException: (message: string) => machine.report('error', message),
  },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => machine.report('system', 'back') },
  Vibration: constants({}),
  ImageLoader: {
    // The two platforms differ in form: Android gives an object, iOS a pair of width and height.
    getSize: () => Promise.resolve(isAndroid ? { width: 10, height: 10 } : [10, 10]),
    prefetchImage: () => Promise.resolve(true),
  },
  BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
  FileReaderModule: {},
  KeyboardObserver: {},
  Networking: {},
  NativeAnimatedModule: animated(),
  WebSocketModule: {
    connect(url: string, protocols: string[] | null, options: { headers?: Record<string, string> }, id: number) {
      // The id comes last so that nothing in the value can replace it; React Native uses it to
      // tell which socket an event belongs to. A kind of 'Message' is emitted as
      // 'websocketMessage'.
      const hear = (kind: string, value?: unknown) => emit(`websocket${kind}`, { ...owned(value as object), id });
      sockets.set(id, machine.socket(url, protocols ?? [], options?.headers, hear));
    },
    // An id without a socket is passed over in silence.
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  },
  RNCAsyncStorage: {
    // The first argument of the callback is the error, here null. Values are read now and not when
    // the callback runs, so a later `multiSet` doesn't change them. A key that isn't stored gives
    // null.
    multiGet: (keys: string[], tell: () => void) =>
      later(
        tell,
        null,
        keys.map((key) => [key, stored.get(key) ?? null]),
      ),
    // Stores before it returns and only the callback waits, so a `multiGet` right after it finds
    // the new values.
    multiSet(pairs: Stored, tell: () => void) {
      for (const [key, value] of pairs) stored.set(key, value);
      later(tell, null);
    },
    multiRemove(keys: string[], tell: () => void) {
      for (const key of keys) stored.delete(key);
      later(tell, null);
    },
    getAllKeys: (tell: () => void) => later(tell, null, [...stored.keys()]),
    clear(tell: () => void) {
      stored.clear();
      later(tell, null);
    },
  },
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { insets, frame: { x: 0, y: 0, width: screen.width, height: screen.height } },
  }),
  RNGestureHandlerModule: { install: () => true },
  RNSModule: {},
  RNCWebViewModule: { isFileUploadSupported: () => Promise.resolve(true) },
  RNSVGRenderableModule: {},
  RNSVGSvgViewModule: {},
  TorvekHostBridge: {
    addListener: nothing,
    removeListeners: nothing,
    ready() {},
    dispatch: (message: unknown) => machine.host.dispatch(message),
    ...Object.fromEntries(
      ['syncStorage', 'getRegistrationAnalyticsData', 'getWebServerAddress'].map((name) => [name, () => askHost(name)]),
    ),
  },
};

/**
 * Has to be a function declaration: `commonModules` calls it while the module loads, before a
 * `const` down here would have its value. At a scale of 2, a width of 400 becomes 800 and the
 * density 320.
 */
function inPixels() {
  const { width, height, scale, fontScale } = screen;
  return { width: width * scale, height: height * scale, scale, fontScale, densityDpi: 160 * scale };
}

/**
 * Makes a promise of the host's two callbacks. Both settle it through `later`, and a failure
 * arrives as a message that becomes an Error here.
 */
const askHost = (name: string) =>
  new Promise((resolve, reject) => {
    machine.host.ask(
      name,
      (value) => later(resolve, owned(value)),
      (message) => later(reject, new Error(message)),
    );
  });
